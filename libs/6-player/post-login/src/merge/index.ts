export { MergeResultToast } from './MergeResultToast';
export { SelfServiceMergePrompt } from './SelfServiceMergePrompt';
