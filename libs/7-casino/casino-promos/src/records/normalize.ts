/*
 * Turns the loosely filled records that the schemas let through into the fixed shapes the app
 * works with. Static banners and detail pages go through normalizePromo first and lay their own
 * fields on top, so a default changed there reaches them too. A conflict body takes its own path
 * and becomes a pair of bonuses, each with optional card data.
 */
import type { BonusConflictDetails, Promo, PromoCardData, PromoDetail } from './promo';
import type { ConflictBody, RawPromo, RawPromoDetail, RawStaticPromo } from './schemas';
import { getPromoCategory } from './vocabulary';

/**
 * An empty bonusType falls through as well as a missing one: '' with type 'CASH' gives 'CASH'.
 */
export const bonusTypeOf = ({ bonusType, type }: Pick<RawPromo, 'bonusType' | 'type'>): string =>
  bonusType || type || '';

/**
 * An empty description gives way to the title, whereas an empty shortTitle stays empty. The
 * wagering and banner fields pass through without a default, so null and undefined stay distinct
 * there.
 */
export function normalizePromo(raw: RawPromo, isStatic: boolean): Promo {
  const bonusType = bonusTypeOf(raw);
  const postWageringType = raw.postWageringType ?? null;
  const title = raw.title ?? '';
  return {
    bonusConfigurationId: raw.bonusConfigurationId,
    bonusInstanceId: raw.bonusInstanceId ?? null,
    title,
    shortTitle: raw.shortTitle ?? '',
    description: raw.description || title,
    bannerImage: raw.bannerImage ?? '',
    slug: raw.slug ?? '',
    priority: raw.priority ?? 0,
    bonusType,
    status: raw.status ?? null,
    isStatic,
    category: getPromoCategory(bonusType, postWageringType),
    cta: raw.cta ?? null,
    playCTA: raw.playCTA ?? null,
    uid: raw.uid ?? raw.bonusConfigurationId,
    postWageringType,
    postWageringRequirement: raw.postWageringRequirement ?? null,
    postWageringProgress: raw.postWageringProgress ?? null,
    wageringRequirement: raw.wageringRequirement,
    wageringProgress: raw.wageringProgress,
    wageringMultiplier: raw.wageringMultiplier,
    bannerHeader: raw.bannerHeader,
    bannerTitle: raw.bannerTitle,
    bannerBackground: raw.bannerBackground,
    bannerTopImage: raw.bannerTopImage,
    ignoreWageringCoefficient: raw.ignoreWageringCoefficient,
    lossback: raw.lossback ?? null,
    recommendedGames: raw.recommendedGames ?? null,
    recommendedGamesTitle: raw.recommendedGamesTitle ?? null,
    expirationDate: raw.expirationDate ?? null,
  };
}

/**
 * The uid stands in for the configuration id too. Because of the cast, the compiler doesn't report
 * a field left out of the list. The background must follow the spread, which already holds that
 * key and would otherwise overwrite the fallback to bannerImage.
 */
export const normalizeStaticPromo = (raw: RawStaticPromo): Promo => ({
  ...normalizePromo(
    {
      bonusConfigurationId: raw.uid,
      uid: raw.uid,
      title: raw.title,
      shortTitle: raw.shortTitle,
      description: raw.description,
      bannerImage: raw.bannerImage,
      slug: raw.slug,
      priority: raw.priority,
      bonusType: bonusTypeOf(raw),
      cta: raw.cta,
      wageringMultiplier: 1,
      ignoreWageringCoefficient: false,
      bannerHeader: raw.bannerHeader,
      bannerTitle: raw.bannerTitle,
      bannerTopImage: raw.bannerTopImage,
    } as RawPromo,
    true,
  ),
  bannerBackground: raw.bannerBackground || raw.bannerImage || null,
});

/**
 * A step whose completed flag is unknown counts as pending. A missing list becomes null, an empty
 * one stays empty. The three funds take no default, since null and undefined mean different things
 * to their readers.
 */
export const normalizePromoDetail = (raw: RawPromoDetail, isStatic: boolean): PromoDetail => ({
  ...normalizePromo(raw, isStatic),
  termsAndConditions: raw.termsAndConditions,
  stepsToComplete:
    raw.stepsToComplete?.map(({ id, completed, text }) => ({
      id,
      progress: completed ? ('completed' as const) : ('pending' as const),
      value: { text },
    })) ?? null,
  committedFunds: raw.committedFunds,
  bonusFunds: raw.bonusFunds,
  bonusWins: raw.bonusWins,
});

/**
 * One of the two texts is enough for a card, and the other is then empty. An empty background
 * gives way to the image.
 */
function cardDataOf(bonus: ConflictBody['oldBonus' | 'newBonus']): PromoCardData | undefined {
  if (!bonus.bannerHeader && !bonus.bannerTitle) return undefined;
  return {
    bannerHeader: bonus.bannerHeader ?? '',
    bannerTitle: bonus.bannerTitle ?? '',
    bannerBackground: bonus.bannerBackground || bonus.bannerImage || undefined,
    bannerTopImage: bonus.bannerTopImage ?? undefined,
  };
}

/**
 * Each balance is handed on under two names with the same amount. The body has no field for wins,
 * so that amount is a fixed 0.
 */
export const toConflictDetails = ({
  errorCode,
  errorMessage,
  oldBonus,
  newBonus,
}: ConflictBody): BonusConflictDetails => ({
  errorCode,
  errorMessage,
  oldBonus: {
    bonusInstanceId: oldBonus.bonusInstanceId,
    bannerImage: oldBonus.bannerImage ?? '',
    committedFunds: oldBonus.committedFundsBalance,
    bonusFunds: oldBonus.bonusFundsBalance,
    bonusWins: 0,
    committedFundsBalance: oldBonus.committedFundsBalance,
    bonusFundsBalance: oldBonus.bonusFundsBalance,
    cardData: cardDataOf(oldBonus),
  },
  newBonus: {
    bonusConfigurationId: newBonus.bonusConfigurationId,
    bannerImage: newBonus.bannerImage ?? '',
    cardData: cardDataOf(newBonus),
  },
});
