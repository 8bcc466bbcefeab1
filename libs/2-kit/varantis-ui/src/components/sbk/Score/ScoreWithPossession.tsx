/*
 * Draws one side's score from an observable prop, with a possession marker if wanted. The row
 * packs towards the inner edge, where the figure stands last on the left side and first on the
 * right, so the figure keeps its place when the marker comes or goes.
 */
import { View } from 'react-native';
import { type ObservableProp, useObservableProp } from '../../../hooks/useObservableProp';
import { cx } from '../../../styling/cx';
import { useDarkColor } from '../../../utilities/darkTokens';
import { Icon } from '../../core/Icon';
import { Score } from './Score';
import type { ScoreProps, ScoreValue, ScoreVariant } from './types';

export interface ScoreWithPossessionProps extends Pick<ScoreProps, 'size' | 'sport' | 'competitionType'> {
  score?: ObservableProp<ScoreValue>;
  possession?: boolean;
  position: 'left' | 'right';
  scoreVariant?: ScoreVariant;
}

/** A box score's figure; the marker stands on its outer side and points at it. */
export function ScoreWithPossession({
  score,
  possession,
  position,
  scoreVariant = 'minimal',
  ...rest
}: ScoreWithPossessionProps) {
  const value = useObservableProp<ScoreValue>(score);
  const color = useDarkColor('highlight-accent');
  const isLeft = position === 'left';
  // The shift of 6 brings the triangle closer to the figure: rightwards on the left side,
  // leftwards on the right.
  const marker = possession && (
    <Icon
      decorative
      name={isLeft ? 'icon_ui_triangle_sm_right' : 'icon_ui_triangle_sm_left'}
      size="md"
      color={color}
      style={{ transform: [{ translateX: isLeft ? 6 : -6 }] }}
    />
  );
  return (
    <View className={cx('flex-1 flex-row items-center gap-2xs', isLeft ? 'justify-end' : 'justify-start')}>
      {isLeft && marker}
      <Score {...rest} score={value} variant={scoreVariant} />
      {!isLeft && marker}
    </View>
  );
}
