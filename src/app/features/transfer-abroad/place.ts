import { TitleCasePipe } from '@ui/pipes/title-case.pipe';

/** "Valencia, España". A country from a frequent transfer may have no name. */
export const place = (city: string | undefined, country: string | undefined): string =>
  [city, new TitleCasePipe().transform(country)].filter(Boolean).join(', ');
