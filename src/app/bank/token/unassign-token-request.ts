import { CHANNEL_TYPE } from '@shared/tables/platform.constants';

/** Removes the digital token from this phone. The location is a fixed value that the bank expects. */
export const UnassignTokenRequest = {
  createObjectDefault: (device: string, operationType: string, tokenSeries?: string) => ({
    reporting: {
      transversal: { channel: CHANNEL_TYPE.app, device, location: 'United States', operationType },
      tokenSeries,
    },
  }),
};
export type UnassignTokenRequest = ReturnType<typeof UnassignTokenRequest.createObjectDefault>;
