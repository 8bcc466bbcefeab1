export { SearchRoute as default } from '@varantis/sportsbook-pages/search';
