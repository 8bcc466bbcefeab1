import { expect } from '@playwright/test';
import type { Sandbox } from '../../sandbox/server';
import { steer } from './steer';

export interface PushSession {
  id: number;
  path: string;
  principal?: string;
  selections: string[];
  /** How often each topic was asked for: more than once is a fault of the app. */
  asked: Record<string, number>;
}

/** The push service of a test's sandbox. */
export function pushOf(sandbox: Sandbox) {
  const sessions = async () => (await (await fetch(`${sandbox.origin}/sandbox/push/sessions`)).json()) as PushSession[];
  return {
    sessions,
    /** The session under a path, as soon as it follows so many topics. */
    session: async (path: string, topics: number, after?: PushSession) => {
      let found: PushSession | undefined;
      const isWanted = (session: PushSession) =>
        session.path === path && session.id !== after?.id && session.selections.length === topics;
      await expect
        .poll(
          async () => (found = (await sessions()).find(isWanted)),
          `a push session under ${path} with ${topics} topics`,
        )
        .toBeDefined();
      return found!;
    },
    /** A session that stays open and answers no more, like a dead line. */
    silence: ({ id }: PushSession) => steer(sandbox, 'PUT', 'push/pings', { answered: false, session: id }),
    /** Cuts the line without a word. */
    cut: ({ id }: PushSession) => steer(sandbox, 'DELETE', `push/sessions/${id}?drop=1`),
  };
}
