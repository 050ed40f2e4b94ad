import { type Expression, parse, type SpreadElement } from 'acorn';

export interface LiteralCall {
  readonly name: string;
  readonly values: readonly unknown[];
}

class NotLiteral extends Error {}

/** Finds function calls in a script whose arguments are plain data. The script is never run. */
export function literalCalls(script: string): LiteralCall[] {
  return statements(script).flatMap((statement) => {
    if (statement.type !== 'ExpressionStatement' || statement.expression.type !== 'CallExpression') return [];
    const { callee, arguments: given } = statement.expression;
    if (callee.type !== 'Identifier') return [];
    try {
      return [{ name: callee.name, values: given.map(literal) }];
    } catch (failure) {
      if (failure instanceof NotLiteral) return [];
      throw failure;
    }
  });
}

function statements(script: string) {
  try {
    return parse(script, { ecmaVersion: 'latest' }).body;
  } catch {
    // A browser wouldn't run any line of a script with a syntax error either.
    return [];
  }
}

function literal(node: Expression | SpreadElement | null): unknown {
  switch (node?.type) {
    case 'Literal':
      if (node.regex || typeof node.value === 'bigint') break;
      return node.value;
    case 'UnaryExpression':
      if (node.operator === '-' && node.argument.type === 'Literal') return -Number(literal(node.argument));
      break;
    case 'ArrayExpression':
      return node.elements.map(literal);
    case 'ObjectExpression':
      return Object.fromEntries(
        node.properties.map((member) => {
          if (member.type !== 'Property' || member.computed || member.kind !== 'init') throw new NotLiteral();
          const { key } = member;
          if (key.type !== 'Identifier' && key.type !== 'Literal') throw new NotLiteral();
          return [key.type === 'Identifier' ? key.name : String(key.value), literal(member.value)];
        }),
      );
  }
  throw new NotLiteral();
}
