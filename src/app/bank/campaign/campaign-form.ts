import { needed, type Outline } from '@bank/outline';
import type { SelectOption } from '@shared/tables/select-option';

/** Text of a consent. Only the first one of a list is shown. */
export interface CampaignTerms {
  readonly title?: string;
  /** Markup from outside. Clean it before showing it. */
  readonly child?: string;
}

/** One field of a campaign's form. `type` decides the control and which optional members it uses. */
export interface CampaignField {
  /** Name of the answer in the request. */
  readonly key: string;
  readonly type: string;
  readonly label?: string;
  readonly required?: boolean;
  readonly placeHolder?: string;
  /** Highest number of characters. */
  readonly length?: number;
  readonly maxDate?: string;
  readonly options?: readonly SelectOption[];
  readonly linkLabel?: string;
  readonly data?: readonly CampaignTerms[];
}

/** A campaign's form. */
export interface CampaignForm {
  readonly idForm: string;
  readonly title?: string;
  readonly subTitle?: string;
  readonly btnText?: string;
  readonly inputList: readonly CampaignField[];
}

/** A field without its name or kind can't be answered. */
export const CAMPAIGN_FORM: Outline<CampaignForm> = {
  idForm: needed(),
  inputList: [{ key: needed(), type: needed() }],
};

/** The product that a campaign shows before its form. */
export interface CampaignProduct {
  /** The form that it belongs to. */
  readonly id: string;
  readonly img?: string;
  readonly description?: string;
  readonly detail?: readonly { readonly img?: string; readonly label?: string; readonly description?: string }[];
  readonly btnText?: string;
}
