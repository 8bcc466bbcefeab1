export { SelfExclusionView } from './SelfExclusionView';
