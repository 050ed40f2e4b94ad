import { CHANNEL_TYPE } from '@shared/tables/platform.constants';

/** Takes the digital token off this phone. The bank has always been told this place. */
export const UnassignTokenRequest = {
  createObjectDefault: (device: string, operationType: string, tokenSeries: string) => ({
    reporting: {
      transversal: { channel: CHANNEL_TYPE.app, device, location: 'United States', operationType },
      tokenSeries,
    },
  }),
};
export type UnassignTokenRequest = ReturnType<typeof UnassignTokenRequest.createObjectDefault>;
