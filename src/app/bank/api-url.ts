import { environment } from '@env';

/** Paths with a placeholder need a value for it. */
type PathValue<Path extends string> = Path extends `${string}{${string}}${string}` ? [value: string | number] : [];

/** Address of an endpoint, with the value in place of its placeholder. */
export function apiUrl<Path extends string>(path: Path, ...[value]: PathValue<Path>): string {
  return environment.apiParvel.uri + path.replace(/\{\w+\}/, () => pathSegment(String(value)));
}

/** Encodes a value as one part of the path, also when the user has typed it. */
function pathSegment(value: string): string {
  // Browsers resolve "." and "..", also when they are encoded once.
  if (value === '.' || value === '..') {
    return '%252E'.repeat(value.length);
  }
  return encodeURIComponent(value).replace(/[!'()*]/g, (mark) => `%${mark.charCodeAt(0).toString(16).toUpperCase()}`);
}
