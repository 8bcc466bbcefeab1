import { useEffect, useRef, useState } from 'react';
import type { DictationState, SpeechService } from './types';

interface DictationOptions {
  onPermissionDenied?: () => void;
}

/** Lets a view listen: every transcript goes to the callback that `start` was last given. */
export function useDictation(service?: SpeechService | null, options: DictationOptions = {}) {
  const [state, setState] = useState<DictationState>('idle');
  const onTranscript = useRef<((transcript: string) => void) | undefined>(undefined);
  const latest = useRef(options);
  // Counts what ends all that was started before it: a stop, another service, a view that has gone.
  const ended = useRef(0);

  useEffect(() => {
    latest.current = options;
  });

  useEffect(
    () => () => {
      ended.current += 1;
      onTranscript.current = undefined;
      service?.stopListening();
      setState('idle');
    },
    [service],
  );

  const start = async (callback: (transcript: string) => void) => {
    if (!service) return;
    const mark = ended.current;
    const isWanted = () => ended.current === mark;
    const permission = await service.requestPermissions().catch(() => 'undetermined' as const);
    // The player may have closed the view while the system asked: the microphone would open for nobody.
    if (!isWanted()) return;
    if (permission !== 'granted') {
      setState(permission === 'denied' ? 'permission_denied' : 'idle');
      if (permission === 'denied') latest.current.onPermissionDenied?.();
      return;
    }
    onTranscript.current = callback;
    setState('listening');
    service.startListening(
      (transcript) => onTranscript.current?.(transcript),
      () => {
        if (!isWanted()) return;
        onTranscript.current = undefined;
        setState('idle');
      },
    );
  };

  const stop = () => {
    ended.current += 1;
    service?.stopListening();
    onTranscript.current = undefined;
    setState('idle');
  };

  return { state, isListening: state === 'listening', start, stop };
}
