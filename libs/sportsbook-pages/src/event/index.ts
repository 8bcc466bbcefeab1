export { EventDetailRoute, EventDetailScreen } from './EventDetailScreen';
export { EventCompetitionSwitcher } from './switcher/EventCompetitionSwitcher';
