/*
 * Lays the two competitors over each other beside a scoreboard with a column for each period and
 * for the summary. The columns are built first, because their number and width decide how much
 * room the names get. When there are too many, the layout turns dense: early periods are dropped,
 * and names lose their nickname and then their logo. The active column is found among all the
 * periods and then shifted by the number dropped, so both must use the same first index.
 */
import { View } from 'react-native';
import { cx } from '../../../styling/cx';
import { Body } from '../../core/Typography';
import { EventDetails } from '../EventDetails';
import { looksOf } from '../Teams';
import { buildColumns, getActiveColumnIndex, Scoreboard, type ScoreboardColumn } from '../Scoreboard';
import { BoxScorePossessionArrow, CompetitorLogo, useCompetitor } from './BoxScoreCompetitor';
import { displayNameOf } from './competitorInfo';
import { mainScore } from './makeAriaLabel';
import { type LayoutProps, Surface } from './Surface';
import type { BoxScoreCompetitorData } from './types';
import { useBoxScoreContext } from './useBoxScore';

type Box = ReturnType<typeof useBoxScoreContext>['_props'];

/** Paddings and the gap beside the names, and what one column takes where there are many. */
const WIDTHS = { around: 40, period: 15, summary: 23, secondDigit: 7 };
/** What the names need: in full with a logo, or only their short form, with and without it. */
const NAME = { full: 90, withLogo: 62, short: 44 };

function CompetitorRow({
  competitor,
  bothResolved,
  room,
  isLast,
}: {
  /**
   * May be undefined; the row still takes its half of the height.
   */
  competitor?: BoxScoreCompetitorData;
  /** Logos and short names are shown for both sides or for neither. */
  bothResolved: boolean;
  /**
   * The width left for the name and logo, or Infinity when the layout isn't dense and nothing has
   * to give way.
   */
  room: number;
  isLast?: boolean;
}) {
  const { box, info, color } = useCompetitor(competitor);
  // Unless both sides are resolved, these stay undefined and the row falls back to the display
  // name, then to the search text. With them, a room of 100 gives abbreviation, nickname and logo,
  // 70 gives abbreviation and logo, and 50 the abbreviation only.
  const { abbreviation, nickName } = (bothResolved && info.teamInfo) || {};
  return (
    <View className={cx('flex-1 flex-row items-center gap-xs overflow-hidden', isLast && '-mt-1')}>
      {bothResolved && room >= NAME.withLogo && <CompetitorLogo info={info} size={20} />}
      <Body size="md-bold" color={box._type === 'minimal' ? 'fg-default' : color} numberOfLines={1} className="shrink">
        {abbreviation && nickName
          ? `${abbreviation}${room < NAME.full ? '' : ` ${nickName}`}`
          : (displayNameOf(competitor) ?? info.teamSearch)}
      </Body>
      <View className="-mr-xs">
        <BoxScorePossessionArrow visible={competitor?.possession} direction="left" color="highlight-accent" />
      </View>
    </View>
  );
}

/**
 * Returns an index into all period columns, counted from 0, or null for no highlight. The caller's
 * own index comes first, and comparing it with undefined lets 0 through. Tennis sets count from 1,
 * so set 3 is index 2.
 */
function activeColumn({ activeColumnIndex, _isLive, _eventDetails, _gameState = '', sport }: Box, headers: unknown[]) {
  if (!_isLive) return null;
  if (activeColumnIndex !== undefined) return activeColumnIndex;
  if (_eventDetails.tennisSet) return _eventDetails.tennisSet - 1;
  // Extra time is the last column, whatever number it bears: "OT2" is not the second period.
  if (/^(OT|ET|PK)/i.test(_gameState)) return headers.length - 1;
  // Only the part before the first "|" names the period; the rest is left out of the lookup.
  return getActiveColumnIndex(_gameState.split('|')[0], sport) ?? null;
}

/**
 * Before the game both lists are empty. Afterwards the summary scores are used if either side has
 * them and the match is live or the sport keeps them to the end. Failing that, a single column
 * shows the main score, provided there is one.
 */
function columnsOf(box: Box) {
  const { _competitorOne: one, _competitorTwo: two, sport } = box;
  if (box._isPreGame) return { periodColumns: [], summaryColumns: [] };
  const periodColumns = buildColumns(one?.periodScores, two?.periodScores, false, box.periodHeaders);
  const { keepsSummary, summaryHeaders, scoreHeader } = looksOf(sport);
  const hasSummary = box._isLive || keepsSummary;
  const summaryColumns =
    hasSummary && (one?.summaryScores || two?.summaryScores)
      ? buildColumns(one?.summaryScores, two?.summaryScores, true, summaryHeaders)
      : box._hasScore
        ? buildColumns([mainScore(one?.score)], [mainScore(two?.score)], true, [scoreHeader])
        : [];
  return { periodColumns, summaryColumns };
}

/**
 * True if either cell of the column has a value longer than one character. Cells without a value
 * don't count.
 */
const hasTwoDigits = ({ row1, row2 }: ScoreboardColumn) =>
  [row1, row2].some((cell) => 'value' in cell && String(cell.value).length > 1);

function BoxScoreVerticalInner() {
  const box = useBoxScoreContext()._props;
  const { _competitorOne: one, _competitorTwo: two, _eventDetails, _containerWidth } = box;
  // The hook is called once for each side whether or not there is a competitor, which keeps the
  // order of hooks fixed.
  const sides = [useCompetitor(one).info, useCompetitor(two).info];
  const bothResolved = sides.every(({ teamInfo, resolvedLeague }) => teamInfo && resolvedLeague);
  const { periodColumns, summaryColumns } = columnsOf(box);
  const count = periodColumns.length + summaryColumns.length;
  // Up to a width of 520 the eighth column makes the layout dense, above it the thirteenth.
  const isDense = count > (_containerWidth > 520 ? 12 : 7);
  // Three summary columns, one of them with a two-digit value, take 3 * 23 + 7 = 76.
  const summaryWidth =
    summaryColumns.length * WIDTHS.summary + summaryColumns.filter(hasTwoDigits).length * WIDTHS.secondDigit;
  // A width not yet measured becomes Infinity, so no period is dropped until the real one is
  // known.
  const room = (_containerWidth || Infinity) - WIDTHS.around - summaryWidth;
  // A long match pushes its first periods out, not the names.
  const first = isDense ? Math.max(0, periodColumns.length - Math.floor((room - NAME.short) / WIDTHS.period)) : 0;
  // At a width of 360 with a summary of 76, the room is 244. Of 15 periods, (244 - 44) / 15 lets
  // 13 stay, so the first 2 go and the names get 244 - 195 = 49: the short form without a logo.
  const nameRoom = isDense ? room - (periodColumns.length - first) * WIDTHS.period : Infinity;
  // Found among all periods, before any are cut off. With 2 dropped, index 14 is handed to the
  // scoreboard as 12.
  const active = activeColumn(box, periodColumns);

  return (
    <View className="w-full max-w-xl gap-2xs px-md">
      <EventDetails
        {..._eventDetails}
        sport={box.sport}
        competitionType={box.competitionType}
        home={one}
        away={two}
        startTime={box._startTime}
        gameState={box._isLive || box._isPreGame ? box._gameState : 'Final'}
        hasLivestream={box._hasLiveStream && (box._isLive || box._isPreGame)}
        fgColor="fg-default"
        dividerColor="fg-subtle"
        noPad
      />
      {/* With room for the columns' names, which come with the first score. */}
      <View className={cx('flex-row items-end gap-xs', box._isLive && 'min-h-18')}>
        <View className={cx('min-w-0 flex-1 gap-2xs', isDense ? 'h-12' : 'h-14')}>
          <CompetitorRow competitor={one} bothResolved={bothResolved} room={nameRoom} />
          <CompetitorRow competitor={two} bothResolved={bothResolved} room={nameRoom} isLast />
        </View>
        <Scoreboard
          size={isDense ? 'xs' : 'sm'}
          periodColumns={periodColumns.slice(first)}
          summaryColumns={summaryColumns}
          activeColumnIndex={active === null ? null : active - first}
          animate={box._isLive}
        />
      </View>
    </View>
  );
}

/** One competitor over the other, beside their scores period by period. */
export function BoxScoreVertical({ className, ...layout }: LayoutProps) {
  // The caller's class goes through the style function with the padding, not beside it, so both
  // are combined with the slot's own classes.
  const { _classes } = useBoxScoreContext()._props;
  return (
    <Surface {...layout} className={_classes.verticalWrapper({ class: ['py-xs', className] })}>
      <BoxScoreVerticalInner />
    </Surface>
  );
}
