/** An offer of the discover area. With `orden` "last" it is added at the end of a list, else at the start. */
export interface DiscoverOffer {
  readonly id: string;
  readonly orden?: string;
  readonly category?: string;
  readonly value?: string;
  readonly noveltyDto?: { readonly description?: string; readonly image?: string };
  readonly buttonDto?: { readonly description?: string };
  readonly url?: string;
  /** `url` is an outside web page, not a page of the app. */
  readonly isExternal?: boolean;
}

export interface DiscoverPromotion {
  readonly id: string;
  readonly orden?: string;
  readonly category?: string;
  readonly value?: string;
  readonly label?: string;
  readonly description?: string;
  readonly imgCard?: string;
  readonly url?: string;
  readonly isExternal?: boolean;
}

/** The events of campaigns, by name. The data comes from outside, so any member may be missing. */
export interface PageEvents {
  readonly AppRoute: { readonly path?: string };
  readonly numOffer: {
    readonly numOffers?: readonly DiscoverOffer[];
    readonly numPromotions?: readonly DiscoverPromotion[];
  };
  readonly activeDiscover: { readonly activeDiscover?: boolean };
  readonly dataForm: { readonly dataForm?: { readonly idForm?: string } };
  readonly activeLineTurn: { readonly activeLineTurn?: boolean };
  readonly productDetail: { readonly productDetail?: { readonly id?: string } };
  readonly activeMoneyExchange: { readonly activeMoneyExchange?: boolean };
  readonly activeTransfersWithCVD: { readonly activeTransfersWithCVD?: boolean };
}
