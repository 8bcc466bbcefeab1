export { batterCountText, buildOutsText } from './detailRows';
export { EventDetails } from './EventDetails';
export type { EventDetailsData, EventSide, GoalScorers, OnBase } from './types';
