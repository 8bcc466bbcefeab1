export { GeoComplianceErrorScreen } from './GeoComplianceErrorScreen';
export { GeoComplianceScreen } from './GeoComplianceScreen';
