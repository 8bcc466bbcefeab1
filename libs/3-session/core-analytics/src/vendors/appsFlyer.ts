import { recorder } from '@varantis/platform';

export interface AppsFlyer {
  onDeepLink(listener: (result: unknown) => void): void;
  onConversion(listeners: { data: (data: unknown) => void; failure: (reason: unknown) => void }): void;
  /** Called when the SDK may be started. */
  onSessionReady(listener: () => void): void;
  setDebug(isOn: boolean): void;
  setAdditionalData(data: Record<string, string>): void;
  init(keys: { devKey: string; appId: string }): Promise<void>;
  start(): Promise<void>;
  logEvent(name: string, values: Record<string, unknown>): Promise<void>;
  setCustomerUserId(id: string): void;
  getUID(): Promise<string>;
  setAppInviteOneLink(options: { oneLinkId: string }): void;
  generateInviteLink(parameters: Record<string, unknown>): Promise<string>;
}

const tell = (name: string, data?: unknown): void => recorder.record('appsflyer', name, data);
const away = async (what: string): Promise<never> => {
  throw new Error(`No ${what} in this build`);
};

let sessionReady: () => void = () => {};

/** This build has no SDK of the service: calls are recorded, and there are neither ids nor links. */
export const appsFlyer: AppsFlyer = {
  onDeepLink: () => {},
  onConversion: () => {},
  onSessionReady: (listener) => {
    sessionReady = listener;
  },
  setDebug: () => {},
  setAdditionalData: (data) => tell('setAdditionalData', data),
  // The key stays out of the record: it is a secret.
  init: async ({ appId }) => {
    tell('init', { appId });
    sessionReady();
  },
  start: async () => tell('start'),
  logEvent: async (name, values) => tell(name, values),
  setCustomerUserId: (id) => tell('setCustomerUserId', { id }),
  getUID: () => away('install id'),
  setAppInviteOneLink: (options) => tell('setAppInviteOneLink', options),
  generateInviteLink: () => away('invite link'),
};
