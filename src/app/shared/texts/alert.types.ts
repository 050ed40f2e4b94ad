/** Kind of a dialog or toast, which decides the picture. The value of `process` is Spanish on purpose. */
export const AlertType = {
  success: 'success',
  warning: 'warning',
  alert: 'alert',
  delete: 'delete',
  process: 'proceso',
  info: 'info',
  custom: 'custom',
} as const;
export type AlertType = (typeof AlertType)[keyof typeof AlertType];

/**
 * What a dialog shows. `title` and `message` are simple markup, which is cleaned before it is shown. Insert text that
 * users typed with `fillText`.
 */
export interface DialogRecord {
  readonly type?: AlertType;
  /** Picture of a `custom` dialog. */
  readonly customIcon?: string;
  /** Side of the picture in pixels; 48 when missing. */
  readonly iconSize?: number;
  readonly title?: string;
  readonly message?: string;
  /** Another style class: `alert-priority` puts the dialog above everything, `over-loader` above the loading overlay. */
  readonly css?: string;
  readonly buttonFirstLabel?: string;
  readonly buttonFirstIconPos?: string;
  /** Class that draws a picture before the first button's text. */
  readonly buttonFirstIconClass?: string;
  readonly buttonSecondShow?: boolean;
  readonly buttonSecondLabel?: string;
  /** Web address that the first button also opens. */
  readonly valueUrlButton?: string;
  /** The dialog asks for an e-mail address. A tap outside closes it. */
  readonly containInput?: boolean;
  readonly valueInput?: string;
  /** Shown as the last line, for users who call the bank's support. */
  readonly trackingId?: string;
}

/** An entry of the message tables: a dialog and its text for analytics. */
export interface MessageEntry extends DialogRecord {
  /** The bank's error code that the entry answers. */
  readonly code?: string;
  /** Error text of analytics events; never shown. */
  readonly analitycMsg?: string;
}

/** The dialog of one error code. */
export interface ErrorRecord extends MessageEntry {
  readonly code: string;
  readonly title: string;
  readonly message: string;
  readonly analitycMsg: string;
  /** Short text under a password field, shown instead of the dialog. */
  readonly msgPattern?: string;
}

export interface ToastRecord {
  readonly message: string;
  readonly type?: AlertType;
  /** Milliseconds on screen; 5000 when missing. */
  readonly duration?: number;
}

/** How the user closed a dialog. `backdrop` is a tap outside, possible only when the dialog has a field. */
export interface DialogAnswer {
  readonly role: 'primary' | 'secondary' | 'backdrop';
  /** True, or the typed `emailUser` of a dialog with a field. */
  readonly data?: true | { readonly emailUser: string };
}
