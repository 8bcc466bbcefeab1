/*
 * Draws the bar in one of two forms from the same item props. useNav works out the items and the
 * active id, and each item is marked selected by comparing its id with that one. A simple bar puts
 * the items straight into a plain container; otherwise they go into NavScroller, with useNavScroll
 * handling position and paging.
 */
import { View } from 'react-native';
import { cx } from '../../../styling/cx';
import { semanticBgColorClasses } from '../../../theme/semanticClasses';
import { NavItem } from './NavItem';
import { NavScroller } from './NavScroller';
import { NavSimpleContainer } from './NavSimpleContainer';
import { navStyles } from './navStyles';
import type { NavProps } from './types';
import { useNav } from './useNav';
import { useNavScroll } from './useNavScroll';

/** A row of tabs, pills or stacked icons; it tells its owner which one the player chooses. */
export function Nav(props: NavProps) {
  const { barId, state, activeId, navItemsProps, variant, type, size } = useNav(props);
  // Called before the branch on `simple` although only the scrolling bar uses it: hooks must run
  // in the same order on every render, also when `simple` changes.
  const scroll = useNavScroll(state.slideTo);
  const { fullWidth, equalWidth, forceMaxWidth, showBottomBorder, bgColor } = props;
  const testID = props.testID ?? props['data-testid'];
  // A colour name with no entry in the table gives undefined and so no background class.
  const background = bgColor ? semanticBgColorClasses[bgColor] : undefined;

  if (props.simple) {
    return (
      <NavSimpleContainer
        {...{ variant, type, size, showBottomBorder, fullWidth, equalWidth, forceMaxWidth }}
        className={cx(background, props.className)}
        id={barId}
        testID={testID}
        role="menubar"
        aria-label={props.accessibilityLabel}
        style={props.style}
      >
        {navItemsProps.map((item) => (
          <NavItem key={item.id} {...item} selected={item.id === activeId} />
        ))}
      </NavSimpleContainer>
    );
  }

  // Each item sits in a View of its own so that holdItem can keep it by position. The ref callback
  // is new on every render, so React calls the old one with null and the new one with the view;
  // holdItem has to cope with both.
  const styles = navStyles({ variant, type, size, showBottomBorder, fullWidth, equalWidth, forceMaxWidth });
  return (
    <View
      id={barId}
      testID={testID}
      className={cx(styles.wrapper(), background, showBottomBorder && 'border-b border-fg-minimal', props.className)}
      style={props.style}
    >
      <NavScroller nav={props} scroll={scroll} innerClassName={styles.innerNav()}>
        {navItemsProps.map((item, position) => (
          <View
            key={item.id}
            className={equalWidth ? 'min-w-0 flex-1' : 'shrink-0'}
            ref={(view) => scroll.holdItem(position, view)}
          >
            <NavItem {...item} selected={item.id === activeId} />
          </View>
        ))}
      </NavScroller>
    </View>
  );
}
