/*
 * Derives a list of saved transfers for the companies in the ledger from the accounts they have.
 * The ledger must therefore contain its companies and products before the call. Accounts outside
 * the company come from the recipient lists by position, and the data for transfers abroad from
 * two constants at the end, which are read only when the function runs. One of these constants
 * also serves the past orders in operations.ts.
 */
import type { Ledger } from '../ledger.ts';
import type { Product } from '../records.ts';
import { ABROAD_OF_BANK, NEIGHBOURS } from './recipients.ts';

export interface BankAbroad {
  readonly name: string;
  readonly countryCode: string;
  readonly cityName: string;
  readonly type: string;
  /**
   * Belongs to the scheme in `type`, 'SWI' or 'ABA' in the data below. A string, since an ABA
   * number can begin with 0.
   */
  readonly code: string;
}

/** Data of a transfer abroad, both in the request and in the saved transfer. */
export interface WayAbroad {
  /**
   * The currency here can differ from that of the charged account: HAMBURG is in euros but is
   * charged to an account in soles.
   */
  readonly destination: {
    readonly currency: string;
    readonly iban: string;
    readonly bank: BankAbroad;
    /**
     * Left out when the money needs no bank in between, as in VALENCIA.
     */
    readonly intermediaryBank?: BankAbroad;
  };
  readonly details: {
    readonly chargeCompany: { readonly address: string; readonly emailAddress: string };
    readonly beneficiary: {
      readonly name: string;
      readonly address: string;
      readonly countryCode: string;
      readonly cityName: string;
    };
    /**
     * Who bears the banks' charges: with 'OUR' the sender, with 'SHA' both sides.
     */
    readonly correspondentExpenses: { readonly code: string };
    readonly reason: { readonly code: string; readonly detail: string };
  };
}

/**
 * `kind` decides which other field exists, so check it before reading one. An account of somebody
 * else is just a number, while an own account is the whole product.
 */
export type Target =
  | { readonly kind: 'third'; readonly account: string }
  | { readonly kind: 'own'; readonly target: Product }
  | { readonly kind: 'abroad'; readonly save: WayAbroad };

/** A transfer that a company has saved under a name. */
export type Kept = Target & { readonly name: string; readonly charge: Product };

/** Saved transfers at the start of the bank. */
export function seedFrequents(ledger: Ledger): Kept[] {
  // Taken by position: reordering the lists in recipients.ts would put other accounts under these
  // names without an error.
  const [yarns, ana, imports] = NEIGHBOURS;
  const [own, buttons, carla] = ABROAD_OF_BANK;
  return ledger.companies.flatMap(({ id }): Kept[] => {
    // Euro accounts, term deposits and funds drop out here, so they become neither the charged
    // account nor the target.
    const accounts = ledger.products.filter(
      ({ companyId, type, currency }) =>
        companyId === id && ['IMPACS', 'SAVINGS'].includes(type) && currency.code !== 'EUR',
    );
    const [soles] = accounts.filter(({ currency }) => currency.code === 'PEN');
    const [dollars] = accounts.filter(({ currency }) => currency.code === 'USD');
    // Without an account in soles there is nothing to charge, so a company such as C7, with a term
    // deposit and a fund, gets no saved transfers.
    if (!soles || !yarns || !ana || !imports || !own || !buttons || !carla) return [];
    const third = (name: string, account: string, charge = soles) =>
      ({ kind: 'third', name, charge, account }) as const;
    // The first other account, whatever its currency: for C1 the savings in soles, for C5 the
    // account in dollars. With a single account it's undefined, and the reserve transfer below is
    // left out.
    const target = accounts.find((account) => account !== soles);
    // The company has closed this account in the meantime.
    const closed = { ...soles, id: `${soles.id}-closed`, identifier: '200-3001999990' };
    // The length depends on the accounts: C9 has one account in soles and gets the four transfers
    // to others, while C1 gets eleven.
    return [
      third('Hilos de la semana', yarns.account),
      third('Botones', buttons.account),
      third('Ana Prado', ana.account),
      third('Carla Espejo', carla.account),
      ...(dollars ? [third('Repuestos', imports.account, dollars)] : []),
      ...(id === 'C1'
        ? [
            third('Nuestra cuenta en BBVA', own.account),
            third('Desde la cuenta cerrada', yarns.account, closed),
            { kind: 'own', name: 'A la cuenta cerrada', charge: soles, target: closed } as const,
            { kind: 'abroad', name: 'Telares de Hamburgo', charge: soles, save: HAMBURG } as const,
          ]
        : []),
      ...(target ? [{ kind: 'own', name: 'Fondo de reserva', charge: soles, target } as const] : []),
      ...(dollars ? [{ kind: 'abroad', name: 'Telas de Valencia', charge: dollars, save: VALENCIA } as const] : []),
    ];
  });
}

/** An earlier transfer abroad. */
export const VALENCIA: WayAbroad = {
  destination: {
    currency: 'USD',
    iban: 'ES9121000418450200051332',
    bank: { name: 'Banco Levantino', countryCode: 'ES', cityName: 'Valencia', type: 'SWI', code: 'LEVAESVV' },
  },
  details: {
    chargeCompany: { address: 'Av. Argentina 1234, Lima', emailAddress: 'pagos@example.com' },
    beneficiary: { name: 'Tejidos Albufera SL', address: 'Calle Colon 8', countryCode: 'ES', cityName: 'Valencia' },
    correspondentExpenses: { code: 'OUR' },
    reason: { code: 'IMP', detail: 'Compra de telas' },
  },
};

/** The money goes through a bank in the United States. */
export const HAMBURG: WayAbroad = {
  destination: {
    currency: 'EUR',
    iban: 'DE89370400440532013000',
    bank: { name: 'Hafenbank Hamburg', countryCode: 'DE', cityName: 'Hamburg', type: 'SWI', code: 'HAFEDEHH' },
    intermediaryBank: {
      name: 'First Harbor Bank',
      countryCode: 'US',
      cityName: 'New York',
      type: 'ABA',
      code: '026009593',
    },
  },
  details: {
    chargeCompany: { address: 'Av. Argentina 1234, Lima', emailAddress: 'pagos@example.com' },
    beneficiary: { name: 'Webmaschinen Elbe GmbH', address: 'Hafenstrasse 12', countryCode: 'DE', cityName: 'Hamburg' },
    correspondentExpenses: { code: 'SHA' },
    reason: { code: 'IMP', detail: 'Repuestos de telar' },
  },
};
