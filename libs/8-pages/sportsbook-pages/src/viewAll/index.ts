export { EventDisplayGroupViewAllButton } from './EventDisplayGroupViewAllButton';
