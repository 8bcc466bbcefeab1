export { AllSportsCollectionRoute as default } from '@varantis/sportsbook-pages/sport';
