/*
 * Builds the two back sides of a flipping promotion tile: one for promotions that can be opted in
 * to, one for static banners. The first picks a tile by category and derives expiry, stage and
 * progress from the promotion. The second shows just the title and up to two buttons. Presses are
 * handed in by the parent.
 */
import {
  CardHeader,
  CasinoPromoBetTileBack,
  CasinoPromoDepositTileBack,
  CasinoPromoEarnTileBack,
  CasinoPromoFreeSpinTileBack,
  CasinoPromoLossbackTileBack,
  CasinoPromoStandardTileBack,
  CasinoPromoTileRevampedBack,
  CtaButtonGroup,
  formatWageringValue,
} from '@varantis/casino-ui/promoTile';
import { format } from 'date-fns/format';
import { isValid } from 'date-fns/isValid';
import { parseISO } from 'date-fns/parseISO';

import { type Promo, PromoCategory } from '../records';
import { getWageringProgressConfig } from '../rules';
import { optInText } from './PromoCardComponent';

/**
 * The tiles are interchangeable for the caller: whichever is picked gets the same props. A new
 * category needs an entry here, or there would be no component to render.
 */
const BACKS = {
  [PromoCategory.DEPOSIT_AND_GET]: CasinoPromoDepositTileBack,
  [PromoCategory.BET_AND_GET]: CasinoPromoBetTileBack,
  [PromoCategory.EARN_AND_GET]: CasinoPromoEarnTileBack,
  [PromoCategory.LOSSBACK]: CasinoPromoLossbackTileBack,
  [PromoCategory.FREESPIN]: CasinoPromoFreeSpinTileBack,
  [PromoCategory.STANDARD]: CasinoPromoStandardTileBack,
  [PromoCategory.BONUS_CASH]: CasinoPromoStandardTileBack,
} as const;

/**
 * A missing or unreadable date gives undefined instead of letting `format` throw on it. A valid
 * one becomes month and day, such as "Mar 5", in the device's time zone.
 */
function expiryOf({ expirationDate }: Promo): string | undefined {
  const date = parseISO(expirationDate ?? '');
  return isValid(date) ? format(date, 'MMM d') : undefined;
}

/**
 * Null means that the rules see no progress to show. Tier credits are written as plain numbers, so
 * 1200 of 5000 reads "1,200 of 5,000"; other types go through the monetary format.
 */
function progressOf(promo: Promo) {
  const config = getWageringProgressConfig(promo);
  if (!config) return null;
  const { progress, requirement, progressPercent, type } = config;
  const write = (amount: number) =>
    type === 'tierCredits' ? amount.toLocaleString('en-US') : formatWageringValue(1, 'monetary', undefined, amount);
  return { text: `${write(progress)} of ${write(requirement)}`, percent: progressPercent };
}

interface PromoFlipperBackProps {
  promo: Promo;
  onMoreInfo: () => void;
  onOptIn: () => void;
  onGamePress: (gameId: string) => void;
}

/** What the promotion asks for. Once the player has opted in, how far it is and the games that count. */
export function PromoFlipperBack({ promo, ...presses }: PromoFlipperBackProps) {
  const Back = BACKS[promo.category];
  // Only the first tier counts. Without one, the stage amount below falls back to the wagering
  // requirement of the promotion; a threshold of 0 is kept, since `??` skips only null and
  // undefined.
  const [tier] = promo.lossback?.tiers ?? [];
  return (
    <Back
      testId={`promo-flipper-back-${promo.bonusConfigurationId}`}
      bannerHeader={promo.bannerHeader ?? promo.title}
      bannerTitle={promo.bannerTitle || promo.title}
      optedIn={Boolean(promo.bonusInstanceId)}
      expiresAt={expiryOf(promo)}
      recommendedGames={promo.recommendedGames}
      recommendedGamesTitle={promo.recommendedGamesTitle}
      optInText={optInText(promo)}
      stageAmount={tier?.threshold ?? promo.postWageringRequirement}
      stageUnit={promo.postWageringType?.endsWith('TIER_CREDITS') ? 'tierCredits' : 'dollars'}
      wageringMultiplier={promo.wageringMultiplier}
      progress={progressOf(promo)}
      {...presses}
    />
  );
}

interface PromoFlipperStaticBackProps {
  promo: Promo;
  onMoreInfo: () => void;
  onCtaPress: () => void;
}

/**
 * There is no opt-in here, and the second button appears only if the promotion has a `cta`.
 */
export const PromoFlipperStaticBack = ({ promo, onMoreInfo, onCtaPress }: PromoFlipperStaticBackProps) => (
  <CasinoPromoTileRevampedBack testId={`promo-flipper-static-back-${promo.bonusConfigurationId}`}>
    <CardHeader bannerHeader={promo.title} />
    <CtaButtonGroup
      ctas={[
        {
          text: 'More Info',
          type: 'tertiary',
          accessibilityLabel: `More Info: ${promo.title}`,
          // The wrapper keeps the arguments of the button's press away from the handler, which
          // takes none.
          onPress: () => onMoreInfo(),
        },
        ...(promo.cta
          ? [
              {
                text: promo.cta.title,
                type: 'primary' as const,
                accessibilityLabel: `${promo.cta.title}: ${promo.title}`,
                onPress: () => onCtaPress(),
              },
            ]
          : []),
      ]}
    />
  </CasinoPromoTileRevampedBack>
);
