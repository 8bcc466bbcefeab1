/*
 * Draws periods and totals as columns of two cells, and redraws as few of them as it can.
 * useScoreboard puts the props in an observable; a ColumnGroup listens for the ids of its columns,
 * and an ObservedColumn for its own data, its boldness and the animate flag. A new score thus
 * redraws one column, while the memo holds the others back. ScoreCell then chooses the drawing by
 * the cell's type.
 */
import { type Observable, useValue } from '@varantis/state';
import { memo, type ReactNode } from 'react';
import { View } from 'react-native';
import { useAnimatedNumber } from '../../core/AnimatedNumber';
import { Body } from '../../core/Typography';
import { Score, type ScoreProps } from '../Score';
import type { ScoreboardCell, ScoreboardColumn } from './columns';
import { type ScoreboardProps, type ScoreboardSize, useScoreboard } from './useScoreboard';

type Board = ReturnType<typeof useScoreboard>;
type Group = 'periodColumns' | 'summaryColumns';

/**
 * Kept apart from ScoreCell so that the number hook runs only for numeric cells. The counted text
 * goes to Score without `showAnimation`, since the counting is already the motion.
 */
function AnimatedScoreCell({ value, ...look }: ScoreProps & { value: number }) {
  const { displayText } = useAnimatedNumber(value, { duration: 300, format: 'integer' });
  return <Score {...look} score={displayText} />;
}

interface ScoreCellProps {
  cell: ScoreboardCell;
  size: ScoreboardSize;
  bold: boolean;
  animate: boolean;
}

function ScoreCell({ cell, size, bold, animate }: ScoreCellProps) {
  const look: ScoreProps = { size, variant: 'minimal', weight: bold ? 'bold' : 'regular', className: 'self-center' };
  switch (cell.type) {
    case 'empty':
      return (
        <Body size="xs" color="fg-moderate">
          ·
        </Body>
      );
    // The raised value is placed absolutely and takes no width, so the cell is centred on its main
    // figure.
    case 'superscript':
      return (
        <View>
          <Score {...look} score={cell.primary} />
          <View className="absolute -right-1 -top-0.5" style={{ transform: [{ scale: 0.8 }, { translateX: 3 }] }}>
            <Body size="xs" color="fg-moderate">
              {String(cell.superscript)}
            </Body>
          </View>
        </View>
      );
    // Only a number can be counted up; a text such as `40` or `AD` goes to Score as it is.
    case 'standard':
    case 'string':
      return cell.type === 'standard' && animate ? (
        <AnimatedScoreCell {...look} value={cell.value} />
      ) : (
        <Score {...look} score={cell.value} showAnimation={animate} />
      );
    // The cell carries `set`, `game` and `points` itself, so it can serve as the score; the sport
    // makes Score draw all three.
    case 'tennis':
      return <Score {...look} sport="tennis" score={cell} showAnimation={animate} />;
    default:
      return <View className="min-h-4" />;
  }
}

type ObservedColumnProps = Pick<Board, '$state'> &
  Board['_props'] & { group: Group; index: number; showHeader: boolean };

/**
 * The memo compares the spread props one by one, so they must keep their identity: a prop made
 * afresh on each render would redraw every column along with the board.
 */
const ObservedColumn = memo(function ObservedColumn(props: ObservedColumnProps) {
  const { $state, group, index, showHeader, _classes, _scoreSize, rowGap, headerMarginBottom } = props;
  // Read by position, so it can be undefined once the list has become shorter, hence the null
  // return below.
  const column = useValue($state[group][index] as unknown as Observable<ScoreboardColumn | undefined>);
  // The comparison sits inside the function, so a move from 0 to 1 changes the result for those
  // two period columns alone.
  const bold = useValue(() => group === 'summaryColumns' || $state.activeColumnIndex.get() === index);
  const animate = useValue($state.animate);
  if (!column) return null;
  return (
    <View
      // Bold figures need more air, or 7 runs, 9 hits and no error read as 790.
      className={_classes.column({ class: group === 'summaryColumns' && 'px-1' })}
      testID={`scoreboard-${column.id}`}
    >
      {showHeader && (
        <View className={_classes.headerCell()} style={{ marginBottom: headerMarginBottom }}>
          <Body size="xs" color="fg-default">
            {column.header ?? ''}
          </Body>
        </View>
      )}
      <View className={_classes.scoreCell()} style={{ marginBottom: rowGap }}>
        <ScoreCell cell={column.row1} size={_scoreSize} bold={bold} animate={animate} />
      </View>
      <View className={_classes.scoreCell()}>
        <ScoreCell cell={column.row2} size={_scoreSize} bold={bold} animate={animate} />
      </View>
    </View>
  );
});

function ColumnGroup({ $state, _props, group }: Board & { group: Group }) {
  // As one text, so that the group is drawn again only when columns come or go.
  const ids = useValue(() =>
    $state[group]
      .get()
      .map(({ id }) => id)
      .join(),
  );
  // The totals look at the period headers too. If only the periods have header texts, the summary
  // still keeps an empty header line, and its rows stay level with theirs.
  const showHeader = useValue(() =>
    [...$state.periodColumns.get(), ...(group === 'summaryColumns' ? $state.summaryColumns.get() : [])].some(
      ({ header }) => header,
    ),
  );
  // An empty group joins to an empty text. The ids are split at the commas again below, so no id
  // may contain one.
  if (!ids) return null;
  return (
    <View className={group === 'periodColumns' ? _props._classes.periodGroup() : _props._classes.summaryGroup()}>
      {ids.split(',').map((id, index) => (
        <ObservedColumn key={id} {..._props} $state={$state} group={group} index={index} showHeader={showHeader} />
      ))}
    </View>
  );
}

const ScoreboardPeriodGroup = (board: Board) => <ColumnGroup {...board} group="periodColumns" />;
const ScoreboardSummaryGroup = (board: Board) => <ColumnGroup {...board} group="summaryColumns" />;

function ScoreboardWrapper({
  children,
  _classes,
  className,
}: Pick<Board['_props'], '_classes' | 'className'> & { children?: ReactNode }) {
  return <View className={_classes.wrapper({ class: className })}>{children}</View>;
}

/** The scores period by period, one row for each competitor, with the totals at the end. */
export function Scoreboard(props: ScoreboardProps) {
  const board = useScoreboard(props);
  return (
    <ScoreboardWrapper _classes={board._props._classes} className={board._props.className}>
      <ScoreboardPeriodGroup {...board} />
      <ScoreboardSummaryGroup {...board} />
    </ScoreboardWrapper>
  );
}
