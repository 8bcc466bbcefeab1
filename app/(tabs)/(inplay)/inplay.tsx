export { InPlayScreen as default } from '@varantis/sportsbook-pages/live';
