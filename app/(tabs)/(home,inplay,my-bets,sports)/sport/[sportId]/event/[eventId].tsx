export { EventDetailRoute as default } from '@varantis/sportsbook-pages/event';
