import { FOOTER_HELPLINES, helpline } from '@varantis/ui/Disclaimer';

export const DepositThresholdNotificationConfigs = {
  /** Whole dollars. */
  thresholdAmounts: { default: 2500, wv: 5000 } as Partial<Record<string, number>> & { default: number },
  views: {
    notification: 'notification',
    liveChat: 'liveChat',
    gamingLimitsForm: 'gamingLimitsForm',
    none: 'none',
  },
  /** This notice names everybody's line in Louisiana, and writes New York's with its country code. */
  gamblingHotlines: { ...FOOTER_HELPLINES, la: FOOTER_HELPLINES.default, ny: helpline('1-877-8-HOPENY') },
} as const;

export type DepositThresholdViewName = keyof typeof DepositThresholdNotificationConfigs.views;
