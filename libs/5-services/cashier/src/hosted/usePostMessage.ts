/*
 * Filters the raw messages of the provider's page and hands the valid ones to the action handlers.
 * Data is brought to text, compared with the previous message, parsed, then checked against the
 * schema. The hook keeps one receiver per mounted component, so its memory of the last message
 * survives renders.
 */
import type { PageMessage } from '@varantis/platform';
import { useCallback, useEffect, useRef, useState } from 'react';
import { handleNuveiAction, type NuveiHandlers } from './handleNuveiAction';
import { logNuvei, warnNuvei } from './nuveiLog';
import { NuveiPostMessageEventSchema, type NuveiPostMessageEvent } from './pageMessages';

interface PostMessageOptions extends NuveiHandlers {
  /** Sees every valid message first. */
  onMessage?: (message: NuveiPostMessageEvent) => void;
}

/** The page may say the same twice in a row. */
const SAME_WITHIN_MS = 200;

/** Takes the messages of the provider's page; the page view has dropped those of other origins already. */
export function createMessageReceiver() {
  // With -Infinity as its time, the first message can never count as a repeat.
  let last = { text: '', at: -Infinity };
  return (data: unknown, options: PostMessageOptions): void => {
    if (typeof data !== 'string' && (typeof data !== 'object' || data === null)) return;
    const text = typeof data === 'string' ? data : JSON.stringify(data);
    const now = performance.now();
    // A dropped repeat does not move the time: of equal texts at 0, 150 and 250 ms, the second is
    // dropped and the third passes.
    if (text === last.text && now - last.at < SAME_WITHIN_MS) return;
    last = { text, at: now };
    if (!/^[[{]/.test(text)) {
      logNuvei('Skipping non-JSON string:');
      return;
    }
    try {
      const value: unknown = JSON.parse(text);
      // JSON without a text action is ignored without a word; only an action that fails the schema
      // earns a warning.
      if (typeof (value as { action?: unknown } | null)?.action !== 'string') return;
      const message = NuveiPostMessageEventSchema.safeParse(value);
      if (!message.success) {
        warnNuvei('Schema validation failed for action:', (value as { action: string }).action);
        return;
      }
      options.onMessage?.(message.data);
      handleNuveiAction(message.data, options);
    } catch (error) {
      logNuvei('Failed to parse message:', error);
    }
  };
}

export function usePostMessage(options: PostMessageOptions) {
  // Holds the newest options, so handleMessage keeps its identity across renders yet calls the
  // current handlers.
  const latest = useRef(options);
  useEffect(() => {
    latest.current = options;
  });
  const [receive] = useState(createMessageReceiver);
  const handleMessage = useCallback(({ data }: PageMessage) => receive(data, latest.current), [receive]);
  return { handleMessage };
}
