/*
 * Turns a promotion of the list into the props of PromoCardRenderer. The badge and the button
 * depend on whether the player holds a bonus instance and on the opt-in status in the list store.
 * Presses go out through pressesOf, so nothing here changes the promotion itself.
 */
import { mapOptInStatus } from '@varantis/casino-ui/loadingButton';
import type { BadgeProps } from '@varantis/ui/Badge';

import { getListStore, type OptInStatus } from '../list/store';
import { BonusType, type Promo } from '../records';
import { getListCtaDisplay } from '../rules';
import { type CardAction, PromoCardRenderer } from './PromoCardRenderer';
import { pressesOf } from './presses';

export const optInText = ({ bonusType }: Promo): string =>
  bonusType === BonusType.DEPOSIT ? 'Opt In and Deposit' : 'Opt In';

export const isInProgress = ({ bonusType, status }: Promo): boolean =>
  bonusType === 'NO_REWARD' && (status === 'CLAIMED' || status === 'WAITING_DEPOSIT');

/**
 * A caller that knows better can pass `isJoined`; by default holding a bonus instance decides.
 */
export function badgeOf(promo: Promo, isJoined = Boolean(promo.bonusInstanceId)): BadgeProps | null {
  if (!isJoined) return null;
  return { text: isInProgress(promo) ? 'IN PROGRESS' : 'OPTED IN', status: 'positive', size: 'sm', shape: 'square' };
}

/**
 * A static promotion has nothing to claim, so it goes straight to its own call to action.
 */
function actionOf(promo: Promo, optInStatus: OptInStatus | null): CardAction | null {
  const { cta, optIn } = pressesOf(promo);
  // An opted-in card keeps the button until it has shown how the claim went.
  if (!promo.isStatic && (!promo.bonusInstanceId || optInStatus)) {
    const text = optInText(promo);
    return {
      kind: 'loading',
      text,
      status: mapOptInStatus(optInStatus),
      onPress: optIn,
      // Clearing the status matters after a successful claim: with an instance held and no status
      // left, the next render swaps the opt-in button for the call to action.
      onReset: () => getListStore().setOptInStatus(promo.bonusConfigurationId, null),
      testID: 'casino-promos-list-opt-in',
      accessibilityLabel: `${text}: ${promo.title}`,
    };
  }
  // Without a text there is no button.
  const { ctaText, disabled } = getListCtaDisplay(promo);
  return ctaText ? { kind: 'cta', text: ctaText, disabled, onPress: cta } : null;
}

/** One promotion of the list, in the classic design. */
export function PromoCardComponent({ promo }: { promo: Promo }) {
  const optInStatus = getListStore().useOptInStatus(promo.bonusConfigurationId);
  const { moreInfo } = pressesOf(promo);
  return (
    <PromoCardRenderer
      // Editors may have drawn a banner for the tiles alone.
      imageSource={promo.bannerImage || (promo.bannerBackground ?? '')}
      title={promo.title}
      badge={badgeOf(promo)}
      onCardPress={moreInfo}
      moreInfo={{ onPress: moreInfo }}
      action={actionOf(promo, optInStatus)}
    />
  );
}
