export interface RouteMapping {
  /** Asked with the path in lower case, without its region and without slashes at the ends. */
  match: (path: string) => boolean;
  /** A registered target or any route, without a leading slash. */
  target: string;
  /** A query that wins over the link's own. */
  params?: string | ((path: string) => string | null | undefined);
}

export interface RouteMappingResult {
  originalPath: string;
  /** Null when no mapping matched. */
  target: string | null;
  wasMapped: boolean;
  queryParams: string | null;
  mappingParams: string | null;
  normalizedPath: string;
  /** The state that the address names. */
  regionCode: string | null;
}
