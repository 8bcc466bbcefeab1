/*
 * Lets callers use the session-replay interface without the service: the reporting methods pass
 * their values to the platform's recorder under 'fullstory', and the two queries resolve at once.
 */
import { recorder } from '@varantis/platform';

interface FullStory {
  onReady(): Promise<{ replayStartUrl?: string }>;
  identify(id: string): void;
  anonymize(): void;
  setUserVars(variables: Record<string, unknown>): void;
  event(name: string, properties: Record<string, unknown>): void;
  startPage(name: string, properties: Record<string, unknown>): void;
  getCurrentSessionURL(): Promise<string | null>;
}

const tell = (name: string, data?: unknown): void => recorder.record('fullstory', name, data);

/** This build has no SDK of the service: calls are recorded, and no session has an address. */
export const fullStory: FullStory = {
  onReady: async () => ({}),
  identify: (id) => tell('identify', { id }),
  anonymize: () => tell('anonymize'),
  setUserVars: (variables) => tell('setUserVars', variables),
  event: tell,
  // Recorded as 'page' with the page's name inside the data, whereas event uses the caller's own
  // name as the name of the record.
  startPage: (name, properties) => tell('page', { name, properties }),
  getCurrentSessionURL: async () => null,
};
