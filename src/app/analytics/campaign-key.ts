import * as flowKeys from '@phone/storage/flow-keys.constants';
import * as keys from '@phone/storage/storage-keys.constants';

const OWN_KEYS = new Set<string>(
  [...Object.values(keys), ...Object.values(flowKeys)].flatMap((key) =>
    typeof key === 'string' ? key : Object.values(key),
  ),
);

/**
 * Whether a campaign may store data under this key. With one of the app's own keys it could overwrite the session.
 */
export function isCampaignKey(id: unknown): id is string {
  return typeof id === 'string' && id !== '' && !OWN_KEYS.has(id.replace(/_iv$/, ''));
}
