import { isCampaignKey } from './campaign-key';

it.each([
  ['CAMP-POS', true],
  ['CAMP-POS-d', true],
  ['token', false],
  ['customer_iv', false],
  ['transfer_amount', false],
  ['cache_a2V5X3ZhbGlkYXRpb24=', false],
  ['fx_yoi_ydwpobd_klnlobzany_yos_ckc_jhu', false],
  ['', false],
  [7, false],
])('a campaign may use the storage key %j: %j', (id, allowed) => expect(isCampaignKey(id)).toBe(allowed));
