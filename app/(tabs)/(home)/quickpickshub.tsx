export { QuickPicksHubScreen as default } from '@varantis/sportsbook-pages/quickPicksHub';
