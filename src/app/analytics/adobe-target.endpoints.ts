import { environment } from '@env';

/** The personalisation service. Its address doesn't belong to the bank's API. */
export const ENDPOINT_ADOBE_TARGET = {
  delivery: `${environment.adobeTarget.uri}/rest/v1/delivery`,
} as const;
