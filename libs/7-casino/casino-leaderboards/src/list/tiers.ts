import { getLockedMessage as getCardMessage } from '@varantis/casino-ui/leaderboards';

export {
  EVENT_TYPE_LABEL,
  getTierLabel,
  getTierProgressPercent,
  shouldShowTierProgress,
  TIER,
} from '@varantis/casino-ui/leaderboards';

/** As the dialog about a tier has it. */
export const getLockedMessage = (code?: string | null, creditsNeeded?: number | null): string =>
  getCardMessage(code, creditsNeeded).replace(' — ', ' - ');
