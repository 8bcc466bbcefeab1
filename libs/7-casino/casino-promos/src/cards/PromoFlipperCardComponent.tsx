/*
 * Puts a promotion on a tile with a front and a back, and chooses the main thing on the front: a
 * static call to action, an opt-in or play button, a progress bar, or the note that lossback is
 * active. That choice is derived anew from the promotion on each render, with no state kept here.
 * Presses leave through pressesOf, while a game picked on the back is announced and launched over
 * the message bus.
 */
import {
  CasinoPromoTileFlipper,
  LossbackActivation,
  PrimaryCtaButton,
  ProgressBar,
} from '@varantis/casino-ui/promoTile';
import { GameLaunchedFrom, launchRequestedTopic, messageBus } from '@varantis/core-data-stream';
import { platformNow } from '@varantis/platform';

import { PostWageringType, type Promo } from '../records';
import { getListCtaDisplay, getWageringProgressConfig } from '../rules';
import { listGameSelected } from '../topics';
import { optInText } from './PromoCardComponent';
import { PromoFlipperBack, PromoFlipperStaticBack } from './PromoFlipperBack';
import { pressesOf } from './presses';

function PromoFlipperOptInButton({ promo }: { promo: Promo }) {
  const { cta, optIn } = pressesOf(promo);
  // Label and handler both hang on this text, so they can't drift apart. An opted-in promotion
  // whose rules give no text falls back to the opt-in label and the opt-in press.
  const ctaText = promo.bonusInstanceId ? getListCtaDisplay(promo).ctaText : '';
  const text = ctaText || optInText(promo);
  return (
    <PrimaryCtaButton
      testId="casino-promos-list-flipper-opt-in"
      index={0}
      text={text}
      accessibilityLabel={`${text}: ${promo.title}`}
      onPress={ctaText ? cta : optIn}
    />
  );
}

const isLossback = ({ postWageringType }: Promo): boolean =>
  postWageringType === PostWageringType.LOSSBACK || postWageringType === PostWageringType.LOSSBACK_TIER_CREDITS;

/** Enough has been wagered: from here on losses are covered. */
function isLossbackActivated({ bonusInstanceId, lossback, status, postWageringProgress }: Promo): boolean {
  const threshold = lossback?.tiers?.[0]?.threshold;
  return (
    Boolean(bonusInstanceId) &&
    threshold !== undefined &&
    status === 'WAITING_STAKE' &&
    postWageringProgress !== null &&
    postWageringProgress > threshold
  );
}

/** How far an opted-in promotion is, in percent; null if there is nothing to wait for. */
function percentOf(promo: Promo): number | null {
  // Progress is of no interest before the opt-in, and null makes the caller show a button instead
  // of a bar.
  if (!promo.bonusInstanceId) return null;
  const { wageringProgress, wageringRequirement } = promo;
  // Lossback measures its own pair of wagering fields, so 30 of 120 gives 25. If either is not a
  // number, the general rules below decide.
  if (isLossback(promo) && typeof wageringProgress === 'number' && typeof wageringRequirement === 'number') {
    // A requirement of 0 would make the division yield Infinity or NaN, so it reads as 0 percent.
    return wageringRequirement > 0 ? (wageringProgress / wageringRequirement) * 100 : 0;
  }
  return getWageringProgressConfig(promo)?.progressPercent ?? null;
}

/**
 * The order matters: an activated lossback may still have wagering numbers, and asking for the
 * percentage first would show a bar in place of the activation.
 */
function primaryActionOf(promo: Promo) {
  const testId = `promo-flipper-${promo.bonusConfigurationId}`;
  if (isLossback(promo) && isLossbackActivated(promo)) {
    return { isFullWidth: true, slot: <LossbackActivation testId={testId} /> };
  }
  const percent = percentOf(promo);
  // Compared with null, because 0 percent is a real value and must still show a bar.
  return percent === null
    ? {
        isFullWidth: Boolean(promo.bonusInstanceId) && isLossback(promo),
        slot: <PromoFlipperOptInButton promo={promo} />,
      }
    : { isFullWidth: true, slot: <ProgressBar testId={testId} progress={percent} /> };
}

/**
 * `cta` is the promotion's own data with the label, while `onPress` is the handler from pressesOf.
 * Without a `cta` the slot stays empty.
 */
function staticActionOf({ cta, bonusConfigurationId, title }: Promo, onPress: () => void) {
  const slot = cta && (
    <PrimaryCtaButton
      testId={`promo-flipper-static-${bonusConfigurationId}`}
      index={0}
      text={cta.title}
      accessibilityLabel={`${cta.title}: ${title}`}
      onPress={onPress}
    />
  );
  return { isFullWidth: false, slot };
}

/**
 * The list hears of the choice before the launch is requested. The time in the correlation id
 * tells apart launches from the same promotion at different moments.
 */
function launch({ bonusConfigurationId }: Promo, gameId: string): void {
  messageBus.emit(listGameSelected, { gameId, fromPromo: bonusConfigurationId });
  messageBus.emit(launchRequestedTopic, {
    gameId,
    mode: 'real',
    source: 'promos',
    correlationId: `promo-${bonusConfigurationId}-${platformNow()}`,
    game_launched_from: GameLaunchedFrom.PROMOTIONS,
  });
}

/** One promotion of the list, in the newer design: a tile that turns over. */
export function PromoFlipperCardComponent({ promo }: { promo: Promo }) {
  const { moreInfo, cta, optIn } = pressesOf(promo);
  // Static promotions must branch off here, as the other path would offer them an opt-in.
  const { slot, isFullWidth } = promo.isStatic ? staticActionOf(promo, cta) : primaryActionOf(promo);
  return (
    <CasinoPromoTileFlipper
      // A list reuses its cards: the next promotion starts with its front.
      key={promo.bonusConfigurationId}
      frontProps={{
        bannerHeader: promo.bannerHeader ?? '',
        bannerTitle: promo.bannerTitle ?? '',
        bannerBackground: promo.bannerBackground ?? undefined,
        bannerTopImage: promo.bannerTopImage ?? undefined,
        status: promo.bonusInstanceId ? 'optedIn' : 'initial',
        moreInfoVisible: true,
        onMoreInfoPress: moreInfo,
        moreInfoAccessibilityLabel: `More Info: ${promo.title}`,
        primaryActionSlot: slot,
        primaryActionFullWidth: isFullWidth,
        showShieldIcon: isLossbackActivated(promo),
      }}
      backSlot={
        promo.isStatic ? (
          <PromoFlipperStaticBack promo={promo} onMoreInfo={moreInfo} onCtaPress={cta} />
        ) : (
          <PromoFlipperBack
            promo={promo}
            onMoreInfo={moreInfo}
            onOptIn={optIn}
            onGamePress={(gameId) => launch(promo, gameId)}
          />
        )
      }
    />
  );
}
