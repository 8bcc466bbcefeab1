export { TeamColorContainerEvent } from './TeamColorContainerEvent';
