/**
 * The contracts of dictation, from the view down to the microphone. A SpeechService asks for
 * permission and hands over plain transcripts; a SpeechDevice is the lower level, which reports
 * results, errors and the end as events to added listeners. SpeechEvents ties each event's name to
 * what its listeners receive.
 */
export type SpeechPermission = 'granted' | 'undetermined' | 'denied';
export type DictationState = 'idle' | 'listening' | 'permission_denied';

export interface SpeechService {
  requestPermissions(): Promise<SpeechPermission>;
  startListening(onResult: (transcript: string) => void, onEnd?: () => void): void;
  stopListening(): void;
  getStatus(): 'idle' | 'listening';
}

export interface SpeechEvents {
  result: { results: { transcript?: string }[] };
  end: unknown;
  error: { error?: string; message?: string };
}

export interface SpeechStartOptions {
  lang: string;
  interimResults: boolean;
  continuous: boolean;
  iosTaskHint: 'search';
}

/** What the device has to offer for speech to be recognised. */
export interface SpeechDevice {
  requestPermissionsAsync(): Promise<{ granted: boolean; canAskAgain: boolean }>;
  start(options: SpeechStartOptions): void;
  stop(): void;
  addListener<Name extends keyof SpeechEvents>(
    event: Name,
    listener: (event: SpeechEvents[Name]) => void,
  ): { remove(): void };
}
