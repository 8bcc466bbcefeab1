export { TeamColorContainerEvent } from './TeamColorContainerEvent';
export type { TeamColorContainerEventProps } from './TeamColorContainerEvent';
