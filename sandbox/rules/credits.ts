/*
 * Calculates the payment schedules of the loans and shows them as they stand at one moment.
 * `creditsOf` holds the quotas of a world, and `CreditView` reads them with the time at which it
 * was made. Whether a quota is paid, late or in process isn't stored but follows from comparing
 * `paidFrom` and the due date with that time. `pay` changes the shared quotas, so views made later
 * see the payment too.
 */
import { bankDay, daysBetween } from './bank-time.ts';
import { fromCents, total } from './money.ts';
import { CREDIT_SEEDS, type CreditSeed } from './seed/credits.ts';
import { keptInWorld, type World } from './world.ts';

const DAY_MS = 86_400_000;
/** A quota can be paid this many days before it is due. */
const PAYABLE_DAYS = 60;

/**
 * One monthly payment, with its amounts in cents. `paidFrom` is 0 for a quota paid before the
 * start, Infinity for an unpaid one, and a later moment while a payment is in process.
 */
export interface Quota {
  readonly number: number;
  readonly dueDate: string;
  readonly amortization: number;
  readonly interest: number;
  readonly reliefInsurance: number;
  readonly assetInsurance: number;
  /** When the payment is processed. */
  paidFrom: number;
}

export interface Credit extends CreditSeed {
  readonly quotas: readonly Quota[];
}

/** Monthly payment of a loan, in cents. */
export function monthlyFee(cents: number, yearlyRate: number, months: number): number {
  // The yearly rate is a fraction and compounds: 0.12 gives about 0.949% a month, not 1%. For
  // 100000 cents over 12 months the fee is 8856 cents. The rate must be above 0, as 0 leads to 0 /
  // 0.
  const rate = (1 + yearlyRate) ** (1 / 12) - 1;
  return Math.round((cents * rate) / (1 - (1 + rate) ** -months));
}

function schedule(seed: CreditSeed, now: number): Quota[] {
  const { cents, rate, months, paid, dueIn } = seed;
  const fee = monthlyFee(cents, rate / 100, months);
  const monthlyRate = (1 + rate / 100) ** (1 / 12) - 1;
  const [year = 0, month = 1, day = 1] = bankDay(now, -dueIn).split('-').map(Number);
  let owed = cents;
  return Array.from({ length: months }, (_, index) => {
    const interest = Math.round(owed * monthlyRate);
    // The last quota takes whatever is left, so the amortizations add up to exactly `cents` in
    // spite of rounding. With the numbers above, the first quota has 949 of interest and 7907 of
    // amortization.
    const amortization = index === months - 1 ? owed : fee - interest;
    const insurance = Math.round(owed * 0.0006);
    // Must come after interest and insurance, which are calculated on the amount owed before this
    // quota.
    owed -= amortization;
    // The first unpaid quota, at index `paid`, falls in the month that is `dueIn` days away, and
    // paid ones in the months before. `Date.UTC` carries months below 0 or above 11 into other
    // years. Day 28 exists in each month, so no date slips into the next one.
    const due = new Date(Date.UTC(year, month - 1 + index - paid, Math.min(day, 28)));
    const isLastPaid = index === paid - 1;
    return {
      number: index + 1,
      dueDate: due.toISOString().slice(0, 10),
      amortization,
      interest,
      reliefInsurance: insurance,
      assetInsurance: Math.round(insurance / 2),
      paidFrom: index < paid ? (isLastPaid && seed.isInProcess ? now + DAY_MS : 0) : Infinity,
    };
  });
}

/** The credits of a bank. Their due dates depend on the day on which the bank was started. */
export const creditsOf = keptInWorld((world): readonly Credit[] =>
  CREDIT_SEEDS.map((seed) => ({ ...seed, quotas: schedule(seed, world.now()) })),
);

const symbolOf = ({ currency }: Credit) => ({ symbol: currency === 'PEN' ? 'S/' : '$' });

/** A credit at a given moment. */
export class CreditView {
  readonly credit: Credit;
  /**
   * Read once, so that all answers of a view agree, even around midnight.
   */
  private readonly now: number;
  private readonly today: string;

  constructor(credit: Credit, world: World) {
    this.credit = credit;
    this.now = world.now();
    this.today = bankDay(this.now);
  }

  get isInProcess(): boolean {
    // Infinity is excluded because it means that nobody has paid, not that a payment is waiting.
    return this.credit.quotas.some(({ paidFrom }) => paidFrom !== Infinity && paidFrom > this.now);
  }

  get payable(): readonly Quota[] {
    // Late quotas are included, since their number of days is negative.
    return this.unpaid.filter(({ dueDate }) => daysBetween(this.today, dueDate) <= PAYABLE_DAYS);
  }

  get summary() {
    const { number, product, cents } = this.credit;
    // When everything is paid, the last quota stands in, so the credit is shown as "Cancelada".
    const [next = this.credit.quotas.at(-1)] = this.unpaid;
    return {
      creditNumber: number,
      creditProduct: product,
      creditCurrency: symbolOf(this.credit),
      amountCapital: fromCents(cents),
      creditBalance: fromCents(total(this.unpaid, ({ amortization }) => amortization)),
      creditSituation: next && this.status(next),
      nextCreditDate: next?.dueDate,
    };
  }

  get detail() {
    const { quotas, rate, daysGrace = 0 } = this.credit;
    const [first] = quotas;
    return {
      ...this.summary,
      contractDate: first && bankDay(Date.parse(first.dueDate), 30 + daysGrace),
      scheduleDueDate: quotas.at(-1)?.dueDate,
      daysGrace,
      anualEffectiveRate: rate,
    };
  }

  /** A quota in the schedule. */
  quota(quota: Quota) {
    const { number, dueDate, amortization, interest, reliefInsurance, assetInsurance } = quota;
    return {
      number,
      dueDate,
      quotaStatus: this.status(quota),
      quotaAmount: fromCents(amortization + interest + reliefInsurance + assetInsurance),
      meanQuota: fromCents(amortization),
      totalInsurance: fromCents(reliefInsurance + assetInsurance),
      totalInterest: fromCents(interest + this.lateInterest(quota)),
      reliefInsurance: fromCents(reliefInsurance),
      totalAmount: fromCents(this.due(quota)),
    };
  }

  quotaDetail(quota: Quota) {
    const { interest, assetInsurance, dueDate } = quota;
    const { number, quotaStatus, quotaAmount, totalAmount } = this.quota(quota);
    const isLate = quotaStatus === 'Vencida';
    // The interest is split in two for display: `originalInterest` and `gracePeriod` add up to it
    // again.
    const grace = this.graceInterest(quota);
    return {
      quotaNumber: number,
      quotaStatus,
      quotaDueDate: dueDate,
      quotaDaysExpired: isLate ? daysBetween(dueDate, this.today) : 0,
      quotaAmount,
      quotaBalance: quota.paidFrom > this.now ? totalAmount : 0,
      quotaCurrency: symbolOf(this.credit),
      assetInsurance: fromCents(assetInsurance),
      multiriskSegment: 0,
      originalInterest: fromCents(interest - grace),
      compensatoryInterest: 0,
      penaltyLatePayment: fromCents(this.lateInterest(quota)),
      gracePeriod: fromCents(grace),
      totalToPay: totalAmount,
    };
  }

  /** Amount of a quota today, in cents. */
  due(quota: Quota): number {
    const { amortization, interest, reliefInsurance, assetInsurance } = quota;
    // For 7907 + 949 + 60 + 30 = 8946 cents, a late quota adds round(8856 / 50) = 177, which makes
    // 9123.
    return amortization + interest + reliefInsurance + assetInsurance + this.lateInterest(quota);
  }

  /** A payment is processed on the next day. */
  pay(quotas: readonly Quota[]): void {
    // Until that moment the quotas still count as unpaid and keep their status; only `isInProcess`
    // shows the payment.
    for (const quota of quotas) quota.paidFrom = this.now + DAY_MS;
  }

  private get unpaid(): readonly Quota[] {
    return this.credit.quotas.filter(({ paidFrom }) => paidFrom > this.now);
  }

  private status(quota: Quota): string {
    if (quota.paidFrom <= this.now) return 'Cancelada';
    // Both are "YYYY-MM-DD", so comparing them as text follows the calendar. A quota due today
    // isn't late.
    if (quota.dueDate < this.today) return 'Vencida';
    // Only the first unpaid quota that isn't late is "Vigente". Objects are compared, so `quota`
    // must come from this credit and not be a copy.
    return quota === this.unpaid.find(({ dueDate }) => dueDate >= this.today) ? 'Vigente' : 'Pendiente';
  }

  /** Interest for the days of grace at the start of the credit. */
  private graceInterest({ interest }: Quota): number {
    const { daysGrace = 0, months } = this.credit;
    // The share of the grace days in the whole term: 949 cents with 30 days of grace and 12 months
    // give 949 * 30 / 390 = 73.
    return Math.round((interest * daysGrace) / (daysGrace + 30 * months));
  }

  /** Doesn't grow with each late day, so an amount shown before midnight can still be paid after it. */
  private lateInterest(quota: Quota): number {
    return this.status(quota) === 'Vencida' ? Math.round((quota.amortization + quota.interest) / 50) : 0;
  }
}
