export { BetsScreen as default } from '@varantis/sportsbook-pages/bets';
