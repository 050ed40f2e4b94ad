/*
 * Builds past dollar and euro transfers for one person, which `Operations` loads as earlier
 * requests. Each starts from the defaults in `transfer`, and `waits`, `reason` or `way` leads to
 * its state.
 */
import type { Ledger } from '../ledger.ts';
import { HAMBURG, VALENCIA, type WayAbroad } from './frequents.ts';
import type { PastOrder } from './operations.ts';

const DAY_MS = 86_400_000;
/**
 * A minute as a part of a day, because `daysAgo` counts days: 30 of them become 1,800,000
 * milliseconds.
 */
const MINUTE = 1 / 1440;

/** Transfers abroad of one company, in all states. */
export function seedAbroad(ledger: Ledger): PastOrder[] {
  const creator = ledger.person('1001');
  const [soles, dollars] = ['200-3001234567', '200-3001234581'].map((identifier) =>
    ledger.products.find((product) => product.identifier === identifier),
  );
  // Without this person or either account there are no transfers, instead of requests with missing
  // members.
  if (!creator || !soles || !dollars) return [];
  const transfer = (daysAgo: number, cents: number, more: Partial<PastOrder> = {}, abroad: WayAbroad = VALENCIA) => ({
    kind: 'TRANSFER_ABROAD' as const,
    charge: dollars,
    creator,
    daysAgo,
    amount: { cents, currency: 'USD' as const },
    charged: cents,
    commission: 3_000,
    recipient: { name: abroad.details.beneficiary.name, document: '', account: abroad.destination.iban },
    abroad,
    ...more,
  });
  const way = { state: 'TO_PROCESS', takes: DAY_MS } as const;
  // Spread over the defaults, this replaces the 0 cents given below: 98,000 euro cents are ordered
  // and 392,491 cents of a sol are charged.
  const euros = {
    charge: soles,
    amount: { cents: 98_000, currency: 'EUR' as const },
    charged: 392_491,
    exchange: { side: 'sale', rate: 3743 } as const,
    ticket: '1000005',
  };
  return [
    transfer(75, 184_000),
    transfer(50, 310_000, { waits: 'PENDING' }),
    transfer(20, 305_000, { waits: 'LOCKED' }),
    transfer(12, 96_050),
    transfer(6, 72_000, { reason: 'La cuenta de destino no existe' }),
    transfer(30 * MINUTE, 320_000, { waits: 'PENDING' }),
    transfer(20 * MINUTE, 120_000, { way }),
    transfer(15 * MINUTE, 0, { way, ...euros }, HAMBURG),
    transfer(10 * MINUTE, 64_050, { way }),
  ];
}
