export interface TargetParam {
  /** The name that the route receives. */
  canonical: string;
  /** Other spellings; letter case never matters. */
  aliases: readonly string[];
  /** Repeated values are joined with "."; otherwise the first one wins. */
  appendWithDot?: boolean;
}

export interface DeeplinkTarget {
  target: string;
  params: readonly TargetParam[];
  /** Without it the route is "/", the target and the translated query. */
  resolve?: (target: string, params: URLSearchParams) => string;
}
