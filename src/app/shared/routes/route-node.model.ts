/** What the header, the tab bar and reloading pages read of the screen that is shown. */
export interface RouteData {
  /** Marks the active tab, and tells pages on the reload stream that they are meant. Screens may share one. */
  readonly code: string;
  /** Empty shows the logo. */
  readonly title: string;
  readonly titlePosition?: 'left' | 'center';
  /** Publish `code` on the reload stream at each entry. */
  readonly ngInit?: boolean;
  readonly showActionLeft?: boolean;
  /** Where the header's back button leads. */
  readonly fullPath?: string;
}

/** A route and, under their own names, the routes below it. */
export interface RouteNode {
  /** Segment for the route table, relative to the parent. */
  readonly path: string;
  /** Target for navigation, without a leading "/". */
  readonly fullPath?: string;
  readonly data?: RouteData;
  readonly [child: string]: RouteNode | RouteData | string | undefined;
}

/** One area: its top-level segment and its routes. Some areas name a route `data`, so a group has no data of its own. */
export interface RouteGroup {
  readonly path: string;
  readonly fullPath?: string;
  readonly [node: string]: RouteNode | string | undefined;
}
