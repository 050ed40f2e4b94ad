/**
 * When a transfer reaches the other bank, depending on the time at which it is sent. The first row with the weekday
 * ("0" is Sunday) and the time applies; the first and last moment of a period are not part of it. `twoDays` marks a row
 * with a second period, after midnight. The "7" of the weekend rows means holidays, which the app doesn't know.
 */
export interface TransferScheduleRow {
  readonly shipping: string;
  readonly shippingStart: string;
  readonly shippingEnd: string;
  readonly subscription: string;
  readonly subscriptionModal: string;
  readonly nextDay: boolean;
  readonly validDate: readonly string[];
  readonly twoDays?: boolean;
  readonly shippingStartNext?: string;
  readonly shippingEndNext?: string;
}

const WEEKDAYS = ['1', '2', '3', '4', '5'];
const WEEKEND = ['0', '6', '7'];

export const TRANSFER_SCHEDULES: Readonly<Record<'cce' | 'bcr', readonly TransferScheduleRow[]>> = {
  cce: [
    {
      shipping: 'Lunes a viernes, de 12:00 AM - 12:00 PM',
      shippingStart: '00:00:00',
      shippingEnd: '12:01:00',
      subscription: 'Hoy 2:45 PM',
      subscriptionModal: 'Hoy 2:45 PM',
      nextDay: false,
      validDate: WEEKDAYS,
    },
    {
      shipping: 'Lunes a viernes, de 12:01 PM - 2:30 PM',
      shippingStart: '12:01:00',
      shippingEnd: '14:31:00',
      subscription: 'Hoy 4:45 PM',
      subscriptionModal: 'Hoy 4:45 PM',
      nextDay: false,
      validDate: WEEKDAYS,
    },
    {
      shipping: 'Lunes a viernes, de 2:31 PM - 11:59 PM',
      shippingStart: '14:31:00',
      shippingEnd: '23:59:59',
      subscription: 'Sgte. día útil 9:30 AM',
      subscriptionModal: 'Sgte. día útil 9:30 AM',
      nextDay: true,
      validDate: WEEKDAYS,
    },
    {
      shipping: 'Sábados, domingos y feriados',
      shippingStart: '00:00:00',
      shippingEnd: '23:59:00',
      subscription: 'Sgte. día útil 2:45 PM',
      subscriptionModal: 'Sgte. día útil 2:45 PM',
      nextDay: true,
      validDate: WEEKEND,
    },
  ],
  bcr: [
    {
      shipping: 'Lunes a viernes, de 9:30 AM - 12:50 PM',
      shippingStart: '09:30:00',
      shippingEnd: '12:50:00',
      subscription: 'Inmediato',
      subscriptionModal: 'Inmediato',
      nextDay: false,
      twoDays: false,
      validDate: WEEKDAYS,
    },
    {
      shipping: 'Lunes a viernes, de 12:51 PM - 09:29 AM',
      shippingStart: '12:51:00',
      shippingEnd: '23:59:00',
      shippingStartNext: '00:00:00',
      shippingEndNext: '09:30:00',
      subscription: 'Sgte. día útil 9:30 AM',
      subscriptionModal: 'Sgte. día útil 9:30 AM',
      nextDay: true,
      twoDays: true,
      validDate: WEEKDAYS,
    },
    {
      shipping: 'Sábados, domingos y feriados',
      shippingStart: '00:00:00',
      shippingEnd: '23:59:00',
      subscription: 'Sgte. día útil 9:30 AM',
      subscriptionModal: 'Sgte. día útil 9:30 AM',
      nextDay: true,
      twoDays: false,
      validDate: WEEKEND,
    },
  ],
};
