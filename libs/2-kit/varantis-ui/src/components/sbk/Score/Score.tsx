/*
 * Draws a score as bare text, in a box, as three tennis figures or with a raised second value.
 * Score picks the form from the value and the sport. The tennis form is made of three
 * ScoreNumbers, each with its own useScore, so each figure tracks its own changes;
 * ScoreSuperscript goes without that hook and changes at once.
 */
import { View } from 'react-native';
import Animated from 'react-native-reanimated';
import { cx } from '../../../styling/cx';
import { Typography } from '../../core/Typography';
import { getScoreClassName, gradientFill, scoreTypeSize, superscriptStyle } from './scoreStyles';
import { looksOf } from '../Teams';
import type { ScoreProps, SuperscriptScore, TennisScore } from './types';
import { useScore } from './useScore';

const LAYER = 'absolute inset-0 items-center justify-center';
const WITHOUT_BOX = 'min-w-0 border-0 bg-transparent px-0';

/**
 * Null and undefined give an empty text, and `adv` becomes `ADV`.
 */
const textOf = (value: unknown) => (value === 'empty' ? '·' : String(value ?? '').toUpperCase());

const LoadingBox = ({ classes }: { classes: string }) => (
  <View
    role="progressbar"
    aria-busy
    aria-label="Score loading"
    className={cx(classes, 'mt-1 border-transparent bg-bg-layer-two')}
  />
);

function ScoreNumber(props: ScoreProps) {
  const { variant = 'default', weight = 'bold', font = 'display', _subdued = false } = props;
  const state = useScore(props)._props;
  // This is the score as useScore returns it, not the one in the props: the hook reduces an object
  // to its points.
  const { score, size, displayScore, oldScore, animating, _classes, _customStyle } = state;
  // Stands below the hook call, as hooks must run on every render, and above the skeleton test, so
  // a missing score draws no loading box either.
  if (score == null) return null;
  if (state.skeleton) return <LoadingBox classes={_classes} />;

  const text = {
    variant: font,
    size: scoreTypeSize(size, font, weight),
    color: _subdued ? 'fg-moderate' : variant === 'default' ? 'highlight-accent' : 'fg-default',
    numberOfLines: 1,
    className: cx('text-center', size === 'xs' && '-mt-[1px]', state._displayClassName),
  };
  const shown = textOf(displayScore);

  // This form leaves out the box classes, so `className` is added by hand; in the boxed form
  // `_classes` already holds it.
  if (variant === 'minimal' && !_subdued) {
    return (
      <View className={cx('self-start', props.className)} style={_customStyle}>
        <Typography {...text} style={gradientFill}>
          {shown}
        </Typography>
      </View>
    );
  }
  // During a roll the text in the normal flow turns invisible but stays in place, since the two
  // absolute layers would give the box no width.
  return (
    <View
      className={cx(_classes, 'relative items-center overflow-hidden', _subdued && WITHOUT_BOX)}
      style={_customStyle}
    >
      {animating && (
        // The key starts the roll anew when the next value comes before it has ended.
        <View key={shown} aria-hidden className="absolute inset-0">
          <Animated.View className={LAYER} style={state.animIn.style}>
            <Typography {...text}>{shown}</Typography>
          </Animated.View>
          <Animated.View className={LAYER} style={state.animOut.style}>
            <Typography {...text}>{textOf(oldScore)}</Typography>
          </Animated.View>
        </View>
      )}
      <Typography {...text} className={cx(text.className, animating && 'opacity-0')}>
        {shown}
      </Typography>
    </View>
  );
}

/**
 * Only the points may have a box. Sets and games are subdued, which also takes them past the
 * minimal branch of ScoreNumber, so they can roll even in that variant.
 */
function ScoreAsTennis(props: ScoreProps) {
  if (typeof props.score !== 'object' || !props.score) return null;
  const { set, game, points } = props.score as TennisScore;
  return (
    <View className="flex-row items-center gap-xs">
      <ScoreNumber {...props} score={set} _subdued weight="regular" />
      <ScoreNumber {...props} score={game} _subdued />
      <ScoreNumber {...props} score={points} _subdued={false} />
    </View>
  );
}

function ScoreSuperscript({
  score,
  size = 'xs',
  variant = 'default',
  skeleton = false,
  weight = 'bold',
  font = 'display',
  className = '',
  style,
}: ScoreProps) {
  if (typeof score !== 'object' || !score) return null;
  // The fixed length of 2 gives the narrow box, whatever the two values hold.
  const box = getScoreClassName({ size, variant, scoreLength: 2, _isWeb: false });
  if (skeleton) return <LoadingBox classes={box} />;

  const { primary, superscript } = score as SuperscriptScore;
  const isMinimal = variant === 'minimal';
  const text = {
    variant: font,
    size: scoreTypeSize(size, font, weight),
    color: variant === 'default' ? 'highlight-accent' : 'fg-default',
    numberOfLines: 1,
    style: isMinimal ? gradientFill : undefined,
  };
  return (
    <View className={cx(!isMinimal && `${box} items-center overflow-hidden`, className)} style={style}>
      <View className="flex-row items-baseline">
        <Typography {...text}>{String(primary)}</Typography>
        <View style={superscriptStyle(size, font)}>
          <Typography {...text}>{String(superscript)}</Typography>
        </View>
      </View>
    </View>
  );
}

/** One competitor's score, in the form that its value calls for. */
export function Score(props: ScoreProps) {
  const { score, sport } = props;
  // `typeof null` is 'object' too, hence the second test. A tennis score without its sport falls
  // through to ScoreNumber, which draws the points alone.
  if (typeof score === 'object' && score) {
    if (looksOf(sport).hasThreeFigures) return <ScoreAsTennis {...props} />;
    if ('primary' in score && 'superscript' in score) return <ScoreSuperscript {...props} />;
  }
  return <ScoreNumber {...props} />;
}
