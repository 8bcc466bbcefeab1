import type { PromoCategory } from './vocabulary';

/** Amounts of money are dollars with a fraction here, as the bonus engine sends them. */
type Maybe<T> = T | null | undefined;

export interface RecommendedGame {
  gameId: string;
  name: string;
  supplierGameId: string;
  tile?: string | null;
}

export interface LossbackTerms {
  /** The first tier's threshold is what qualifies the player. */
  tiers?: { threshold: number }[] | null;
  trackingStartDate?: string | null;
  trackingEndDate?: string | null;
  grantDate?: string | null;
  grantOnNextDay?: boolean | null;
  /** Null until the bonus back has been awarded. */
  rewardAmount?: number | null;
}

/** A promotion of the casino, whether it has a bonus behind it or is a banner of the editors. */
export interface Promo {
  /** Names the offer everywhere: in lists, topics and claims. */
  bonusConfigurationId: string;
  /** The player's own instance: whoever has one has opted in. */
  bonusInstanceId: string | null;
  title: string;
  shortTitle: string;
  description: string;
  bannerImage: string;
  slug: string;
  /** Higher stands first. */
  priority: number;
  bonusType: string;
  status: string | null;
  isStatic: boolean;
  category: PromoCategory;
  cta: { title: string; link: string } | null;
  playCTA: { gameId: string } | null;
  uid: string;
  postWageringType: string | null;
  postWageringRequirement: number | null;
  postWageringProgress: number | null;
  wageringRequirement?: Maybe<number>;
  wageringProgress?: Maybe<number>;
  wageringMultiplier?: Maybe<number>;
  bannerHeader?: Maybe<string>;
  bannerTitle?: Maybe<string>;
  bannerBackground?: Maybe<string>;
  bannerTopImage?: Maybe<string>;
  ignoreWageringCoefficient?: Maybe<boolean>;
  lossback: LossbackTerms | null;
  recommendedGames: RecommendedGame[] | null;
  recommendedGamesTitle: string | null;
  expirationDate: string | null;
}

interface PromoStep {
  id: string;
  progress: 'completed' | 'pending';
  value: { text: string };
}

export interface PromoDetail extends Promo {
  termsAndConditions?: Maybe<string>;
  stepsToComplete: PromoStep[] | null;
  /** The player's own money that is bound to the bonus. Here and below null can't be read, and undefined is none. */
  committedFunds?: Maybe<number>;
  bonusFunds?: Maybe<number>;
  bonusWins?: Maybe<number>;
}

export interface PromoHistoryItem {
  bonusInstanceId: string;
  status?: Maybe<string>;
  cancelledBy?: Maybe<string>;
  lossbackRewardAmount: number | null;
  displayTitle?: Maybe<string>;
  bannerHeader?: Maybe<string>;
  bannerTitle?: Maybe<string>;
  bannerBackground?: Maybe<string>;
  bannerImage?: Maybe<string>;
  bannerTopImage?: Maybe<string>;
}

/** What the front of a promotion's tile shows. */
export interface PromoCardData {
  bannerHeader: string;
  bannerTitle: string;
  bannerBackground?: string;
  bannerTopImage?: string;
}

type ConflictCode = 'DEPOSIT_BONUS_LIMIT_REACHED' | 'LOSSBACK_NOT_ALLOWED_GAME_OVERLAP';

/** A claim that clashes with a bonus which the player already holds. */
export interface BonusConflictDetails {
  errorCode: ConflictCode;
  errorMessage: string;
  oldBonus: {
    bonusInstanceId: string;
    bannerImage: string;
    committedFunds: number;
    bonusFunds: number;
    bonusWins: number;
    committedFundsBalance: number;
    bonusFundsBalance: number;
    cardData?: PromoCardData;
  };
  newBonus: {
    bonusConfigurationId: string;
    bannerImage: string;
    cardData?: PromoCardData;
  };
}
