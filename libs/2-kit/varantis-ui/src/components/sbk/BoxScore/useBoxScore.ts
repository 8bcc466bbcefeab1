/*
 * Derives what the box score's layouts draw from out of the public props and a width, and shares
 * it through a context. The event's details are laid over the two competitors first, then the
 * theme and background are settled, and the bundle carries the original props beside the derived
 * values. Components read it with `useBoxScoreContext`, which needs a provider above them.
 */
import { createContext, use } from 'react';
import { isRawCSSColor } from '../../../theme/cssValues';
import { resolveRawColor } from '../../../theme/resolveRawColor';
import { getThemeMode, isThemeKey, themeInMode } from '../../../theme/themeKeys';
import { useVUITheme } from '../../../theme/useVUITheme';
import type { BackgroundFadeProps, BackgroundPatternProps } from '../../core/Background';
import type { EventSide } from '../EventDetails';
import { looksOf, useWithTeams } from '../Teams';
import { BoxScoreStyles } from './boxScoreStyles';
import { configureTeamColorVariant } from './resolveLeague';
import type { BoxScoreCompetitorData, BoxScoreProps } from './types';

const NARROW_BELOW = 340;
const MIN_HEIGHTS = { sm: 48, md: 72, lg: 96 };
/** Of helmets with their paddings: they shrink to the width, and what stands below must not follow them. */
const HELMETS_HEIGHT = 88;

/**
 * Held at module level, so renders hand on the same array instead of a new one.
 */
const FADES: BackgroundFadeProps[] = [{ preset: 'centerFade', width: 300 }];
const PATTERNS: BackgroundPatternProps[] = [
  { preset: 'reflectionLeading', opacity: 0.4, blendMode: 'multiply' },
  { preset: 'reflectionTrailing', opacity: 0.4, blendMode: 'multiply' },
];

/**
 * Failure wins over loading. With `disableSkeleton`, known competitors are "ready" even while
 * loading, and missing ones give "empty".
 */
function stateOf({ competitors, isLoading, hasFailed, disableSkeleton }: BoxScoreProps) {
  if (hasFailed) return 'failure';
  if ((isLoading || !competitors) && !disableSkeleton) return 'loading';
  return competitors?.length ? 'ready' : 'empty';
}

/** Everything that the layouts draw from, worked out once. */
export function useBoxScore(props: BoxScoreProps, width = 0) {
  const { competitors, eventDetails = {}, sport, competitionType, backgroundColor } = props;
  const { variant = 'horizontal', size = 'lg', type = 'default', animation = true } = props;

  const _isLive = !!eventDetails.isLive;
  // Without any details the game counts as not started. It takes a live flag, an ended flag or the
  // state "Final" to change that.
  const _isPreGame = !_isLive && !eventDetails.isEnded && eventDetails.gameState !== 'Final';
  // Lays the event's side over a copy of the competitor. A side's score of 0 still wins, because
  // `??` passes over only null and undefined. Before the game the score is dropped, and outside
  // live play possession is false.
  const withScore = (competitor?: BoxScoreCompetitorData, side?: EventSide): BoxScoreCompetitorData | undefined =>
    competitor && {
      ...competitor,
      score: _isPreGame ? undefined : (side?.score ?? competitor.score),
      possession: _isLive && (side?.possession ?? competitor.possession),
    };
  const _competitorOne = withScore(competitors?.[0], eventDetails.home);
  const _competitorTwo = withScore(competitors?.[1], eventDetails.away);
  // The loose comparison covers null and undefined alike and lets 0 count as a score.
  const hasScore = _competitorOne?.score != null || _competitorTwo?.score != null;

  const around = useVUITheme().theme;
  const { theme = around } = props;
  // A theme's own name is used as it is. Anything else is reduced to a mode, which is applied to
  // the surrounding theme.
  const wanted = isThemeKey(theme) ? theme : themeInMode(around, getThemeMode(theme));
  const isRaw = backgroundColor === 'transparent' || isRawCSSColor(backgroundColor);
  // Resolved in the wanted theme, so the same token can differ by theme. Any colour that results
  // switches the teams' colours off below, and with them the forced dark theme.
  const _background = isRaw ? backgroundColor : resolveRawColor(backgroundColor, '', wanted);
  const _hasTeamColors = !_background && type === 'default';
  // The teams' colours are darkened, so what lies on them is drawn in a dark theme.
  const _scopedTheme = _hasTeamColors ? themeInMode(wanted, 'dark') : wanted;
  // A width of 0, the default, does not count as narrow. Above that, 339 is narrow and 340 is not.
  const isNarrow = width > 0 && width < NARROW_BELOW;
  const teams = { team1: _competitorOne?.team, team2: _competitorTwo?.team };
  const teamColorVariant = useWithTeams(() => configureTeamColorVariant({ ...teams, sport, competitionType }));

  return {
    _props: {
      ...props,
      variant,
      size,
      type,
      animation,
      _type: type,
      _state: stateOf(props),
      _classes: BoxScoreStyles({ variant, size, type, hasScore, isNarrow, wrapperOverflow: 'hidden' }),
      _minHeight:
        type !== 'minimal'
          ? MIN_HEIGHTS[size]
          : size === 'lg' && looksOf(sport).hasHelmets
            ? HELMETS_HEIGHT
            : MIN_HEIGHTS.sm,
      _fades: FADES,
      _patterns: size === 'sm' ? undefined : PATTERNS,
      _competitorOne,
      _competitorTwo,
      _isLive,
      _isPreGame,
      _hasScore: hasScore,
      _isNarrow: isNarrow,
      _competition: props.competition,
      _eventDetails: eventDetails,
      _startTime: props.date ?? eventDetails.startTime,
      _gameState: props.gameState ?? eventDetails.gameState,
      _hasLiveStream: !!(props.hasLiveStream || eventDetails.hasLiveStream),
      teamColorVariant,
      _background,
      _hasTeamColors,
      _scopedTheme,
      _theme: getThemeMode(_scopedTheme),
      _marqueeVariant: isNarrow && hasScore ? 'vertical' : 'horizontal',
      _containerWidth: width,
    },
  };
}

export type BoxScoreBundle = ReturnType<typeof useBoxScore>;

/**
 * Starts as null so that a missing provider is noticed at once by the hook below, not later inside
 * a layout.
 */
const BoxScoreContext = createContext<BoxScoreBundle | null>(null);

export const BoxScoreProvider = BoxScoreContext.Provider;

export function useBoxScoreContext() {
  const boxScore = use(BoxScoreContext);
  if (!boxScore) throw new Error('useBoxScoreContext must be used within BoxScoreProvider');
  return boxScore;
}
