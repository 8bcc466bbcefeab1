export { EventDetailBoxScore } from './EventDetailBoxScore';
