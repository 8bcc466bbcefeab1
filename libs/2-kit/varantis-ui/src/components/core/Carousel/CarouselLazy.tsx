/*
 * Draws the strip as a FlatList, which mounts slides in batches as the strip comes near them.
 * Scroll and layout events pass through the tracking hook on their way to the shared scroll state.
 * The list ref lets controls and dots scroll by offset, even to slides not laid out so far.
 */
import type { ReactElement, Ref } from 'react';
import { FlatList } from 'react-native';
import { Slide } from './Slide';
import { SCROLL_INTERVAL, stripAccessibility, stripProps } from './stripProps';
import type { StrategyProps } from './types';
import { useScrollTracking } from './useScrollTracking';

const FIRST_SLIDES = 3;
/**
 * FlatList counts this in visible lengths: 11 covers the strip itself and five strip widths on
 * either side.
 */
const WINDOW = 11;

/** Draws the slides near the strip and keeps those it has drawn. */
export function CarouselLazy(props: StrategyProps) {
  const { childArray, totalItems, nativeScroll, itemSpacing, slideStyle, contentStyle, itemsDescription, listRef } =
    props;
  const { onScroll, onItemLayout, onMomentumScrollEnd } = useScrollTracking(nativeScroll);
  // One number sets both the first render and each later batch: initialNumToRender 5 draws five
  // slides at first and then at most five per batch.
  const batch = props.initialNumToRender ?? FIRST_SLIDES;
  return (
    <FlatList
      ref={listRef as Ref<FlatList<ReactElement>>}
      {...stripProps}
      data={childArray}
      keyExtractor={(_slide, index) => String(index)}
      contentContainerStyle={contentStyle}
      initialNumToRender={batch}
      maxToRenderPerBatch={batch}
      windowSize={props.windowSize ?? WINDOW}
      removeClippedSubviews={false}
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
      {...props.snapProps}
      {...stripAccessibility(itemsDescription)}
    />
  );
}
