export { EventDetailBoxScore, type EventDetailBoxScoreProps } from './EventDetailBoxScore';
export { SportRadarWidget, type SportRadarWidgetProps } from './SportRadarWidget';
