export { DetailsScreen as default } from '@varantis/casino-leaderboards/board';
