export { batterCountText, buildOutsText } from './detailRows';
export { EventDetails, useEventDetails } from './EventDetails';
export { prepareEventDetails } from './prepareEventDetails';
export type { EventDetailsData, EventDetailsProps, EventSide, GoalScorers, OnBase } from './types';
