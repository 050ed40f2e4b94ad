/** One month's statement as the bank lists it. */
export interface AccountStatement {
  readonly period: string;
}

/** Statements that the bank sends by e-mail. */
export const AccountStatementEmailRequest = {
  createFormObject: ({ email, accountStatements }: StatementChoice) => ({
    email,
    // The bank knows nothing of the page's ticks.
    accountStatements: accountStatements.map(({ selected, ...statement }) => statement),
  }),
};
export type AccountStatementEmailRequest = ReturnType<typeof AccountStatementEmailRequest.createFormObject>;

interface StatementChoice {
  readonly email: string;
  readonly accountStatements: readonly (AccountStatement & { readonly selected?: boolean })[];
}
