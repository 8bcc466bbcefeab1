export { RacebookGeoComplianceScreen as default } from '@varantis/core-geolocation/racebook';
