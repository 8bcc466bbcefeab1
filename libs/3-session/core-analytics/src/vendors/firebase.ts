import { recorder } from '@varantis/platform';

export interface FirebaseAnalytics {
  logEvent(name: string, parameters?: Record<string, unknown>): Promise<void>;
  setUserId(id?: string | null): Promise<void>;
  setUserProperties(properties: Record<string, unknown>): Promise<void>;
  setUserProperty(name: string, value: unknown): Promise<void>;
  getAppInstanceId(): Promise<string | null>;
}

interface Firebase {
  /** Analytics of the default app; throws where there is none. */
  getAnalytics(): FirebaseAnalytics;
  getInstallationId(): Promise<string>;
}

const tell = async (name: string, data?: unknown): Promise<void> => recorder.record('firebase', name, data);

const analytics: FirebaseAnalytics = {
  logEvent: tell,
  setUserId: (id) => tell('setUserId', { id }),
  setUserProperties: (properties) => tell('setUserProperties', properties),
  setUserProperty: (name, value) => tell('setUserProperty', { name, value }),
  getAppInstanceId: async () => null,
};

/** This build has no SDK of the service: calls are recorded, and there are no ids to hand out. */
export const firebase: Firebase = {
  getAnalytics: () => analytics,
  getInstallationId: async () => {
    throw new Error('No installation service in this build');
  },
};
