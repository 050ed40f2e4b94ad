/** Paths for the stand-in bank, while Angular's development server serves the app. */
const target = `http://127.0.0.1:${process.env.BANK_PORT}`;
export default Object.fromEntries(['/zov', '/phone', '/sandbox', '/json', '/rest'].map((path) => [path, { target }]));
