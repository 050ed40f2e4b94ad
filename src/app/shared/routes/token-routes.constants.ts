import type { RouteGroup } from './route-node.model';

/** Digital token. Two routes write `fullPath` as `fullpath`. */
export const tokenRoutesConst = {
  path: 'token',
  affiliation: { path: 'affiliation', fullPath: 'token/affiliation' },
  confirmation: { path: 'confirmation', fullpath: 'token/confirmation' },
  congratulations: { path: 'congratulations', fullpath: 'token/congratulations' },
} as const satisfies RouteGroup;
