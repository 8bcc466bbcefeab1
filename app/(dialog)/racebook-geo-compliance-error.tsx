export { RacebookGeoComplianceErrorScreen as default } from '@varantis/core-geolocation/racebook';
