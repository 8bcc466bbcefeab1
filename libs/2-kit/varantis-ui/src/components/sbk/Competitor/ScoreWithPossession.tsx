/*
 * Draws a score together with the arrow that marks possession. The arrow stands beside the score
 * box, or inside it before the score when the name is stacked above. It is mounted with or without
 * possession and just changes opacity, so the layout holds still. The first draw shows the right
 * state at once, and fading begins with the first change after it.
 */
import { memo, useEffect, useState } from 'react';
import { Animated, Platform, View } from 'react-native';
import { cx } from '../../../styling/cx';
import { Icon } from '../../core/Icon/Icon';
import { Score, type ScoreSize } from '../Score';
import type { CompetitorProps } from './types';

interface ScoreWithPossessionProps extends Pick<
  CompetitorProps,
  'score' | 'inverse' | 'showAnimation' | 'sport' | 'possession' | 'variant' | 'scoreStacked'
> {
  hasScore?: boolean;
  size?: ScoreSize;
  forcedReadableToken?: string;
  /** The score stands close to the arrow's place, away from the name. */
  isTight?: boolean;
}

/**
 * In milliseconds, for fading in as well as out.
 */
const FADE_MS = 200;

/** Keeps its place while unseen, so that no score shifts when possession changes. */
const PossessionArrow = (props: ScoreWithPossessionProps & { flip?: boolean }) => {
  // The arrow points left when `flip` and `inverse` agree, and right when one of them is set
  // alone.
  const { possession, inverse, flip, scoreStacked, forcedReadableToken } = props;
  const toValue = possession ? 1 : 0;
  // Made by an initializer so that one animated value lasts for the arrow's whole life; a new one
  // per draw would lose a running fade.
  const [opacity] = useState(() => new Animated.Value(toValue));
  const [first] = useState(toValue);
  const [hasChanged, setHasChanged] = useState(false);
  // Set while drawing, which React allows under a condition that ends itself: once true, it isn't
  // set again. It stays true, so a return to the first state fades as well.
  if (toValue !== first && !hasChanged) setHasChanged(true);
  useEffect(() => {
    if (!hasChanged) return undefined;
    const fade = Animated.timing(opacity, { toValue, duration: FADE_MS, useNativeDriver: Platform.OS !== 'web' });
    fade.start();
    // Stops a running fade before the next starts, which then goes on from the opacity reached.
    return fade.stop;
  }, [hasChanged, opacity, toValue]);
  return (
    <Animated.View aria-hidden testID="possession-arrow" style={{ opacity, width: 16, alignItems: 'center' }}>
      <Icon
        name={!!flip === !!inverse ? 'icon_ui_triangle_sm_left' : 'icon_ui_triangle_sm_right'}
        size="md"
        color={(!scoreStacked && forcedReadableToken?.replace('text-', '')) || 'highlight-accent'}
      />
    </Animated.View>
  );
};

/**
 * `memo` compares each prop on its own, so callers should spread the values. A score given as a
 * new object counts as a change.
 */
export const ScoreWithPossession = memo((props: ScoreWithPossessionProps) => {
  const { score, inverse, showAnimation, sport, variant, hasScore, size, scoreStacked, isTight } = props;
  // A score of 0 is a value and is drawn; just null and undefined are not.
  const hasValue = score !== null && score !== undefined;
  const row = cx('items-center', inverse ? 'flex-row-reverse' : 'flex-row');
  const margin = variant !== 'vertical' && (inverse || isTight ? 'ml-2xs' : 'mr-2xs');
  return (
    <View className={row}>
      {(hasScore || hasValue) && (
        <View className={cx(row, scoreStacked ? 'min-w-16 grow justify-end' : margin)}>
          {hasValue && scoreStacked && <PossessionArrow {...props} flip />}
          {hasValue && (
            <Score
              score={score}
              showAnimation={showAnimation}
              sport={sport}
              size={size}
              {...(scoreStacked && { variant: 'minimal' })}
            />
          )}
        </View>
      )}
      {!scoreStacked && <PossessionArrow {...props} />}
    </View>
  );
});
ScoreWithPossession.displayName = 'ScoreWithPossession';
