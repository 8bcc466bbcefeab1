export { DeviceSpeechService } from './DeviceSpeechService';
export { useDictation } from './useDictation';
export type { DictationState, SpeechDevice, SpeechPermission, SpeechService } from './types';
