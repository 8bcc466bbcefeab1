export { RacebookGeoComplianceErrorScreen, RacebookGeoComplianceScreen } from './racebookGeo';
export { RacebookScreen } from './RacebookScreen';
