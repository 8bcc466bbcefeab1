/*
 * Draws the parts of a promotion's page from one PromoDetail: the banner, the steps with their
 * wagering progress, the split of the bonus and the games to play. The parts hold no state and
 * fetch nothing. The steps, the breakdown and the games draw nothing of their own when their data
 * is missing, so a page can place them without checking first. The design flag picks between two
 * looks for the banner and the progress bar. Data leaves only through play(), which puts a tapped
 * game on the message bus.
 */
import { CasinoSmallRectangularSlider } from '@varantis/casino-ui/rows';
import {
  CasinoPromoTileFlipper,
  GoldProgressBar,
  PROMO_TILE_FLIPPER_TOP_OVERFLOW,
  type PromoTileStatus,
} from '@varantis/casino-ui/promoTile';
import { BackgroundType } from '@varantis/casino-ui/tile';
import { GameLaunchedFrom, launchRequestedTopic, messageBus } from '@varantis/core-data-stream';
import { useCasinoUnifiedDesignFlag } from '@varantis/feature-flags';
import { formatCurrency } from '@varantis/core-jurisdiction';
import { platformNow } from '@varantis/platform';
import { Badge } from '@varantis/ui/Badge';
import { Icon } from '@varantis/ui/Icon';
import { ProgressBar } from '@varantis/ui/ProgressBar';
import { Body, Heading } from '@varantis/ui/Typography';
import { Image } from 'expo-image';
import type { ReactNode } from 'react';
import { View } from 'react-native';

import { badgeOf, isInProgress } from '../cards/PromoCardComponent';
import { PROMO_CARD_IMAGE_ASPECT_RATIO } from '../cards/PromoCardRenderer';
import type { PromoDetail, RecommendedGame } from '../records';
import { getWageringProgressConfig } from '../rules';
import { detailsGameSelected } from '../topics';
import { LossbackStep } from './LossbackStep';

interface PromoProps {
  promo: PromoDetail;
}

export const Section = ({ title, children }: { title: string; children: ReactNode }) => (
  <View className="gap-sm">
    <Heading size="md-bold" color="fg-default" role="heading" aria-level={2}>
      {title}
    </Heading>
    {children}
  </View>
);

/** A promotion without a reward runs without a bonus too. */
const bannerBadgeOf = (promo: PromoDetail) => badgeOf(promo, Boolean(promo.bonusInstanceId) || isInProgress(promo));

/**
 * Without an image nothing is drawn, not even the badge, because the badge is laid over the image
 * and has no place of its own.
 */
function LegacyPromoDetailBanner({ promo }: PromoProps) {
  const badge = bannerBadgeOf(promo);
  if (!promo.bannerImage) return null;
  return (
    <View className="w-full">
      <Image
        source={{ uri: promo.bannerImage }}
        alt={promo.title}
        accessibilityLabel={promo.title}
        contentFit="fill"
        transition={200}
        style={{ width: '100%', aspectRatio: PROMO_CARD_IMAGE_ASPECT_RATIO }}
      />
      {badge && (
        <View className="absolute left-xs top-xs">
          <Badge {...badge} />
        </View>
      )}
    </View>
  );
}

/**
 * Unlike the legacy banner, this one is drawn without an image too. The background is chosen with
 * ||, so an empty string also falls back to bannerImage, while the texts only replace null and
 * undefined. The padding on top leaves room for the part of the tile that reaches out of its box,
 * and 8 more.
 */
const RevampedPromoDetailBanner = ({ promo }: PromoProps) => (
  <View className="w-full items-center" style={{ paddingTop: PROMO_TILE_FLIPPER_TOP_OVERFLOW + 8 }}>
    <CasinoPromoTileFlipper
      testId="promo-detail-banner"
      frontProps={{
        bannerHeader: promo.bannerHeader ?? '',
        bannerTitle: promo.bannerTitle ?? '',
        bannerBackground: promo.bannerBackground || promo.bannerImage,
        bannerTopImage: promo.bannerTopImage ?? undefined,
        status: TILE_STATUSES[bannerBadgeOf(promo)?.text ?? ''] ?? 'initial',
      }}
    />
  </View>
);

/**
 * The keys are compared with the text of the badge, so a text changed in badgeOf() has to be
 * changed here as well, or the tile falls back to 'initial'. No badge, or one with another text,
 * gives 'initial' too. The table may stand below the banner that reads it, since that happens on
 * render, when the module has run to its end.
 */
const TILE_STATUSES: Record<string, PromoTileStatus> = { 'IN PROGRESS': 'inProgress', 'OPTED IN': 'optedIn' };

export function PromoDetailBanner({ promo }: PromoProps) {
  // Both banners are declared at module level, so the choice gives React the same component type
  // on every render, and it remounts only when the flag changes.
  const Banner = useCasinoUnifiedDesignFlag() ? RevampedPromoDetailBanner : LegacyPromoDetailBanner;
  return <Banner promo={promo} />;
}

interface StepProgressProps {
  percent: number;
  progressValue: string;
}

/** How far along the player is, as a share and in words. */
const LegacyStepProgress = ({ percent, progressValue }: StepProgressProps) => (
  <View className="flex-row items-center gap-sm">
    <Body size="sm" color="fg-moderate">
      {progressValue}
    </Body>
    <View style={{ width: 91 }}>
      <ProgressBar percent={percent} size="sm" status="positive" />
    </View>
  </View>
);

const GoldStepProgress = ({ percent, progressValue }: StepProgressProps) => (
  <GoldProgressBar
    testId="promo-detail-progress"
    isInline
    progressText={`Progress ${progressValue}`}
    progressPercent={percent}
    textColor="fg-default"
  />
);

/**
 * Numbers the steps from 1 and puts a check in place of the number once a step is completed. The
 * lossback step stands outside the list, so it is asked to draw even when there are no steps.
 */
export function PromoDetailSteps({ promo }: PromoProps) {
  const StepProgress = useCasinoUnifiedDesignFlag() ? GoldStepProgress : LegacyStepProgress;
  const steps = promo.stepsToComplete ?? [];
  // Wagering belongs to a bonus the player holds. Without a bonusInstanceId there is no progress
  // to show, and the steps appear as plain text.
  const progress = promo.bonusInstanceId ? getWageringProgressConfig(promo) : null;
  // Tier credits are not money, so they get two decimals and no currency: 12.5 becomes "12.50".
  // Other types go through formatCurrency().
  const amount = (value: number) => (progress?.type === 'tierCredits' ? value.toFixed(2) : formatCurrency(value));
  // Only the first pending step carries the progress bar. With completed, pending, pending this is
  // 1, so the second step has it. When none is pending it is -1, which matches no index, and no
  // bar is drawn.
  const next = steps.findIndex((step) => step.progress === 'pending');
  return (
    <>
      <LossbackStep promo={promo} />
      {steps.length > 0 && (
        <Section title="Steps to Complete">
          {steps.map((step, index) => (
            <View key={step.id} className="flex-row items-center gap-sm">
              {step.progress === 'completed' ? (
                <View className="h-6 w-6 items-center justify-center">
                  <Icon name="icon_ui_check" size="md" color="status-positive" accessibilityLabel="Done" />
                </View>
              ) : (
                <View className="h-6 w-6 items-center justify-center rounded-full border border-fg-moderate">
                  <Body size="sm-bold" color="fg-moderate">
                    {index + 1}
                  </Body>
                </View>
              )}
              <View className="min-w-0 flex-1 gap-2xs">
                <Body size="md" color="fg-default">
                  {step.value.text}
                </Body>
                {progress && index === next && (
                  <StepProgress
                    percent={progress.progressPercent}
                    progressValue={`${amount(progress.progress)} of ${amount(progress.requirement)}`}
                  />
                )}
              </View>
            </View>
          ))}
        </Section>
      )}
    </>
  );
}

/**
 * Null means that the amount isn't known, which must not look like zero.
 */
const AmountRow = ({ label, amount }: { label: string; amount: number | null }) => (
  <View className="flex-row items-center justify-between">
    <Body size="md" color="fg-moderate">
      {label}
    </Body>
    <Body size="md-bold" color="fg-default">
      {amount === null ? 'Unknown' : formatCurrency(amount)}
    </Body>
  </View>
);

export function PromoDetailBonusBreakdown({ promo }: PromoProps) {
  // The defaults replace undefined only. A null passes through and stands for an unknown amount in
  // the lines below.
  const { committedFunds: committed = 0, bonusFunds = 0, bonusWins = 0 } = promo;
  // One unknown part makes the whole sum unknown, as adding null would count it as 0. Funds of 10
  // and wins of 2.5 give 12.5, while 10 and null give null.
  const bonus = bonusFunds === null || bonusWins === null ? null : bonusFunds + bonusWins;
  const hasCommitted = committed === null || committed > 0;
  // The section is left out only when both amounts are known and there is nothing in them. With a
  // deposit of 0 and a bonus of 0 it disappears. With a deposit of 0 and a bonus of null it stays
  // and shows the bonus as 'Unknown'.
  if (!promo.bonusInstanceId || (!hasCommitted && bonus !== null && bonus <= 0)) return null;
  return (
    <Section title="Bonus Breakdown">
      {hasCommitted && <AmountRow label="Your Deposit" amount={committed} />}
      <AmountRow label="Your Matching Bonus" amount={bonus} />
    </Section>
  );
}

/**
 * Reports the choice first and asks for the launch second, so those who listen for the selection
 * are told before the game is requested. The correlation id is made from the clock at the moment
 * of the tap.
 */
function play({ gameId, name, supplierGameId }: RecommendedGame, fromPromo: string): void {
  messageBus.emit(detailsGameSelected, { gameId, gameName: name, supplierGameId, fromPromo });
  messageBus.emit(launchRequestedTopic, {
    gameId,
    mode: 'real',
    source: 'promo-detail',
    correlationId: `gl-${platformNow()}`,
    game_launched_from: GameLaunchedFrom.PROMOTIONS,
  });
}

export function PromoDetailRecommendedGames({ promo }: PromoProps) {
  const games = promo.recommendedGames ?? [];
  if (games.length === 0) return null;
  return (
    <Section title={promo.recommendedGamesTitle ?? 'Recommended Games'}>
      {/* The row has the page's margins itself, and scrolls to the edges. */}
      <View className="-mx-md">
        <CasinoSmallRectangularSlider
          tiles={games.map((game) => ({
            id: game.gameId,
            testId: `casino-promos-detail-game-${game.gameId}`,
            title: game.name,
            background: { type: BackgroundType.IMAGE, url: game.tile ?? '' },
            // The promotion is named by its configuration id, not by the id of the player's own
            // bonus.
            onPress: () => play(game, promo.bonusConfigurationId),
          }))}
        />
      </View>
    </Section>
  );
}
