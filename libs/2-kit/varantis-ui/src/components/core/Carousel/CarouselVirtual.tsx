/*
 * Draws the strip as a FlashList, which recycles slide views, so a view may show another slide
 * later. Scroll and layout events pass through the tracking hook to the shared scroll state.
 * Slides without a known width are placed by the average: with widths 100 and 140 known and no
 * spacing or padding, slide index 3 is taken to start at 360, so a jump to it is an estimate.
 */
import type { ReactElement, Ref } from 'react';
import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { Slide } from './Slide';
import { SCROLL_INTERVAL, stripAccessibility, stripProps } from './stripProps';
import type { StrategyProps } from './types';
import { useScrollTracking } from './useScrollTracking';

/** Reuses the views of slides that leave the strip. It scrolls freely: reused views have no stops to snap to. */
export function CarouselVirtual(props: StrategyProps) {
  const { childArray, totalItems, nativeScroll, itemSpacing, slideStyle, contentStyle, itemsDescription, listRef } =
    props;
  const { onScroll, onItemLayout, onMomentumScrollEnd } = useScrollTracking(nativeScroll);
  return (
    <FlashList
      ref={listRef as Ref<FlashListRef<ReactElement>>}
      {...stripProps}
      {...stripAccessibility(itemsDescription)}
      data={childArray}
      keyExtractor={(_slide, index) => String(index)}
      contentContainerStyle={contentStyle}
      scrollEventThrottle={props.scrollEventThrottle ?? SCROLL_INTERVAL}
      onScroll={onScroll}
      onMomentumScrollEnd={onMomentumScrollEnd}
      renderItem={({ item, index }) => (
        <Slide
          index={index}
          total={totalItems}
          itemSpacing={itemSpacing}
          slideStyle={slideStyle}
          onItemLayout={onItemLayout}
        >
          {item}
        </Slide>
      )}
    />
  );
}
