export type { EventDetailsData, EventDetailsProps, EventSide, GoalScorers, OnBase } from './types';
