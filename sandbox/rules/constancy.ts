import { readFileSync } from 'node:fs';

const picture = readFileSync(new URL('files/constancy.jpg', import.meta.url), 'base64');

/** The receipt of any operation as a picture: one for all. */
export const constancy = () => ({ imgBase64: picture });
