import { deeplinkingConfig, getRuntimeEnv, getSettings } from '@varantis/core-buildtime-config';

/** By which the provider knows the app, for each theme mode. */
const aeropayConfig = {
  get consumerIds() {
    const { bankLinkConsumerId: light, bankLinkConsumerIdDark: dark } = getSettings();
    return { light, dark };
  },
};

export const getConsumerId = (mode: 'light' | 'dark'): string => aeropayConfig.consumerIds[mode];

const LIVE: readonly string[] = ['prod', 'internalprod', 'uat'];

export const getAerosyncEnvironment = (): 'sandbox' | 'production' =>
  LIVE.includes(getRuntimeEnv()) ? 'production' : 'sandbox';

/** Where the player's bank sends them back to. */
export const getReturnLink = (): string => `${deeplinkingConfig.customSchemes[0] ?? 'varantissportsbook'}://`;
