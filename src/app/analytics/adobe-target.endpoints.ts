import { environment } from '@env';

/** The personalisation service: an address of its own, not one below the bank's API. */
export const ENDPOINT_ADOBE_TARGET = {
  delivery: `${environment.adobeTarget.uri}/rest/v1/delivery`,
} as const;
