export { MergeResultToast } from './MergeResultToast';
export { SelfServiceMergePrompt } from './SelfServiceMergePrompt';
export { shouldPromptSelfServiceMerge } from './shouldPromptSelfServiceMerge';
