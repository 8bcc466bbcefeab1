export { BoostsScreen as default } from '@varantis/sportsbook-pages/boosts';
