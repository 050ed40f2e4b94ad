/** Kind of a dialog or toast; it picks the picture. The value of `process` is Spanish on purpose. */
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
 * What a dialog shows; every field may be missing. `title` and `message` are simple markup that is cleaned
 * before it is shown: text typed by people goes in through `fillText`.
 */
export interface DialogRecord {
  readonly type?: AlertType;
  /** Picture of a `custom` dialog. */
  readonly customIcon?: string;
  /** Side of the picture in pixels; 48 when missing. */
  readonly iconSize?: number;
  readonly title?: string;
  readonly message?: string;
  /** Further style class: `alert-priority` stands above everything, `over-loader` above the loading overlay. */
  readonly css?: string;
  readonly buttonFirstLabel?: string;
  readonly buttonFirstIconPos?: string;
  /** Class that draws a picture before the first button's text. */
  readonly buttonFirstIconClass?: string;
  readonly buttonSecondShow?: boolean;
  readonly buttonSecondLabel?: string;
  /** Web address that the first button opens besides closing the dialog. */
  readonly valueUrlButton?: string;
  /** The dialog asks for an e-mail address and may be closed by a tap outside. */
  readonly containInput?: boolean;
  readonly valueInput?: string;
  /** Shown as the last line: people read it to the bank's support. */
  readonly trackingId?: string;
}

/** An entry of the message tables: a dialog and what analytics is told about it. */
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
  /** Short text that stands under a password field in place of the dialog. */
  readonly msgPattern?: string;
}

export interface ToastRecord {
  readonly message: string;
  readonly type?: AlertType;
  /** Milliseconds on screen; 5000 when missing. */
  readonly duration?: number;
}

/** How the user closed a dialog: `backdrop` is a tap outside, which only a dialog with a field allows. */
export interface DialogAnswer {
  readonly role: 'primary' | 'secondary' | 'backdrop';
  /** True, or the typed `emailUser` of a dialog with a field. */
  readonly data?: true | { readonly emailUser: string };
}
