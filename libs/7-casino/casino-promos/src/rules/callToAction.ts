/*
 * Picks the button a promotion offers, once for lists and once for its own page. In both, the cta
 * of a static banner wins over everything else. After that the list looks at sports betting and
 * the opt-in, while the page goes by status and progress.
 */
import { PostWageringType, type Promo } from '../records';

interface CtaDisplay {
  /** Empty: no button. */
  ctaText: string;
  disabled: boolean;
}

/** Its bets are placed on sports, so its button leads there. */
export const isPwtSportsbookPromo = ({ status, postWageringType }: Promo): boolean =>
  (status === 'WAITING_STAKE' || status === 'WAITING_TRACKING') && postWageringType === PostWageringType.SPORTSBOOK;

const enabled = (ctaText: string): CtaDisplay => ({ ctaText, disabled: false });

export function getListCtaDisplay(promo: Promo): CtaDisplay {
  if (promo.isStatic && promo.cta) return enabled(promo.cta.title);
  if (isPwtSportsbookPromo(promo)) return enabled('Bet Now');
  return enabled(promo.bonusInstanceId ? 'Play' : '');
}

export function getDetailCtaDisplay(promo: Promo): CtaDisplay {
  if (promo.isStatic && promo.cta) return enabled(promo.cta.title);
  // Missing numbers count as 0, so a promotion without a requirement is met from the start: 0 >=
  // 0.
  const isMet = (promo.postWageringProgress ?? 0) >= (promo.postWageringRequirement ?? 0);
  switch (promo.status) {
    case 'WAITING_DEPOSIT':
      return enabled('Deposit');
    case 'ACTIVATED':
    case 'CLAIMED':
    case 'WAITING_FREESPINS':
      return enabled('Play');
    case 'WAITING_TRACKING':
      return enabled(isPwtSportsbookPromo(promo) && !isMet ? 'Bet Now' : 'Play');
    case 'WAITING_STAKE':
      if (!isPwtSportsbookPromo(promo)) return enabled('Play');
      return isMet ? { ctaText: 'Bet Placed', disabled: true } : enabled('Bet Now');
    default:
      return enabled('');
  }
}
