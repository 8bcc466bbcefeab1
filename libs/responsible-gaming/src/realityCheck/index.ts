export { RealityCheckIntervalSchema } from './realityCheckApi';
export { RealityCheckNotification } from './RealityCheckNotification';
export { formatSessionDuration } from './realityCheckRules';
export { RealityCheckView } from './RealityCheckView';
