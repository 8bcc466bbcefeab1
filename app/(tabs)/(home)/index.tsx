export { HomeRoute as default } from '@varantis/sportsbook-pages/home';
