import { publicRoutesConst } from './public-routes.constants';
import type { RouteNode } from './route-node.model';
import { routeConst } from './route-tree.constants';

interface Target {
  readonly composed: string;
  readonly fullPath: string;
}

/** Every navigation target, with the address at which the router finds the route. */
function targets(node: object, parents: readonly string[] = []): Target[] {
  return Object.values(node).flatMap((child: RouteNode | string | undefined) => {
    if (typeof child !== 'object' || typeof child.path !== 'string') return [];
    const segments = [...parents, child.path];
    const fullPath = child.fullPath ?? child['fullpath'];
    const own = typeof fullPath === 'string' ? [{ composed: segments.join('/'), fullPath }] : [];
    return [...own, ...targets(child, segments)];
  });
}

const { transfer, ...areas } = Object.fromEntries(
  Object.entries(routeConst).filter(([name]) => !(name in publicRoutesConst)),
);

it('finds the right route for each navigation target', () => {
  const elsewhere = targets(areas).filter(({ composed, fullPath }) => fullPath !== composed);
  expect(elsewhere).toEqual([
    { composed: 'main/operation/transfer-constancy-tin/:id', fullPath: 'main/operation/transfer-constancy-tin' },
    { composed: 'main/operation/transfer-constancy-cam/:id', fullPath: 'main/operation/transfer-constancy-cam' },
    { composed: 'pay-service/types/:id', fullPath: 'pay-service/types/SERVICE' },
  ]);
  // Steps of a domestic transfer follow the transfer kind; only the start has a fixed address.
  const steps = targets({ transfer }).map(({ composed, fullPath }) => [composed.replace('transfer', ''), fullPath]);
  expect(steps.filter(([step, fullPath]) => step !== fullPath)).toEqual([['/home/:id', 'transfer/home/home/THIRD']]);
});

it('gives each screen an address of its own', () => {
  const all = targets(areas).map(({ fullPath }) => fullPath);
  expect(all.filter((path, at) => all.indexOf(path) !== at)).toEqual([]);
});
