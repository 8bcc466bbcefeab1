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

const KEYPAD = 'abc2def3ghi4jkl5mno6pqrs7tuv8wxyz9';

/** Hotlines are often written in letters, which not every dialler takes: "1-800-GAMBLER" is 18004262537. */
export const toPhoneAddress = (hotline: string): string =>
  `tel:${hotline
    .toLowerCase()
    .replace(/[^a-z0-9+]/g, '')
    .replace(/[a-z]/g, (letter) => /\d/.exec(KEYPAD.slice(KEYPAD.indexOf(letter)))?.[0] ?? '')}`;
