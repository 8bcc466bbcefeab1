export { SportRoute as default } from '@varantis/sportsbook-pages/sport';
