import { FormControl, FormRecord, type ValidatorFn, Validators } from '@angular/forms';
import type { CampaignField } from '@bank/campaign/campaign-form';
import type { CampaignFormRequest } from '@bank/campaign/form-growth.service';
import { FormHelper } from '@shared/helpers/form.helper';
import { REGEX } from '@shared/tables/regex.constants';

/** The form's fields, by their name in the request. An untouched field is null. */
export type CampaignAnswers = FormRecord<FormControl<unknown>>;

const ACCOUNTS: readonly string[] = ['chargeAccount', 'destinyAccount'];
const SWITCHES: readonly string[] = ['check', 'radio', 'securityPolitics'];
const RULES: Readonly<Record<string, ValidatorFn>> = {
  email: FormHelper.emailValidator(),
  numeric: Validators.pattern(REGEX.numeric.regular),
};

/** Name of the field that holds the company of an account field. */
export const companyKey = (key: string): string => `${key}-G`;

/**
 * Makes the form. The campaign needs the fields in their order. Two fields with the same name are one field. The
 * `fixed` values come last and never replace the user's values.
 *
 * @param company First value of the company fields. Without it, the user has no companies to choose from. The campaign
 * then expects a company field for every other field too, except dates.
 */
export function answersFor(
  fields: readonly CampaignField[],
  fixed: Readonly<Record<string, unknown>>,
  company?: string,
): CampaignAnswers {
  const answers: CampaignAnswers = new FormRecord({});
  for (const field of fields) {
    const account = ACCOUNTS.includes(field.type);
    if (company !== undefined && field.type !== 'date') {
      const control = account ? new FormControl<unknown>(company, Validators.required) : new FormControl<unknown>(null);
      answers.addControl(companyKey(field.key), control);
    }
    answers.addControl(field.key, new FormControl<unknown>(null, rulesOf(field)));
  }
  for (const [name, value] of Object.entries(fixed)) answers.addControl(name, new FormControl<unknown>(value));
  return answers;
}

function rulesOf({ type, required }: CampaignField): ValidatorFn[] {
  const needed = SWITCHES.includes(type) ? Validators.requiredTrue : Validators.required;
  return [...(required ? [needed] : []), ...(RULES[type] ? [RULES[type]] : [])];
}

/** The request to the bank. It also contains all answers as one text, for the campaign. */
export function requestOf(
  sender: Omit<CampaignFormRequest, 'dataComplete'>,
  answers: CampaignAnswers,
): CampaignFormRequest {
  return { ...sender, dataComplete: JSON.stringify({ ...sender, inputList: [answers.value] }) };
}
