export { CompletedRoute as default } from '@varantis/casino-leaderboards/app';
