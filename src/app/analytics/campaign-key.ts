import * as keys from '@phone/storage/storage-keys.constants';

const OWN_KEYS = new Set<string>(
  Object.values(keys).flatMap((key) => (typeof key === 'string' ? key : Object.values(key))),
);

/**
 * Whether remote content may be stored under the id that it names: one of the app's own keys would
 * overwrite the session.
 */
export function isCampaignKey(id: unknown): id is string {
  return typeof id === 'string' && id !== '' && !OWN_KEYS.has(id.replace(/_iv$/, ''));
}
