/** Rules for imports. Each comment says what to do instead. */

/** The rooms of src/app, lowest first. A room may import only from the rooms before it. */
const ROOMS = ['shared', 'phone', 'bank', 'ui', 'session', 'analytics', 'operations', 'features', 'start-up'];
const tests = '\\.(spec|testing|harness)\\.ts$';

/** @type {import('dependency-cruiser').IConfiguration} */
export default {
  forbidden: [
    ...ROOMS.map((room, floor) => ({
      name: `${room}-imports-downwards`,
      comment: `src/app/${room} may use only ${ROOMS.slice(0, floor).join(', ') || 'packages'}: move the piece down, or hand it in.`,
      severity: 'error',
      from: { path: `^src/app/${room}/`, pathNot: tests },
      to: {
        path: `^src/app/(${ROOMS.slice(floor + 1)
          .map((above) => `${above}/|`)
          .join('')}[^/]+$)`,
      },
    })),
    {
      name: 'ui-knows-no-bank',
      comment: 'A piece of the kit gets what it shows as an input: let the screen ask the bank.',
      severity: 'error',
      from: { path: '^src/app/ui/', pathNot: tests },
      to: { path: '^src/app/bank/' },
    },
    {
      name: 'areas-have-doors',
      comment: 'Another area is entered by its address or by a file at its root: what its folders hold is its own.',
      severity: 'error',
      from: {
        path: '^src/app/features/([^/]+)/',
        pathNot: ['\\.(routing|routes|spec)\\.ts$', '^src/app/features/kit/'],
      },
      to: { path: '^src/app/features/[^/]+/.+/', pathNot: '^src/app/features/$1/' },
    },
    {
      name: 'page-by-route-only',
      comment: 'Only a routing file imports a page: navigate to its route instead, so that it stays a lazy bundle.',
      severity: 'error',
      from: { path: '^src/', pathNot: '\\.(routing|routes|spec)\\.ts$' },
      to: { path: '^src/app/features/.*\\.page\\.ts$' },
    },
    {
      name: 'no-circle',
      comment: 'Files that need each other in a circle cannot be read one by one: take out what both need.',
      severity: 'error',
      from: { path: '^(src|sandbox)/' },
      to: { circular: true },
    },
    {
      name: 'plugins-in-phone-only',
      comment: 'Only src/app/phone talks to a native plugin: use or add a service there, with its browser form.',
      severity: 'error',
      from: { path: '^src/', pathNot: '^src/app/phone/' },
      to: { path: 'node_modules/(@capacitor|@capacitor-community|@capawesome|capacitor-)' },
    },
    {
      name: 'app-knows-no-stand-in-bank',
      comment: 'The app must find faults of the stand-in bank and the bank those of the app: they share no code.',
      severity: 'error',
      from: { path: '^src/' },
      to: { path: '^(sandbox|tools|e2e)/' },
    },
    {
      name: 'stand-in-bank-knows-no-app',
      comment:
        'The stand-in bank is written from what the bank does: with code of the app it would repeat its mistakes.',
      severity: 'error',
      from: { path: '^sandbox/' },
      to: { path: '^src/' },
    },
  ],
  options: {
    doNotFollow: { path: 'node_modules' },
    exclude: { path: '^dist/' },
    tsPreCompilationDeps: true,
    tsConfig: { fileName: 'tsconfig.json' },
    enhancedResolveOptions: { exportsFields: ['exports'], conditionNames: ['import', 'types', 'default'] },
  },
};
