/*
 * Turns the props of a match into a skeleton, a message, a blank box or one of four layouts.
 * useBoxScore derives state, classes and competitors from the props and the measured width; its
 * result is read here and also put into context for the layouts. The width comes from the onLayout
 * of the ready content, so a match is first rendered with a width of 0 and again once the real one
 * has settled.
 */
import { useEffect, useRef, useState } from 'react';
import { type LayoutChangeEvent, View } from 'react-native';
import { Pressable } from '../../core/Pressable';
import { Body } from '../../core/Typography';
import { BoxScoreHorizontal } from './BoxScoreHorizontal';
import { BoxScoreHorizontalCompact } from './BoxScoreHorizontalCompact';
import { BoxScoreLivePaginated } from './BoxScoreLivePaginated';
import { BoxScoreSkeleton } from './BoxScoreSkeleton';
import { BoxScoreVertical } from './BoxScoreVertical';
import { makeAriaLabel } from './makeAriaLabel';
import type { BoxScoreProps } from './types';
import { BoxScoreProvider, useBoxScore, useBoxScoreContext } from './useBoxScore';

/**
 * Reports a width once it has stood for 100 ms. Each new layout restarts the wait, so a resize in
 * many steps ends in one render.
 */
function useSettledWidth() {
  const [width, setWidth] = useState(0);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  const onLayout = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    // Runs before the check for 0, so a page that gets covered also drops a width still waiting,
    // and the last settled one stays.
    clearTimeout(timer.current);
    // A covered page measures 0 in the browser.
    if (layout.width > 0) timer.current = setTimeout(() => setWidth(layout.width), 100);
  };
  return { width, onLayout };
}

/**
 * The small size is tested first and wins over the variant: small and vertical together give the
 * compact layout. Reads the context, so it must be rendered inside BoxScoreProvider.
 */
function Layout() {
  const { size, variant, height, disablePagination, onSwipe, _isLive, _fades, _patterns } = useBoxScoreContext()._props;
  const layout = { fades: _fades, patterns: _patterns, height };
  if (size === 'sm') return <BoxScoreHorizontalCompact {...layout} />;
  if (variant !== 'horizontal') return <BoxScoreVertical {...layout} />;
  return _isLive && !disablePagination ? (
    <BoxScoreLivePaginated {...layout} onSwipe={onSwipe} />
  ) : (
    <BoxScoreHorizontal {...layout} />
  );
}

/** Two competitors with their start time or their score. */
export function BoxScore(props: BoxScoreProps) {
  const { width, onLayout } = useSettledWidth();
  const boxScore = useBoxScore(props, width);
  const box = boxScore._props;
  const { _state, _classes, _competitorOne: competitorOne, _competitorTwo: competitorTwo, onClick } = box;

  // This return and the next come before the provider is rendered, which is why the skeleton gets
  // all it needs as props.
  if (_state === 'loading') {
    const { variant, size, animation, height } = box;
    return (
      <View className={_classes.root()}>
        <BoxScoreSkeleton
          {...{ variant, size, animation, height, _classes }}
          hasEventInfo={!!(props.title || props.description)}
        />
      </View>
    );
  }
  if (_state !== 'ready') {
    const message = _state === 'empty' ? props.emptyStateMessage : props.failureStateMessage;
    return (
      <View className={_classes.root({ class: 'items-center justify-center' })} style={{ minHeight: box._minHeight }}>
        {!!message && (
          <Body size="md" color="fg-moderate">
            {message}
          </Body>
        )}
      </View>
    );
  }

  const label = makeAriaLabel({
    competitorOne,
    competitorTwo,
    isLive: box._isLive,
    isPreGame: box._isPreGame,
    isHomeFirst: props.isHomeFirst,
    gameState: box._gameState,
    date: box._startTime,
    hasLiveStream: box._hasLiveStream,
  });
  const content = (
    <View className={_classes.root()} onLayout={onLayout}>
      <Layout />
    </View>
  );
  // Both wrappers carry the label, which speaks for the whole box in place of its separate texts.
  // Without onClick the box is a plain group and not a button.
  return (
    <BoxScoreProvider value={boxScore}>
      {onClick ? (
        <Pressable
          testID="box-score"
          role="button"
          aria-label={label}
          className={_classes.content({ class: 'vui-focus-inset' })}
          onPress={() => onClick(competitorOne && competitorTwo ? [competitorOne, competitorTwo] : [], props.id)}
        >
          {content}
        </Pressable>
      ) : (
        <View testID="box-score" accessible role="group" aria-label={label} className={_classes.content()}>
          {content}
        </View>
      )}
    </BoxScoreProvider>
  );
}
