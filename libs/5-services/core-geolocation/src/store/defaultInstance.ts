import { createGeoCompliance } from './createGeoCompliance';

/** The sportsbook's check, which opens bets, payments and games. */
export const {
  service: GeoCompliance,
  store: geoComplianceStore,

  useGeoCompliance,
} = createGeoCompliance();
