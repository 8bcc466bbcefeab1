import { DEFAULT_OUTAGE_MESSAGES, type OutageConfig, type OutageKind } from './outageConfig';

export const outageTitles: Readonly<Record<OutageKind, string>> = {
  OUTAGE: 'Service outage',
  UPGRADE: 'System upgrade',
  MAINTENANCE: 'Scheduled maintenance',
};

/** Nobody looks at a page without a word of explanation, or at a sentence with a hole in it. */
export function completeOutageConfig(config: OutageConfig, kind: OutageKind, helpAddress: string): OutageConfig {
  const saysSomething = config.message || config.customHeaderMessage || config.customBodyMessage;
  return {
    ...config,
    message: saysSomething ? config.message : DEFAULT_OUTAGE_MESSAGES[kind],
    supportLink: config.supportLink || helpAddress,
  };
}
