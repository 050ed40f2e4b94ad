/** Paths that the stand-in bank answers while the app comes from its own live server. */
const target = `http://127.0.0.1:${process.env.BANK_PORT}`;
export default Object.fromEntries(['/zov', '/phone', '/sandbox', '/json', '/rest'].map((path) => [path, { target }]));
