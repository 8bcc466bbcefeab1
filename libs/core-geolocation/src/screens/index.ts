export { GeoComplianceInfoBar } from '../infoBar/GeoComplianceInfoBar';
export { GeoComplianceErrorScreen } from './GeoComplianceErrorScreen';
export { GeoComplianceScreen } from './GeoComplianceScreen';
export { regionGeoComplianceHelpUrl, regionGeoSoftwareDownloadUrl } from './helpLinks';
export { extractTroubleshooterMessages } from './modalCopy';
