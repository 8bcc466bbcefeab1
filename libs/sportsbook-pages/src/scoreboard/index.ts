export { EventDetailBoxScore } from './EventDetailBoxScore';
export { SportRadarWidget } from './SportRadarWidget';
