/*
 * Drives the browser's speech recognition through the SpeechDevice contract. A device keeps one
 * set of listeners per event and the recognition that is current. Each start makes a new
 * recognition, whose results, errors and end reach the listeners only while it is still the
 * current one.
 */
import type { SpeechDevice, SpeechEvents, SpeechStartOptions } from './types';

interface Recognition {
  lang: string;
  interimResults: boolean;
  continuous: boolean;
  start(): void;
  abort(): void;
  onresult: ((event: { results: ArrayLike<ArrayLike<{ transcript: string }>> }) => void) | null;
  onerror: ((event: { error?: string; message?: string }) => void) | null;
  onend: (() => void) | null;
}

type Listeners = { [Name in keyof SpeechEvents]: Set<(event: SpeechEvents[Name]) => void> };

function createDevice(Recognizer: new () => Recognition): SpeechDevice {
  const listeners: Listeners = { result: new Set(), end: new Set(), error: new Set() };
  let current: Recognition | undefined;

  const emit = <Name extends keyof SpeechEvents>(name: Name, event: SpeechEvents[Name]) => {
    // The set is copied first, so a listener that removes itself or adds another while it is
    // called does not disturb the loop.
    for (const listener of [...listeners[name]]) listener(event);
  };

  const start = ({ lang, interimResults, continuous }: SpeechStartOptions) => {
    const recognition = new Recognizer();
    // Set before the recognition starts, since its events are dropped unless it is the current
    // one.
    current = recognition;
    Object.assign(recognition, { lang, interimResults, continuous });
    // A stopped recognition still reports its end: it must not end the one that came after it.
    const ifCurrent = (report: () => void) => recognition === current && report();
    recognition.onresult = ({ results }) => {
      // Browsers split one utterance into several results.
      const transcript = Array.from(results, (result) => result[0]?.transcript ?? '').join('');
      // The results "over " and "under" reach the listeners as the single transcript "over under".
      ifCurrent(() => emit('result', { results: [{ transcript }] }));
    };
    recognition.onerror = ({ error, message }) => ifCurrent(() => emit('error', { error, message }));
    recognition.onend = () => ifCurrent(() => emit('end', undefined));
    recognition.start();
  };

  return {
    start,
    stop: () => {
      const recognition = current;
      // Cleared before the abort, so that the end which the abort causes is no longer reported.
      current = undefined;
      recognition?.abort();
    },
    // The browser itself asks when listening starts; only a refusal is known before.
    requestPermissionsAsync: async () => {
      // A browser without this interface, or one that rejects the name, gives undefined, which
      // counts as not refused.
      const status = await navigator.permissions
        ?.query({ name: 'microphone' as PermissionName })
        .catch(() => undefined);
      return status?.state === 'denied' ? { granted: false, canAskAgain: false } : { granted: true, canAskAgain: true };
    },
    addListener: (name, listener) => {
      listeners[name].add(listener);
      return { remove: () => void listeners[name].delete(listener) };
    },
  };
}

export function getSpeechDevice(): SpeechDevice | null {
  const page = globalThis as {
    SpeechRecognition?: new () => Recognition;
    webkitSpeechRecognition?: new () => Recognition;
  };
  // Some browsers offer the constructor only under its prefixed name; with neither there is no
  // device.
  const Recognizer = page.SpeechRecognition ?? page.webkitSpeechRecognition;
  return Recognizer ? createDevice(Recognizer) : null;
}
