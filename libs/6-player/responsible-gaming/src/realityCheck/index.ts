export { RealityCheckIntervalSchema } from './realityCheckApi';
export { RealityCheckNotification } from './RealityCheckNotification';
export { RealityCheckView } from './RealityCheckView';
