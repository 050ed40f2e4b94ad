import type { SelectOption } from '@shared/tables/select-option';

/** Text of a consent: only the first one of a list is shown. */
export interface CampaignTerms {
  readonly title?: string;
  /** Markup from outside: clean it before it is shown. */
  readonly child?: string;
}

/** One field of a campaign's form. `type` says which control it gets and which of the optional members it reads. */
export interface CampaignField {
  /** Name under which the answer is sent. */
  readonly key: string;
  readonly type: string;
  readonly label?: string;
  readonly required?: boolean;
  readonly placeHolder?: string;
  /** Most characters that the field takes. */
  readonly length?: number;
  readonly maxDate?: string;
  readonly options?: readonly SelectOption[];
  readonly linkLabel?: string;
  readonly data?: readonly CampaignTerms[];
}

/** A form that a campaign brings along. */
export interface CampaignForm {
  readonly idForm: string;
  readonly title: string;
  readonly subTitle?: string;
  readonly btnText?: string;
  readonly inputList: readonly CampaignField[];
}

/** The product that a campaign presents before its form. */
export interface CampaignProduct {
  /** The form that it belongs to. */
  readonly id: string;
  readonly img?: string;
  readonly description?: string;
  readonly detail?: readonly { readonly img?: string; readonly label?: string; readonly description?: string }[];
  readonly btnText?: string;
}
