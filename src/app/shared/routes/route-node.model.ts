/** What the header, the tab bar and pages that reload know of the current screen. */
export interface RouteData {
  /** Marks the active tab, and names the pages that reload. Several screens may share a code. */
  readonly code: string;
  /** When empty, the header shows the logo. */
  readonly title: string;
  readonly titlePosition?: 'left' | 'center';
  /** Handed on with the rest. Nothing in the app acts on it. */
  readonly notifyShow?: boolean;
  /** Have the pages with this `code` reload each time that the screen opens. */
  readonly ngInit?: boolean;
  readonly showActionLeft?: boolean;
  /** Where the header's back button leads. */
  readonly fullPath?: string;
}

/** A route, and the routes below it under their names. */
export interface RouteNode {
  /** Address within the parent route, for the route table. */
  readonly path: string;
  /** Target for navigation, without a leading "/". */
  readonly fullPath?: string;
  readonly data?: RouteData;
  readonly [child: string]: RouteNode | RouteData | string | undefined;
}

/** One area: its first part of the address and its routes. Some areas name a route `data`, so an area itself has none. */
export interface RouteGroup {
  readonly path: string;
  readonly fullPath?: string;
  readonly [node: string]: RouteNode | string | undefined;
}
