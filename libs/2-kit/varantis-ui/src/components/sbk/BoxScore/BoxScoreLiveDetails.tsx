/*
 * Builds the middle of the horizontal box score and supplies the pieces that the compact layout
 * shares with it: the start time, the state of play and the text settings of a detail line. The
 * state of play is a list of detail items, chosen from the context in order of precedence, which
 * each layout arranges in its own way. The full layout stacks three rows: start or state on top,
 * then the scores around a baseball diamond or a dash, then the games and points with the stream
 * hint. The middle row is there only when there is a score.
 */
import { useToday } from '@varantis/platform';
import { View } from 'react-native';
import { useDarkColor } from '../../../utilities/darkTokens';
import { type DetailItem, Details, formatDate } from '../../core/Details';
import { Icon } from '../../core/Icon';
import { Body, Display } from '../../core/Typography';
import { BaseballDiamond } from '../BaseballDiamond';
import { type ScoreSize, type ScoreValue, ScoreWithPossession } from '../Score';
import { buildLiveDetailsList } from './buildLiveDetailsList';
import { mainScore } from './makeAriaLabel';
import { useBoxScoreContext } from './useBoxScore';

function LiveStreamIndicator({ accentColor, whiteColor }: { accentColor: string; whiteColor: string }) {
  return (
    <View className="flex-row items-center gap-2xs">
      <Icon name="icon_ui_watch" size="xs" color={accentColor} decorative />
      <Body size="xs-bold" color={whiteColor}>
        Watch
      </Body>
    </View>
  );
}

/**
 * Renders nothing when the start can't be read as a valid date. The compact and minimal looks use
 * body text for the time, and only the full look uses display text, larger when the box is large.
 */
export function StartTime({ isCompact = false }) {
  const { _startTime = '', size, _type } = useBoxScoreContext()._props;
  const { dateLabel, timeLabel, isValid } = formatDate(_startTime, true, true, useToday());
  if (!isValid) return null;
  return (
    <View className="items-center">
      <Body size="xs" color={_type === 'default' && !isCompact ? 'fg-default' : 'fg-moderate'} numberOfLines={1}>
        {dateLabel}
      </Body>
      {isCompact || _type === 'minimal' ? (
        <Body size="sm-bold">{timeLabel}</Body>
      ) : (
        <Display size={size === 'lg' ? 'sm-bold' : 'xs-bold'}>{timeLabel}</Display>
      )}
    </View>
  );
}

/** The line that says how far the match is, once it has begun. */
export function useStateOfPlay(): DetailItem[] {
  // The order of the checks is the order of precedence: a rain delay hides a suspension, and
  // either hides the period and clock. Anything not live counts as "Final", a match yet to start
  // included, so callers must test for the pre-game state themselves.
  const { sport, _eventDetails, _gameState, _hasLiveStream, _isLive } = useBoxScoreContext()._props;
  const whiteColor = useDarkColor('fg-default');
  const accentColor = useDarkColor('highlight-accent');
  if (!_isLive) return [{ tag: 'Final' }];
  if (_eventDetails.isRainDelayed) return [{ type: 'rain-delay' }];
  if (_eventDetails.isSuspended) return [{ type: 'suspended' }];
  // With neither a state, a clock nor a set number there is nothing to list, so the live badge
  // stands alone. A set number of 0 counts as missing.
  if (!_gameState && !_eventDetails.gameTime && !_eventDetails.tennisSet) return [{ type: 'live' }];
  return buildLiveDetailsList({
    sport,
    eventDetails: { ..._eventDetails, gameState: _gameState },
    hasLiveStream: _hasLiveStream,
    gameStateTag: _gameState,
    gameTimeTag: _eventDetails.gameTime,
    whiteColor,
    accentColor,
  });
}

/**
 * Spread into Details first, with the list added by each caller, so that the lines look alike in
 * the full and the compact layout.
 */
export const DETAILS_LINE = {
  fgColor: 'fg-default',
  textSize: 'body-xs-bold',
  noPad: true,
  noMinHeight: true,
  noWrap: true,
};

/**
 * Gives the second line of a tennis score, or an empty list for any other kind. The typeof tests
 * come before "in", which throws on a number or string, and null needs its own test because its
 * typeof is also "object". Games 4 and 3 with points "40" and "ad" become "Games 4-3" and "40-AD".
 */
function gamesAndPoints(one: ScoreValue, two: ScoreValue): DetailItem[] {
  if (typeof one !== 'object' || typeof two !== 'object' || !one || !two || !('set' in one && 'set' in two)) return [];
  return [{ tag: `Games ${one.game}-${two.game}` }, { tag: `${one.points}-${two.points}`.toUpperCase() }];
}

/** The middle of the horizontal layout: the start, or the state of play over the two scores. */
export function BoxScoreLiveDetails() {
  const box = useBoxScoreContext()._props;
  const { _classes, _competitorOne: one, _competitorTwo: two, _eventDetails, _isLive, _theme } = box;
  const stateOfPlay = useStateOfPlay();
  const whiteColor = useDarkColor('fg-default');
  const accentColor = useDarkColor('highlight-accent');
  // The minimal look is "md" whatever the box's size. Otherwise only a large box that isn't narrow
  // gets "2xl"; a large but narrow one falls back to "xl".
  const size: ScoreSize = box._type === 'minimal' ? 'md' : box.size === 'lg' && !box._isNarrow ? '2xl' : 'xl';
  const hasBases = _isLive && !!_eventDetails.onBase;

  return (
    <>
      <View className={_classes.horizontalCenterTop()}>
        {box._isPreGame ? <StartTime /> : <Details {...DETAILS_LINE} dividerColor="fg-subtle" list={stateOfPlay} />}
      </View>
      {box._hasScore && (
        <View className={_classes.horizontalCenterMiddle()}>
          <ScoreWithPossession position="left" size={size} score={mainScore(one?.score)} possession={one?.possession} />
          {hasBases ? (
            <BaseballDiamond
              width={box._type === 'minimal' ? 20 : 28}
              options={{ ..._eventDetails.onBase, colorScheme: _theme === 'dark' ? 'onDark' : undefined }}
            />
          ) : (
            <View className="mt-1 h-0.5 w-2.5 rounded-xs bg-fg-subtle" />
          )}
          <ScoreWithPossession
            position="right"
            size={size}
            score={mainScore(two?.score)}
            possession={two?.possession}
          />
        </View>
      )}
      <View className={_classes.horizontalCenterBottom()}>
        {_isLive && (
          <Details {...DETAILS_LINE} dividerColor="fg-subtle" list={gamesAndPoints(one?.score, two?.score)} />
        )}
        {box._hasLiveStream && (_isLive || box._isPreGame) && (
          <LiveStreamIndicator accentColor={accentColor} whiteColor={whiteColor} />
        )}
      </View>
    </>
  );
}
