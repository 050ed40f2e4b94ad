type Weight = 'regular' | 'bold' | 'fill' | 'duotone';

/** An entry of the table of pictures. Colours are names from tokens.css. */
export type Picture =
  /** Only an icon. Without a colour it has the colour of the text around it. */
  | { readonly kind: 'icon'; readonly icon: string; readonly weight: Weight; readonly colour?: string }
  /** A phone with an icon, between two smaller icons. */
  | { readonly kind: 'phone'; readonly icons: readonly [left: string, screen: string, right: string] }
  /** An icon on a rounded square or a circle. Without an icon, it shows soles and dollars. */
  | {
      readonly kind: 'tile' | 'circle';
      readonly icon?: string;
      readonly colour: string;
      readonly ground: string;
      readonly width: number;
      readonly height: number;
    }
  /** A large white icon with two small ones, for a green background. */
  | { readonly kind: 'scene'; readonly icon: string; readonly beside: readonly [string, string] }
  /** Confetti. */
  | { readonly kind: 'confetti' }
  | { readonly kind: 'flag'; readonly country: 'peru' | 'usa' }
  | { readonly kind: 'logo'; readonly words: boolean }
  | { readonly kind: 'plate'; readonly name: string };
