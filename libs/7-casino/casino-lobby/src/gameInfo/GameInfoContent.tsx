/*
 * Draws one game's information, for the page and the overlay alike: the game itself, a failure
 * notice or a skeleton. What it shows comes from the store's hooks, and presses go out as topics
 * on the message bus, so nothing here changes the store directly. Pieces that brands or other
 * features may replace are looked up in the component map at each render. As a page of its own it
 * also asks for the game's record.
 */
import { coolOffState$ } from '@varantis/betslip-data/store';
import type { CasinoRegion } from '@varantis/casino-bridge/region';
import { isLiveTable } from '@varantis/casino-ui/brand';
import { CasinoTileImage, optimizeGameTileImage } from '@varantis/casino-ui/tile';
import { casinoLobbyBrandConfig } from '@varantis/core-buildtime-config';
import { messageBus } from '@varantis/core-data-stream';
import { GameUnavailableError } from '@varantis/game-launcher/gameInfo';
import { useTabBarHeight } from '@varantis/sportsbook-shared';
import { PageNotice } from '@varantis/sportsbook-shared/pageNotice';
import { useValue } from '@varantis/state';
import { Icon } from '@varantis/ui/Icon';
import { Skeleton } from '@varantis/ui/Skeleton';
import { Body, Display } from '@varantis/ui/Typography';
import { type ReactNode, useEffect } from 'react';
import { ScrollView, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useAreFavoritesEnabled } from '../favorites/favorites';
import { registerJackpots } from '../jackpots';
import { useGamePicture } from '../lobby/useGamePicture';
import { GameInfoComponentMap as Pieces } from './componentMap';
import type { GameInfoStore } from './gameInfoStore';
import type { GameInfo } from './schema';
import {
  closeRequestedTopic,
  favoriteToggleRequestedTopic,
  loadRequestedTopic,
  playRequestedTopic,
  retryRequestedTopic,
} from './topics';

interface GameInfoContentProps {
  gameId: string;
  displayMode: 'page' | 'overlay';
  store: GameInfoStore;
  region: CasinoRegion;
  headerSlot?: ReactNode;
  /** Asks for the game's record itself: nobody opened it. */
  selfContained?: boolean;
  /** Away from a game that can't be played. */
  onLeave?: () => void;
}

/**
 * Width over height, for the picture and its skeleton: 480 wide makes 320 high.
 */
const PICTURE_SHAPE = 1.5;
/**
 * A type that isn't listed gives undefined, and the line under the name then leaves it out.
 */
const KINDS: Record<string, string> = {
  slots: 'Slots',
  table: 'Table Game',
  arcade: 'Arcade',
  'live-dealer': 'Live Dealer',
};

const close = () => messageBus.emit(closeRequestedTopic, {});
/**
 * Returns the handler, so play('real') in the markup sends nothing until the button is pressed.
 */
const play = (mode: 'real' | 'demo') => () => messageBus.emit(playRequestedTopic, { mode });

function Picture({ game, region }: { game: GameInfo; region: CasinoRegion }) {
  const { width } = useWindowDimensions();
  const address = useGamePicture(region, game.gameId);
  // The size the image is asked for, while the view itself fills its column. 32 is the scroll
  // view's padding of 16 on both sides: a window of 390 gives 358, and from 512 up it stays at
  // 480.
  const layout = { width: Math.min(width - 32, 480), aspectRatio: PICTURE_SHAPE };
  return (
    <Pieces.GameImageWrapper>
      <View style={{ width: '100%', aspectRatio: PICTURE_SHAPE }}>
        {address ? (
          <CasinoTileImage url={optimizeGameTileImage(address, layout)} />
        ) : (
          <View className="flex-1 items-center justify-center bg-bg-layer-two">
            <Icon name={casinoLobbyBrandConfig.fallbackIcon} size={72} decorative />
          </View>
        )}
      </View>
    </Pieces.GameImageWrapper>
  );
}

function GameBadge({ game }: { game: GameInfo }) {
  const { ribbon, jackpotId } = game;
  // Stands before the returns below because hooks must run in the same order at each render. The
  // result of registerJackpots is handed to React as the effect's cleanup, for when the game
  // changes or the badge goes.
  useEffect(() => registerJackpots([game], 'game-info'), [game]);
  // A jackpot comes before a ribbon: a game with both shows only the jackpot.
  if (jackpotId) return <Pieces.JackpotBadge jackpotId={jackpotId} positionRelative isOffTile />;
  if (!ribbon?.text) return null;
  // Any ribbon type but 'exclusive' is drawn as 'custom', in the ribbon's own colour if it has
  // one.
  const type = ribbon.type === 'exclusive' ? 'exclusive' : 'custom';
  return (
    <Pieces.Badge type={type} text={ribbon.text} customColor={ribbon.colour ?? undefined} positionRelative isOffTile />
  );
}

/**
 * The fill follows game.favourite and doesn't change on the press itself. The toggle carries no
 * game id, so its listener has to know which game is open.
 */
function Heart({ game }: { game: GameInfo }) {
  if (!useAreFavoritesEnabled()) return null;
  return (
    <View className="size-[44px] items-center justify-center">
      <Pieces.HeartIcon
        state={game.favourite ? 'filled' : 'empty'}
        size="lg"
        emptyColor="fg-default"
        onPress={() => messageBus.emit(favoriteToggleRequestedTopic, {})}
      />
    </View>
  );
}

/** The name of the game, what it takes, and the ways into it. */
function Facts({ game }: { game: GameInfo }) {
  const { gameId, name, gameType, min, max } = game;
  // Decides three things: the kind's name, which bet limits are drawn and whether the dealer
  // section appears. A live table reads 'Live Dealer' whatever its exact gameType.
  const isLive = isLiveTable(gameType);
  // During a break the text takes the place of both play buttons and of Actions, so a piece put
  // there by another feature disappears too.
  const isCoolOff = useValue(coolOffState$.isActive);
  // Joined with the kind below, where missing parts are dropped along with their dot: 'slots' by
  // Acme reads 'Slots · Acme', an unlisted type just 'Acme'.
  const maker = game.supplierDisplayName ?? game.supplierName;
  return (
    <View className="gap-md">
      <View className="gap-2xs">
        <View className="flex-row items-center gap-sm">
          <Display size="2xl-bold" role="heading" aria-level={1} className="min-w-0 shrink grow">
            {name}
          </Display>
          <Heart game={game} />
        </View>
        <Body color="fg-moderate">{[KINDS[isLive ? 'live-dealer' : gameType], maker].filter(Boolean).join(' · ')}</Body>
        {isLive ? (
          <Pieces.MinMaxBetLimits gameId={gameId} fallbackMin={min} fallbackMax={max} />
        ) : (
          <Pieces.MinMax min={min} max={max} />
        )}
        <View className="flex-row pt-2xs">
          <Pieces.GameBadgeOverride>
            <GameBadge game={game} />
          </Pieces.GameBadgeOverride>
        </View>
      </View>
      {isLive && <Pieces.LiveDealerSection gameId={gameId} />}
      {isCoolOff ? (
        <Body size="md-bold">You’re taking a break. You can play again when it ends.</Body>
      ) : (
        <View className="gap-xs">
          <Pieces.PlayButton onPress={play('real')} />
          {game.demoMode && <Pieces.DemoButton onPress={play('demo')} />}
          <Pieces.Actions gameId={gameId} />
        </View>
      )}
    </View>
  );
}

const Loading = () => (
  <View accessibilityLabel="Loading game" className="w-full gap-md">
    <Skeleton className="w-full rounded-lg" style={{ aspectRatio: PICTURE_SHAPE }} />
    <Skeleton className="h-[32px] w-3/5 rounded-sm" />
    <Skeleton className="h-[18px] w-2/5 rounded-sm" />
    <Skeleton className="h-[48px] w-full rounded-full" />
  </View>
);

/**
 * An unavailable game offers the way out through onLeave. Any other error offers another try,
 * which goes out as a topic for the store's side to act on.
 */
function Failure({ error, onLeave }: { error: Error; onLeave: () => void }) {
  if (error instanceof GameUnavailableError) {
    return (
      <PageNotice
        isError
        icon="icon_ui_casino"
        title="Game Unavailable"
        description="This game isn’t offered at the moment. The lobby has plenty of others."
        action={{ text: 'Back to the Lobby', onPress: onLeave }}
      />
    );
  }
  return (
    <PageNotice
      isError
      title="We Couldn’t Load This Game"
      description="Please check your connection and try again."
      action={{ text: 'Try Again', onPress: () => messageBus.emit(retryRequestedTopic, {}) }}
    />
  );
}

function Ready({
  game,
  displayMode,
  region,
}: Pick<GameInfoContentProps, 'displayMode' | 'region'> & { game: GameInfo }) {
  // Picture and facts stand side by side only in 'overlay'. The overlay itself passes 'page' on
  // narrow windows, so this tells the layout and not where the content is shown.
  const isWide = displayMode === 'overlay';
  // A break hides the similar games as well, since they would lead to more play; the description
  // stays.
  const isCoolOff = useValue(coolOffState$.isActive);
  return (
    <View className="gap-xl">
      <View className={isWide ? 'flex-row items-center gap-xl' : 'gap-md'}>
        <View className={isWide ? 'w-1/2' : 'w-full'}>
          <Picture game={game} region={region} />
        </View>
        <View className={isWide ? 'min-w-0 flex-1' : 'w-full'}>
          <Facts game={game} />
        </View>
      </View>
      <Pieces.Content gameId={game.gameId} />
      {!isCoolOff && <Pieces.SimilarGamesSection gameId={game.gameId} />}
      <Pieces.Description infoPageText={game.infoPageText} />
    </View>
  );
}

/** One game: its picture, the ways to play it, and what there is to know. */
export function GameInfoContent(props: GameInfoContentProps) {
  // The overlay passes no onLeave, so leaving a game there asks for the overlay to close.
  const { gameId, displayMode, store, region, headerSlot, selfContained = false, onLeave = close } = props;
  const game = store.useGameInfo();
  const error = store.useError();
  const insets = useSafeAreaInsets();
  // As a page it reaches below the tab bar.
  const tabBarHeight = useTabBarHeight();
  const isInMaintenance = store.useIsInMaintenance();
  const isOverlayOpen = store.useIsOverlayOpen();
  // Another game may have been looked at over this page.
  const isOwnTurn = selfContained && !isOverlayOpen;
  useEffect(() => {
    // Runs again when the overlay closes. With page A below and B looked at on top, the store
    // still holds B at that point, so A is asked for again; if it already holds A, nothing is
    // sent. The record isn't among the dependencies, so a failed load doesn't start another by
    // itself.
    if (isOwnTurn && store.gameInfo$.peek()?.gameId !== gameId) messageBus.emit(loadRequestedTopic, { gameId });
  }, [isOwnTurn, store, gameId]);
  // The store holds one record, which may be of another game than this page's. Until the ids
  // match, the error or the skeleton is drawn. A matching game comes before an error, so a later
  // failure doesn't take it off the screen.
  const isShown = game !== null && game.gameId === gameId;
  return (
    <View className="mx-auto w-full max-w-[1024px] flex-1" testID="game-info">
      <View className="px-md">{headerSlot}</View>
      <ScrollView
        // Another game begins at its top.
        key={gameId}
        className="flex-1"
        contentContainerStyle={{
          paddingHorizontal: 16,
          paddingBottom: (selfContained ? tabBarHeight : insets.bottom) + 32,
        }}
      >
        {isShown ? (
          <Ready game={game} displayMode={displayMode} region={region} />
        ) : error ? (
          <Failure error={error} onLeave={onLeave} />
        ) : (
          <Loading />
        )}
      </ScrollView>
      {isShown && <Pieces.MaintenanceOverlay isOpen={isInMaintenance} onClose={onLeave} />}
    </View>
  );
}
