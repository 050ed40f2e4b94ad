import { readFileSync } from 'node:fs';

const picture = readFileSync(new URL('files/constancy.jpg', import.meta.url), 'base64');

/** Picture of a receipt, the same for all operations. */
export const constancy = () => ({ imgBase64: picture });
