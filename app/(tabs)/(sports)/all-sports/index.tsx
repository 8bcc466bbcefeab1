export { AllSportsScreen as default } from '@varantis/sportsbook-pages/allSports';
