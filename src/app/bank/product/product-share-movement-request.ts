import { dayText } from '@shared/helpers/day';

interface ReportForm {
  readonly startDate: string;
  readonly endDate: string;
  readonly email: string;
}

type Accounts = readonly { readonly id: string }[];

interface MovementReport extends ReportForm {
  readonly accountIds: Accounts;
  /** Code of the file type. */
  readonly type: number;
  readonly operationDate?: boolean;
}

/** Asks the bank to send a report of movements by e-mail. */
export const ProductShareMovementRequest = {
  createFormObject: (obj: MovementReport) => ({
    ...report(obj),
    operationDate: obj.operationDate ? true : undefined,
  }),

  createFormObjectPerDay: (type: number, accountIds: Accounts, form: ReportForm) =>
    report({ ...form, type, accountIds, startDate: dayText(form.startDate), endDate: dayText(form.endDate) }),
};
export type ProductShareMovementRequest = ReturnType<typeof report> & { readonly operationDate?: boolean };

function report({ accountIds, startDate, endDate, type, email }: MovementReport) {
  const headers: readonly never[] = [];
  return { accountIds: accountIds.map(({ id }) => id), startDate, endDate, type, headers, sendMail: 1, email };
}
