/* For `DateHelper`. */
export const FORMAT_YYYYMMDD = 'YYYY-MM-DD';
export const FORMAT_YYYMMDDHHmmss = 'YYYY-MM-DD HH:mm:ss';
/**
 * `MM` is the month and `mm` the minutes; `h` counts to 12, so `A` must tell morning from
 * afternoon.
 */
export const FORMAT_DDMMYYYYhmmA = 'DD/MM/YYYY - h:mm A';
export const FORMAT_DDMMYYYY = 'DD/MM/YYYY';
export const FORMAT_HHMMSS = 'HH:mm:ss';
export const FORMAT_DDMMYY = 'DD/MM/YY';

/** For Angular's `date` pipe. */
export const FORMAT_ddMMyyyy = 'dd/MM/yyyy';
