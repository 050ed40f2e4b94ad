/** Few rules; each says what to do instead. */
const kit = '^src/app/presentation/view/shared';
const screens = '^src/app/(features|presentation/view/pages)/';

/** @type {import('dependency-cruiser').IConfiguration} */
export default {
  forbidden: [
    {
      name: 'page-by-route-only',
      comment: 'Only a routing file imports a page: navigate to its route instead, so that it stays a lazy bundle.',
      severity: 'error',
      from: { path: '^src/', pathNot: '\\.(routing|routes|spec)\\.ts$' },
      to: { path: `${screens}.*\\.page\\.ts$` },
    },
    {
      name: 'kit-knows-no-feature',
      comment: 'The component kit serves every screen and imports none: load what a tap opens with import().',
      severity: 'error',
      from: { path: `${kit}/components/`, pathNot: '\\.spec\\.ts$' },
      to: { path: screens, dependencyTypesNot: ['dynamic-import', 'type-only'] },
    },
    {
      name: 'plugins-in-infra-only',
      comment: 'Only src/app/infra talks to a native plugin: use or add a service there, with its browser form.',
      severity: 'error',
      from: { path: '^src/', pathNot: '^src/app/infra/' },
      to: { path: 'node_modules/(@capacitor|@capacitor-community|@capawesome|capacitor-)' },
    },
    {
      name: 'constants-import-files',
      comment: 'Inside the constants folder import the table’s own file: its index would make a circle.',
      severity: 'error',
      from: { path: `${kit}/utils/constants/`, pathNot: '/index\\.ts$' },
      to: { path: `${kit}/utils/constants/index\\.ts$` },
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
