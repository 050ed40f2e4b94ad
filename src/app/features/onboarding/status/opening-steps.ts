import type { OnboardingTray } from '@bank/onboarding/onboarding-tray';
import { DateHelper } from '@shared/helpers/date.helper';
import { FORMAT_DDMMYY, FORMAT_DDMMYYYYhmmA, FORMAT_YYYMMDDHHmmss } from '@shared/tables/date-format.constants';
import { MESSAGE_BANNER_ONBOARDING } from '../message-banner-onboarding.constants';
import { ONBOARDING_CN } from '../onboarding-cn.constants';

/** A step in the opening of an account. `date` is missing if the bank's date can't be read. */
interface OpeningStep {
  readonly icon: string;
  readonly title: string;
  readonly description: string;
  readonly date?: string;
  readonly button?: string;
}

interface Opening {
  /** Empty when there is nothing to wait for. */
  readonly steps: readonly OpeningStep[];
  /** The bank has refused the company's powers of attorney. */
  readonly error: boolean;
}

const { earring, inProcess, regularized, notAplicable, refused } = ONBOARDING_CN;
const WAITING: readonly string[] = [earring, inProcess, regularized];
const REFUSED: readonly string[] = [notAplicable, refused];

/** The home opens the page only for a single account. */
export function openingSteps(trays: readonly OnboardingTray[]): Opening {
  const { trayStatus = '', createdDate } = trays.at(-1) ?? {};
  const error = REFUSED.includes(trayStatus);
  if (!error && !WAITING.includes(trayStatus)) return { steps: [], error };
  const { StepOne, StepTwo, StepTwoObs } = MESSAGE_BANNER_ONBOARDING;
  const asked = DateHelper.dateToString(createdDate, FORMAT_YYYMMDDHHmmss, FORMAT_DDMMYYYYhmmA);
  const first = { ...StepOne, date: asked && StepOne.date.replace('{dateHour}', asked) };
  if (error) return { steps: [first, StepTwoObs], error };
  const limit = limitOf(createdDate);
  return { steps: [first, { ...StepTwo, date: limit && StepTwo.date.replace('{date}', limit) }], error };
}

/** The bank takes two calendar days. */
function limitOf(createdDate?: string): string {
  const day = new Date(DateHelper.dateToString(createdDate, FORMAT_YYYMMDDHHmmss));
  day.setDate(day.getDate() + 2);
  return DateHelper.dateToString(day, '', FORMAT_DDMMYY);
}
