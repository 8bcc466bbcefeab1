export { UpdatesManager } from './UpdatesManager';
export { useUpdateHold } from './useUpdateHold';
