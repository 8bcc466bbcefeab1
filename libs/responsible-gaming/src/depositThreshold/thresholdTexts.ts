/**
 * Holds the amounts, view names and hotlines of the notice about deposit thresholds, as plain
 * data. Amounts and hotlines are keyed by lower-case jurisdiction code and are partial, so a
 * lookup may give undefined and the reader has to fall back to `default`. A hotline's `label` is
 * its written form and `href` the number dialled, with letters turned into telephone keys: GAMBLER
 * is 4262537. Change both together.
 */
const GAMBLER = { label: '1-800-GAMBLER', href: 'tel:18004262537' };
/**
 * Shared by three jurisdictions below, so a change here reaches all of them.
 */
const NATIONAL = { label: '1-800-522-4700', href: 'tel:18005224700' };

export const DepositThresholdNotificationConfigs = {
  /** Whole dollars. */
  thresholdAmounts: { default: 2500, wv: 5000 } as Partial<Record<string, number>> & { default: number },
  views: {
    notification: 'notification',
    liveChat: 'liveChat',
    gamingLimitsForm: 'gamingLimitsForm',
    none: 'none',
  },
  /** Every other jurisdiction has the default. */
  gamblingHotlines: {
    default: GAMBLER,
    in: { label: '1-800-9-WITH-IT', href: 'tel:18009948448' },
    ia: { label: '1-800-BETSOFF', href: 'tel:18002387633' },
    tn: { label: '1-800-889-9789', href: 'tel:18008899789' },
    ny: { label: '1-877-8-HOPENY', href: 'tel:18778467369' },
    // The word has a letter more than the number has digits.
    az: { label: '1-800-NEXT-STEP', href: 'tel:18006398783' },
    nv: NATIONAL,
    ms: NATIONAL,
    dc: NATIONAL,
    on: { label: '1-866-531-2600', href: 'tel:18665312600' },
    ab: { label: '1-877-303-2642', href: 'tel:18773032642' },
    ma: { label: '1-800-327-5050', href: 'tel:18003275050' },
    pr: { label: '1-800-981-0023', href: 'tel:18009810023' },
    nc: { label: '1-877-718-5543', href: 'tel:18777185543' },
    'wa-ov': { label: '1-800-547-6133', href: 'tel:18005476133' },
  } as Partial<Record<string, typeof GAMBLER>> & { default: typeof GAMBLER },
} as const;

/**
 * Derived from the keys of `views`, so a view added there belongs to the type at once.
 */
export type DepositThresholdViewName = keyof typeof DepositThresholdNotificationConfigs.views;
