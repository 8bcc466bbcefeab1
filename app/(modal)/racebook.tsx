export { RacebookScreen as default } from '@varantis/core-geolocation/racebook';
