/*
 * Supplies the gallery with sample boards and the states in which to show them. One entry serves
 * the card, the banner and a sheet of single pieces: `look` picks which is drawn, and the
 * remaining props go to the card or banner. The handlers do nothing, so pressing a sample changes
 * no state here.
 */
import { vuiForceDarkTheme } from '@varantis/core-buildtime-config';
import type { GalleryEntry } from '@varantis/ui/gallery';
import { type ThemeKey, VUITheme } from '@varantis/ui/theme';
import { type ComponentProps, type ComponentType, createElement } from 'react';
import { View } from 'react-native';

import { BoardStatus, TIER } from './boards';
import { DarkPill, GoldPill, TierButton, UnifiedCardShell } from './cardPieces';
import { LeaderboardBanner } from './LeaderboardBanner';
import { LeaderboardStatusBadge } from './LeaderboardBannerUnified';
import { LeaderboardCardUnifiedView } from './LeaderboardCardUnifiedView';
import { TierBadgeDisplay } from './tierBadges';
import { LeaderboardInfoPill, LeaderboardTimeLeftBanner } from './timeLeftBanner';

const nothing = () => undefined;
/**
 * Counts from the moment of the call, so the samples don't go stale with the calendar. A negative
 * number gives a time already past, as the ended board needs.
 */
const inHours = (hours: number) => new Date(Date.now() + hours * 3_600_000).toISOString();

/**
 * Its end is worked out once, when the module loads: 52 hours, shown at first as 2 days. The other
 * samples spread this one and so share that end unless they set their own.
 */
const board = {
  id: 12,
  name: 'Reef Royale',
  status: BoardStatus.OPEN,
  topPrize: '$2,500',
  playerCount: 1204,
  endAt: inHours(52),
  eventType: 'STAKE',
};
const joined = { ...board, status: BoardStatus.ACTIVATED, currentRank: 87, currentPrize: '$25' };
/**
 * 1200 of 5000 credits is 24 percent, so the progress has something to show and the board stays
 * shut.
 */
const locked = { ...board, targetTier: TIER.DIAMOND, currentCredits: 1200, creditsNeeded: 5000 };

/** The casino editions, which alone draw this card, are dark throughout. */
const Card = (props: ComponentProps<typeof LeaderboardCardUnifiedView>) => (
  <VUITheme theme={vuiForceDarkTheme as ThemeKey}>
    <LeaderboardCardUnifiedView {...props} />
  </VUITheme>
);
/**
 * Holds the looks that take the entry's props. The sheet of pieces takes none and is handled
 * apart.
 */
const looks = { card: Card, banner: LeaderboardBanner };

/**
 * Draws two badges for each tier, one per event type. The `undefined` at the end of the list
 * stands for a board without a tier and brings out the general badge.
 */
const Pieces = () => (
  <View className="items-start gap-sm bg-neutrals-black p-md">
    <View className="flex-row flex-wrap gap-xs">
      {[...Object.values(TIER), undefined].flatMap((tier) =>
        ['STAKE', 'WIN'].map((type) => (
          <TierBadgeDisplay key={`${tier}${type}`} targetTier={tier} eventType={type} size={44} />
        )),
      )}
    </View>
    <View className="flex-row gap-xs">
      <LeaderboardStatusBadge />
      <LeaderboardStatusBadge variant="opted-in" />
    </View>
    <View className="flex-row gap-xs">
      <DarkPill label="More Info" />
      <GoldPill label="Opt In" onPress={nothing} />
      <GoldPill label="Opt In" onPress={nothing} busy />
    </View>
    <TierButton targetTier={TIER.AUREN} />
    <TierButton targetTier={TIER.ZENITH_CREST} />
    <LeaderboardTimeLeftBanner endAt={inHours(30)} size="header" />
    <LeaderboardInfoPill width={166} align="center">
      <LeaderboardStatusBadge />
    </LeaderboardInfoPill>
    <UnifiedCardShell
      accessibilityLabel="A card with a footer"
      onPress={nothing}
      banner={<View className="flex-1" />}
      buttons={null}
      footer={<TierButton targetTier={TIER.GOLD} />}
    />
  </View>
);

/**
 * A state names the props it changes. A changed board is written out whole, mostly by spreading a
 * sample, which is how the one without figures can leave them out.
 */
export const gallery: GalleryEntry = {
  name: 'Leaderboard',
  // The card and the banner have different props, so the choice between them is cast to a
  // component of plain objects before the element is made.
  component: ({ look, ...props }: { look: 'card' | 'banner' | 'pieces' }) =>
    look === 'pieces' ? <Pieces /> : createElement(looks[look] as ComponentType<object>, props),
  props: {
    look: 'card',
    board,
    isAuthenticated: true,
    onSelectBoard: nothing,
    onOpenTier: nothing,
    onOptIn: nothing,
    onCtaPress: nothing,
  },
  states: {
    joining: { isOptInPending: true },
    joined: { board: joined },
    locked: { board: locked },
    'by invitation': { board: { ...board, targetTier: TIER.ZENITH_CREST } },
    ended: { board: { ...joined, status: BoardStatus.COMPLETED, endAt: inHours(-5) } },
    'long name, no figures': {
      board: { id: 13, name: 'The Very Long Weekend Slots Championship of Champions', status: BoardStatus.OPEN },
    },
    'banner in a row': { look: 'banner', board: joined, isCarousel: true },
    'banner in a row, for a guest': { look: 'banner', isAuthenticated: false, isCarousel: true },
    banner: { look: 'banner', board: { ...board, tileImageUrl: undefined } },
    'banner, locked': { look: 'banner', board: locked, isCarousel: true },
    pieces: { look: 'pieces' },
  },
  width: 345,
};
