export { GeoComplianceScreen as default } from '@varantis/core-geolocation/screens';
