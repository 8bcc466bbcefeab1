export { GeoComplianceErrorScreen as default } from '@varantis/core-geolocation/screens';
