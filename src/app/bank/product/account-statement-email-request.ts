/** The statement of one month. */
export interface AccountStatement {
  readonly period: string;
}

/** Asks the bank to send statements by e-mail. */
export const AccountStatementEmailRequest = {
  createFormObject: ({ email, accountStatements }: StatementChoice) => ({
    email,
    // The bank doesn't expect the page's check marks.
    accountStatements: accountStatements.map(({ selected, ...statement }) => statement),
  }),
};
export type AccountStatementEmailRequest = ReturnType<typeof AccountStatementEmailRequest.createFormObject>;

interface StatementChoice {
  readonly email: string;
  readonly accountStatements: readonly (AccountStatement & { readonly selected?: boolean })[];
}
