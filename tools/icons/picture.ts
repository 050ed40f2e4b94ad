type Weight = 'regular' | 'bold' | 'fill' | 'duotone';

/** One entry of the table of pictures. Colours are names of tokens.css. */
export type Picture =
  /** An icon alone; without a colour it takes that of the text around it. */
  | { readonly kind: 'icon'; readonly icon: string; readonly weight: Weight; readonly colour?: string }
  /** A phone that shows an icon, between two smaller ones. */
  | { readonly kind: 'phone'; readonly icons: readonly [left: string, screen: string, right: string] }
  /** An icon on a rounded square or a circle; without an icon, soles and dollars exchanged. */
  | {
      readonly kind: 'tile' | 'circle';
      readonly icon?: string;
      readonly colour: string;
      readonly ground: string;
      readonly width: number;
      readonly height: number;
    }
  /** A large white icon with two small ones beside it, for a green ground. */
  | { readonly kind: 'scene'; readonly icon: string; readonly beside: readonly [string, string] }
  /** Paper falling behind good news. */
  | { readonly kind: 'confetti' }
  | { readonly kind: 'flag'; readonly country: 'peru' | 'usa' }
  | { readonly kind: 'logo'; readonly words: boolean }
  | { readonly kind: 'plate'; readonly name: string };
