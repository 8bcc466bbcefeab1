/*
 * Draws the strip as one animated scroll view in which all slides are mounted. Each slide reports
 * its width by index, and the scroll handler reports the offset, from which the hook derives the
 * active slide and the edges. The ref must reach the scroll view, or controls and dots could not
 * move it.
 */
import type { Ref } from 'react';
import Animated from 'react-native-reanimated';
import { Slide } from './Slide';
import { SCROLL_INTERVAL, stripAccessibility, stripProps } from './stripProps';
import type { StrategyProps } from './types';

/** Draws every slide at once. */
export function CarouselEager(props: StrategyProps) {
  const { childArray, totalItems, nativeScroll, itemSpacing, slideStyle, contentStyle, itemsDescription } = props;
  return (
    <Animated.ScrollView
      ref={nativeScroll.scrollViewRef as unknown as Ref<Animated.ScrollView>}
      {...stripProps}
      {...stripAccessibility(itemsDescription)}
      contentContainerStyle={contentStyle}
      scrollEventThrottle={SCROLL_INTERVAL}
      onScroll={nativeScroll.scrollHandler}
      onMomentumScrollEnd={nativeScroll.handleMomentumScrollEnd}
      {...props.snapProps}
    >
      {childArray.map((child, index) => (
        <Slide
          key={index}
          index={index}
          total={totalItems}
          itemSpacing={itemSpacing}
          slideStyle={slideStyle}
          onItemLayout={nativeScroll.handleItemLayout}
        >
          {child}
        </Slide>
      ))}
    </Animated.ScrollView>
  );
}
