/*
 * Lays cells on one line that does not wrap, and puts empty views where a cell starts further on
 * than the one before it ended.
 */
import { Children, isValidElement } from 'react';
import type { ReactElement, ReactNode, Ref } from 'react';
import { View } from 'react-native';
import type { ViewProps } from 'react-native';
import { useGridColumns } from './GridContext';
import { resolveColStart, resolveEffectiveSpan, toPercent } from './gridMath';
import type { Placement } from './gridMath';

interface GridRowProps extends ViewProps {
  ref?: Ref<View>;
  minHeight?: number;
}

/**
 * Placement is read from the direct children's props, so a component wrapped around a cell must
 * carry them itself or it counts as one column without a start.
 */
const placeChildren = (children: ReactNode, columns: number): ReactElement[] => {
  const placed: ReactElement[] = [];
  let nextFree = 1;
  for (const child of Children.toArray(children)) {
    if (!isValidElement<Placement>(child)) continue;
    const start = resolveColStart(child.props.colStart, columns);
    const span = resolveEffectiveSpan(child.props, columns);
    // A start of 0 means "follow on" and never makes a spacer. With column 3 free and a start of
    // 7, the spacer is 7 - 3 = 4 columns wide.
    if (start > nextFree) {
      placed.push(<View key={`spacer-${nextFree}`} style={{ width: toPercent(start - nextFree, columns) }} />);
    }
    placed.push(child);
    nextFree = (start || nextFree) + span;
  }
  return placed;
};

/** One line of cells, each of which may start at a column of its own. */
export const GridRow = ({ minHeight, className, style, children, ...rest }: GridRowProps) => {
  const columns = useGridColumns();
  return (
    <View
      {...rest}
      className={className}
      style={[{ flexDirection: 'row', width: '100%' }, minHeight ? { minHeight } : null, style]}
    >
      {placeChildren(children, columns)}
    </View>
  );
};
GridRow.displayName = 'GridRow';
