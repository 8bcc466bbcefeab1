export { DetailsRoute as default } from '@varantis/casino-leaderboards/app';
