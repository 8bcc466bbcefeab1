/*
 * Lays out a list row: a leading slot, a main column and a trailing slot. With swipe options, the
 * same row lies over them inside a gesture area and slides aside to show them. The measured width
 * of the options goes to useSwipeRow, which limits the drag by it and reports whether they are
 * revealed.
 */
import { isValidElement, type ReactNode } from 'react';
import { Platform, View, type ViewStyle } from 'react-native';
import { cx } from '../../../styling/cx';
import { GestureArea } from '../Gesture/GestureArea';
import { SwipeOptions, type SwipeOption, type SwipeOptionRecord } from '../SwipeOptions/SwipeOptions';
import { ItemSlot } from './ItemSlot';
import { itemStyles } from './itemStyles';
import { useSwipeRow } from './useSwipeRow';

type Spacing = '2xs' | 'xs' | 'sm' | 'md' | 'lg' | 'xl';

interface ItemProps {
  /** The rows of the main column. */
  children?: ReactNode;
  leading?: ReactNode;
  trailing?: ReactNode;
  /** Actions behind the row's end; a swipe shows them. */
  swipeOptions?: SwipeOption[];
  verticalAlignment?: 'top' | 'center' | 'bottom';
  colSpacing?: Spacing;
  rowSpacing?: Spacing;
  className?: string;
  testID?: string;
}

/**
 * Hidden this way the options keep their size, so `onLayout` can still measure them, yet they take
 * no focus.
 */
const hiddenOnWeb = { visibility: 'hidden' } as unknown as ViewStyle;

export function Item(props: ItemProps) {
  const { children, leading, trailing, swipeOptions = [], verticalAlignment, colSpacing, rowSpacing } = props;
  const styles = itemStyles({ verticalAlignment, colSpacing, rowSpacing });
  // Called before the early return below, because hooks must run in the same order on each render;
  // without options it is merely disabled.
  const row = useSwipeRow(swipeOptions.length > 0);

  const inner = (
    <View className={styles.inner()}>
      <ItemSlot slot={leading} className={styles.slotWrapper()} />
      <View className={styles.mainArea()}>{children}</View>
      <ItemSlot slot={trailing} className={styles.slotWrapper()} />
    </View>
  );
  if (swipeOptions.length === 0) {
    return (
      <View className={cx(styles.base(), props.className)} testID={props.testID}>
        {inner}
      </View>
    );
  }

  // A pressed option closes the row first and then runs its own handler. Options given as elements
  // stay as they are, so pressing one does not close the row through this wrapper.
  const options = swipeOptions.map((option): SwipeOption => {
    if (isValidElement(option)) return option;
    const record = option as SwipeOptionRecord;
    return {
      ...record,
      onClick: (press) => {
        row.close();
        record.onClick?.(press);
      },
    };
  });
  // The options come first so that the row is drawn over them. Until their width is known it
  // counts as 0, and the drag stays off.
  return (
    <View className={cx(styles.base(), props.className)} testID={props.testID}>
      <View
        className="absolute bottom-0 right-0 top-0"
        style={Platform.OS === 'web' && !row.isRevealed ? hiddenOnWeb : undefined}
        aria-hidden={!row.isRevealed}
        importantForAccessibility={row.isRevealed ? 'auto' : 'no-hide-descendants'}
        onLayout={(event) => row.setOptionsWidth(event.nativeEvent.layout.width)}
      >
        <SwipeOptions options={options} />
      </View>
      <GestureArea gesture={row.gesture} position={row.position}>
        {inner}
      </GestureArea>
    </View>
  );
}
