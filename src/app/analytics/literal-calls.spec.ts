import { literalCalls } from './literal-calls';

it.each([
  [
    `show(true); other.thing = 1; list([{ id: "a;b", 'n-o': -2 }], null)`,
    [
      ['show', true],
      ['list', [{ id: 'a;b', 'n-o': -2 }], null],
    ],
  ],
  [`const path = 'x'; open(path); open('a' + 'b'); open(\`x\`); open(/a/)`, []],
  [`if (true) { open('x') } window.open('x'); (() => open('x'))()`, []],
  [`open({ get a() { return 1 } }); open({ ['a']: 1 }); open(...['x'])`, []],
  [`open('x'); what is this`, []],
])('reads %s', (script, calls) => {
  expect(literalCalls(script).map(({ name, values }) => [name, ...values])).toEqual(calls);
});
