import { environment } from '@env';

/** Paths with a placeholder need its value; plain paths take none. */
type PathValue<Path extends string> = Path extends `${string}{${string}}${string}` ? [value: string | number] : [];

/** Address of one entry of the endpoint tables, with the value in place of its placeholder. */
export function apiUrl<Path extends string>(path: Path, ...[value]: PathValue<Path>): string {
  return environment.apiParvel.uri + path.replace(/\{\w+\}/, () => pathSegment(String(value)));
}

/** Whatever a user types as a ticket stays inside its one segment. */
function pathSegment(value: string): string {
  // Browsers climb a path at "." and "..", also when they are encoded once.
  if (value === '.' || value === '..') {
    return '%252E'.repeat(value.length);
  }
  return encodeURIComponent(value).replace(/[!'()*]/g, (mark) => `%${mark.charCodeAt(0).toString(16).toUpperCase()}`);
}
