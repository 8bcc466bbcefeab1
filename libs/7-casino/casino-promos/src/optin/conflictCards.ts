/*
 * Finds the list's promotions for the two bonuses of a conflict and merges their card data with
 * what the refusal brought along. The held bonus is matched by its instance, the wanted one by its
 * configuration.
 */
import type { BonusConflictDetails, Promo, PromoCardData } from '../records';

type OldBonus = BonusConflictDetails['oldBonus'];
type NewBonus = BonusConflictDetails['newBonus'];

export const findOldBonusPromo = (promos: readonly Promo[], { bonusInstanceId }: Pick<OldBonus, 'bonusInstanceId'>) =>
  promos.find((promo) => promo.bonusInstanceId === bonusInstanceId);

export const findNewBonusPromo = (
  promos: readonly Promo[],
  { bonusConfigurationId }: Pick<NewBonus, 'bonusConfigurationId'>,
) => promos.find((promo) => promo.bonusConfigurationId === bonusConfigurationId);

/** The tile that the player knows from the list; the refusal itself may say less of it. */
export function resolveConflictCardData(
  { bannerImage, cardData }: Pick<NewBonus, 'bannerImage' | 'cardData'>,
  promo: Promo | undefined,
): PromoCardData | undefined {
  if (!promo && !cardData) return undefined;
  // Each field falls back by itself, so a card may mix both sources. For the background, the
  // refusal's own one goes before the promotion's plain banner image.
  return {
    bannerHeader: promo?.bannerHeader ?? cardData?.bannerHeader ?? '',
    bannerTitle: promo?.bannerTitle ?? cardData?.bannerTitle ?? '',
    bannerBackground: promo?.bannerBackground ?? cardData?.bannerBackground ?? promo?.bannerImage ?? bannerImage,
    bannerTopImage: promo?.bannerTopImage ?? cardData?.bannerTopImage,
  };
}
