export { MergeResultToast } from './MergeResultToast';
export { SelfServiceMergePrompt } from './SelfServiceMergePrompt';
export { shouldPromptSelfServiceMerge, type MergePromptInputs } from './shouldPromptSelfServiceMerge';
