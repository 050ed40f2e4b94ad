interface LocationAnswer {
  readonly country_code: string;
  readonly country_name: string;
  readonly city?: string | null;
  readonly postal: string | null;
  readonly latitude: number;
  readonly longitude: number;
  readonly IPv4: string;
  readonly state: string | null;
}

/** Location of the phone's public IP address. */
export const LocationResponse = {
  createFormObject: (answer: LocationAnswer) => ({
    countryCode: answer.country_code,
    countryName: answer.country_name,
    city: answer.city,
    postal: answer.postal,
    latitude: answer.latitude,
    longitude: answer.longitude,
    ipV4: answer.IPv4,
    state: answer.state,
  }),
};
export type LocationResponse = ReturnType<typeof LocationResponse.createFormObject>;
