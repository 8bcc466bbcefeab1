import { requireOptionalNativeModule } from 'expo';
import type { SpeechDevice } from './types';

/** Nothing in a build without the native speech module: there the microphone control stays hidden. */
export const getSpeechDevice = (): SpeechDevice | null =>
  requireOptionalNativeModule<SpeechDevice>('ExpoSpeechRecognition');
