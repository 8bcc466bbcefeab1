export { CompetitionRoute as default } from '@varantis/casino-leaderboards/app';
