/*
 * Draws what a player sees of a live table: its seats or player count, its opening times, its bet
 * limits and the bar on its tile. The views look their table up in the store by game id, and
 * without one they draw nothing or turn to values passed in by the caller. On a tile, the overlay
 * decides whether there is a bar, and the info inside it shows seats for an open table and the
 * schedule for a closed one.
 */
import { VOG_GOLD_FILL, VOG_GOLD_LINEAR, VOG_GOLD_LINEAR_LOCATIONS } from '@varantis/casino-ui/brand';
import { MinMax } from '@varantis/casino-ui/badges';
import { formatMinMaxBetLimits } from '@varantis/casino-ui/format';
import { GradientText } from '@varantis/ui/GradientText';
import { useThemeVar } from '@varantis/ui/theme';
import { Body, Display, Heading } from '@varantis/ui/Typography';
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { View } from 'react-native';

import { PersonIcon, ScheduleIcon, XPersonIcon } from './icons';
import { useLiveDealerGame } from './liveDealerStore';
import type { LiveDealerGame } from './liveGames';
import {
  constructLiveDealerMinMaxValues,
  getLiveDealerEndTime,
  getLiveDealerStartTime,
  normalizeCCSCurrencyString,
} from './tableTexts';

/**
 * Limits both the icons and the spoken label: a table of nine seats is drawn, and read out, as one
 * of seven.
 */
const MAX_SEATS_SHOWN = 7;

interface SeatsProps {
  gameId: string;
  /** In place of the table's present state. */
  game?: LiveDealerGame;
  iconSize?: number;
  playerCountIconSize?: number;
  textColor?: string;
  marginLeft?: number;
}

/** A table's seats, or how many play where there are none. */
export function LiveDealerSeats(props: SeatsProps) {
  const { iconSize = 12, playerCountIconSize = 12, textColor = 'fg-global-white', marginLeft = 0 } = props;
  // The store is read even when `game` is given, because hooks must run in the same order at each
  // render.
  const current = useLiveDealerGame(props.gameId);
  // The colour name comes without its prefix, since it serves both as a Typography colour and,
  // here, as the name of a theme variable for the icon.
  const countColor = useThemeVar(`--color-${textColor}`);
  const table = props.game ?? current;
  if (!table) return null;
  const shown = Math.min(table.seats, MAX_SEATS_SHOWN);
  if (shown > 0) {
    // A null list counts as nobody seated, so six seats without word of the taken ones read "6 of
    // 6 seats available".
    const isTaken = (seat: number) => Boolean(table.seatsTaken?.includes(seat));
    // The index is the seat's number, as both start at 0. With 0, 2, 4 and 6 taken out of seven,
    // `free` below comes to 3.
    const seats = Array.from({ length: shown }, (_, seat) => isTaken(seat));
    const free = seats.filter((taken) => !taken).length;
    return (
      <View
        accessible
        role="img"
        accessibilityLabel={`${free} of ${shown} seats available`}
        className="flex-row items-center"
        style={{ gap: 2, marginLeft }}
      >
        {seats.map((taken, seat) =>
          taken ? <XPersonIcon key={seat} size={iconSize} /> : <PersonIcon key={seat} size={iconSize} />,
        )}
      </View>
    );
  }
  // Reached only by a table without seats. With no players either there is nothing to draw, which
  // hasSomethingToTell has to foresee.
  if (table.players <= 0) return null;
  return (
    <View
      accessible
      role="img"
      accessibilityLabel={`${table.players} player${table.players === 1 ? '' : 's'} at this table`}
      className="flex-row items-center"
      style={{ gap: 3, marginLeft }}
    >
      <PersonIcon size={playerCountIconSize} color={countColor} />
      {/* No higher than the bar of a tile. */}
      <Display
        size="sm-bold"
        color={textColor}
        style={{ fontSize: playerCountIconSize + 3, lineHeight: playerCountIconSize + 7 }}
      >
        {table.players}
      </Display>
    </View>
  );
}

interface ScheduleProps {
  gameId: string;
  game?: LiveDealerGame;
  textColor?: string;
  size?: 'xs' | 'sm' | 'md';
  showIcon?: boolean;
}

/** Whether a table is open, and until or from when. */
export function LiveDealerSchedule(props: ScheduleProps) {
  const { textColor = 'fg-global-white', size = 'xs', showIcon = false } = props;
  const current = useLiveDealerGame(props.gameId);
  const table = props.game ?? current;
  if (!table) return null;
  const { open, operationSchedules: schedule } = table;
  // An open table needs the end of its window and a closed one the start. Null, as for a
  // round-the-clock table, leaves just "Open" or "Closed".
  const time = open ? getLiveDealerEndTime(schedule) : getLiveDealerStartTime(schedule);
  const verb = open ? 'closes' : 'opens';
  // One sentence for screen readers in place of the separate texts below, such as "Table is
  // closed, opens at 9:30am".
  const label = `Table is ${open ? 'open' : 'closed'}${time ? `, ${verb} at ${time}` : ''}`;
  return (
    <View accessible role="img" accessibilityLabel={label} className="flex-row items-center">
      {showIcon && (
        <View className="mr-2xs">
          <ScheduleIcon size={24} />
        </View>
      )}
      <Body size={`${size}-bold`} color={open ? 'status-positive' : 'status-negative'}>
        {open ? 'Open' : 'Closed'}
      </Body>
      {time && (
        <Body size={size} color={textColor} numberOfLines={1}>
          {/* A plain space at the start of a text is lost. */}
          {`\u00a0- ${open ? 'Closes' : 'Opens'} ${time}`}
        </Body>
      )}
    </View>
  );
}

/**
 * A closed table can at least say "Closed", while an open one needs seats or players. Keep this in
 * step with what LiveDealerSeats draws, or a tile would get a bar with nothing in it.
 */
const hasSomethingToTell = (table?: LiveDealerGame): table is LiveDealerGame =>
  Boolean(table && (!table.open || table.seats > 0 || table.players > 0));

type InfoProps = Pick<SeatsProps, 'gameId' | 'iconSize' | 'marginLeft' | 'textColor'>;

/**
 * The check is needed although the overlay makes it too: the overlay also renders this view when
 * it has only a child to show.
 */
function LiveDealerInfo({ gameId, iconSize, marginLeft, textColor = 'fg-global-white' }: InfoProps) {
  const table = useLiveDealerGame(gameId);
  if (!hasSomethingToTell(table)) return null;
  return (
    <View className="flex-row items-center">
      {table.open ? (
        <LiveDealerSeats {...{ gameId, iconSize, marginLeft, textColor }} />
      ) : (
        <View style={{ marginLeft }}>
          <LiveDealerSchedule gameId={gameId} textColor={textColor} />
        </View>
      )}
    </View>
  );
}

/** The editions of the flagship casino brand write it in gold. */
const minBetBadgeConfig: { useGradientMinBet: boolean } = { useGradientMinBet: false };

/** The lowest bet: the table's own, or what the casino's content says of the game. */
export function LiveDealerMinBet({ gameId, fallback }: { gameId: string; fallback?: string }) {
  const table = useLiveDealerGame(gameId);
  // A known table wins over the fallback. With neither, or with an empty fallback, there is no
  // badge.
  const text = table ? constructLiveDealerMinMaxValues(table).min : fallback && normalizeCCSCurrencyString(fallback);
  if (!text) return null;
  if (!minBetBadgeConfig.useGradientMinBet) {
    return (
      <View className="self-start rounded-[10px] bg-[rgba(3,4,7,0.75)] px-[8px] py-[1px]">
        <Heading size="sm-bold" color="fg-global-white">
          {text}
        </Heading>
      </View>
    );
  }
  return (
    <LinearGradient
      colors={VOG_GOLD_LINEAR}
      locations={VOG_GOLD_LINEAR_LOCATIONS}
      start={{ x: 0, y: 1 }}
      end={{ x: 1, y: 0 }}
      style={{ alignSelf: 'flex-end', borderRadius: 10, padding: 1 }}
    >
      <View className="rounded-[9px] bg-[#26760E] px-[8px] py-[1px]">
        <View accessible role="img" accessibilityLabel={`${text} min`} testID="live-dealer-min-badge">
          <GradientText colors={[...VOG_GOLD_FILL]} angle={180}>
            <Heading size="xs-bold">{`${text} min`}</Heading>
          </GradientText>
        </View>
      </View>
    </LinearGradient>
  );
}

/** For the page about a game. */
export function LiveDealerGameInfoSection({ gameId }: { gameId: string }) {
  // Unlike on a tile, an open table shows its seats and its closing time together here. A closed
  // one shows only its schedule.
  const table = useLiveDealerGame(gameId);
  if (!table) return null;
  return (
    <View className="gap-xs">
      {table.open && <LiveDealerSeats gameId={gameId} iconSize={20} playerCountIconSize={20} textColor="fg-default" />}
      <LiveDealerSchedule gameId={gameId} size="md" showIcon textColor="fg-default" />
    </View>
  );
}

interface TileOverlayProps {
  gameId: string;
  /** At the right end, such as the heart. */
  children?: ReactNode;
  iconSize?: number;
}

/**
 * Both pairs have two colours, because the gradient's two locations are used for either. The
 * gradient runs from the bottom upwards, so black lies at the lower edge.
 */
const BAR = ['#000000', 'rgba(102, 102, 102, 0.7)'] as const;
const NO_BAR = ['transparent', 'transparent'] as const;

/** A bar along the bottom of a live table's tile: its seats, or when it opens. */
export function LiveDealerTileOverlay({ gameId, children, iconSize = 12 }: TileOverlayProps) {
  // The same test that LiveDealerInfo makes, so the bar appears exactly when there is something to
  // write on it.
  const hasInfo = hasSomethingToTell(useLiveDealerGame(gameId));
  // With a child but no info the strip is still laid out, only transparent, so that the heart
  // keeps a place on the tile.
  if (!hasInfo && !children) return null;
  // With "box-none" the strip takes no presses itself but its children can, so the heart works
  // while the bar doesn't catch taps meant for the tile. The info takes none at all, and leaves 24
  // free at its right end when there is a child.
  return (
    <LinearGradient
      colors={hasInfo ? BAR : NO_BAR}
      locations={[0.4655, 0.9707]}
      start={{ x: 0.5, y: 1 }}
      end={{ x: 0.5, y: 0 }}
      pointerEvents="box-none"
      style={{
        position: 'absolute',
        bottom: 0,
        left: 0,
        right: 0,
        zIndex: 10,
        height: 21,
        flexDirection: 'row',
        alignItems: 'center',
        borderBottomLeftRadius: 13,
        borderBottomRightRadius: 13,
        // Without the bar the heart stands higher than this strip.
        overflow: hasInfo ? 'hidden' : 'visible',
      }}
    >
      <View pointerEvents="none" style={{ flexShrink: 1, marginRight: children ? 24 : 0 }}>
        <LiveDealerInfo gameId={gameId} iconSize={iconSize} marginLeft={4} />
      </View>
      {children && (
        <View
          pointerEvents="box-none"
          style={{
            position: 'absolute',
            right: 6,
            top: 0,
            bottom: hasInfo ? 0 : 12,
            zIndex: 1,
            justifyContent: 'center',
          }}
        >
          {children}
        </View>
      )}
    </LinearGradient>
  );
}

interface MinMaxBetLimitsProps {
  gameId: string;
  fallbackMin?: string;
  fallbackMax?: string;
}

export function MinMaxBetLimits({ gameId, fallbackMin, fallbackMax }: MinMaxBetLimitsProps) {
  const table = useLiveDealerGame(gameId);
  // The table's limits replace both fallbacks together, so a range never mixes one end from the
  // table with the other from the caller.
  const limits = table ? constructLiveDealerMinMaxValues(table) : { min: fallbackMin, max: fallbackMax };
  return <MinMax {...formatMinMaxBetLimits(limits)} rangeOnly color="fg-moderate" />;
}
