/**
 * Describes the values to copy from the phone page, grouped by the field of the app into which
 * they go. The page turns a group into a section that folds, with an icon and the field's name,
 * and a value into a button that puts it on the clipboard. The special text is only shown; what a
 * value leads to is decided by the bank's rules, so both have to change together.
 */
interface DemoValue {
  /**
   * Text, because it is copied as it stands: a CCI such as 00219300111122233344 would lose its
   * leading zeros as a number.
   */
  readonly value: string;
  /** What happens with this value. */
  readonly special: string;
}

interface DemoField {
  readonly field: string;
  /**
   * Name of a Phosphor icon without its ending: coins is read from coins-duotone.svg. A name
   * without such a file makes drawing the page fail.
   */
  readonly icon: string;
  readonly values: readonly DemoValue[];
}

/**
 * Keeps a case on one line. Endings in the special text replace the last digits: …031 beside
 * 2004001000017 means 2004001000031.
 */
const value = (text: string, special: string): DemoValue => ({ value: text, special });

/**
 * Values that lead to the different answers and errors of the bank. For the phone page and for browser stories. The
 * amounts are for Rosa's first company. Stories can set up other cases with `steer.ts`.
 */
export const DEMO_VALUES: readonly DemoField[] = [
  {
    field: 'Amount',
    icon: 'coins',
    values: [
      value('10000', 'From here on 40000006 has to sign too'),
      value('100000.01', 'Above the company’s limit'),
      value('9999', 'From account …036 of Norpampa: rejected for lack of money'),
    ],
  },
  {
    field: 'Account at Quenora',
    icon: 'bank',
    values: [
      value('2003005500018', 'The company of 40000002, who sees the money arrive'),
      value('2004001000017', 'Somebody else, in soles; …031 in dollars'),
      value('2004001000099', 'Nobody’s'),
    ],
  },
  {
    field: 'CCI',
    icon: 'buildings',
    values: [
      value('00219300111122233344', 'RUC 20990000612; another number brings a warning'),
      value('01120000020001234552', 'Rosa’s first company itself'),
      value('00219300111122233301', 'Refused by its bank, as with 03, 06, 07, 11 and 14 at the end'),
      value('00700000111122233344', 'A bank that takes no immediate transfers'),
      value('09920000300123456710', 'Quenora’s own: no way there from here'),
    ],
  },
  {
    field: 'Activation code of the digital token',
    icon: 'device-mobile',
    values: [value('123456000000000000001', 'As in the e-mail: any 21 digits that begin with 123456')],
  },
  {
    field: 'Exchange-rate ticket',
    icon: 'ticket',
    values: [
      value('1000001', 'A better rate for one purchase of dollars; …2 for a sale'),
      value('1000004', 'A colleague uses it right after you have checked it'),
      value('1000008', 'Was for yesterday; …9 has been used'),
    ],
  },
  {
    field: 'Customer code of a bill',
    icon: 'receipt',
    values: [
      value('12345678', 'SEDAPAL: some bills, oldest first. BITEL takes any amount, schools take parts'),
      value('12345679', 'The oldest is too late for the app'),
      value('12340742', 'Owes nothing; 0599 and 0730 at the end are wrong codes'),
      value('101', 'One bill that can be paid in parts. All these short codes work at every company'),
      value('102', 'Five bills, oldest first, in parts; 103 has thirty'),
      value('104', 'Dollars in any order, the two oldest too late for the app; 106 has only late ones'),
      value('109', 'An amount that the payer types, up to 100; 110 takes soles and dollars'),
    ],
  },
  {
    field: 'NPS of a tax',
    icon: 'scales',
    values: [
      value('250', 'Costs 250 soles; longer numbers cost their cents, such as 1234550'),
      value('9000000500000', '5,000 dollars'),
      value('1521', 'Unknown; 1522 has run out, 1523 and 1524 are paid'),
    ],
  },
];
