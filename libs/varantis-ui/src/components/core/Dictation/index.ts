export { DeviceSpeechService } from './DeviceSpeechService';
export { useDictation } from './useDictation';
