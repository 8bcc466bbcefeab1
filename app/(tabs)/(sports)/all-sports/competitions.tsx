export { AllSportsCompetitionsRoute as default } from '@varantis/sportsbook-pages/allSports';
