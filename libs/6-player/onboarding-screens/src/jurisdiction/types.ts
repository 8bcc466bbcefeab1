/** In decimal degrees. */
export interface Position {
  latitude: number;
  longitude: number;
}
