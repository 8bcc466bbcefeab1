export { CompetitionScreen as default } from '@varantis/casino-leaderboards/board';
