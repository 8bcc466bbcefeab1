export { EventDetailRoute } from './EventDetailScreen';
