import { requireOptionalNativeModule } from 'expo';
import type { SpeechDevice } from './types';

/** Spelled out, since the package's own types differ between the phone and the web. */
interface SpeechPackage {
  ExpoSpeechRecognitionModule: SpeechDevice & { isRecognitionAvailable(): boolean };
}

/** Null on a phone without a recognition service: there the microphone control stays hidden. */
export function getSpeechDevice(): SpeechDevice | null {
  // The package throws while it loads if its native module is not linked.
  if (!requireOptionalNativeModule('ExpoSpeechRecognition')) return null;
  const { ExpoSpeechRecognitionModule: recognizer } = require('expo-speech-recognition') as SpeechPackage;
  return recognizer.isRecognitionAvailable() ? recognizer : null;
}
