export { UpdateReadinessStatus } from './UpdateReadinessStatus';
export { UpdatesManager } from './UpdatesManager';
export { useUpdateHold } from './useUpdateHold';
