/*
 * Draws grey placeholder blocks in the rough shape of the box score that will replace them. One
 * exported component picks among four private shapes by size and variant, and hands each the full
 * set of props. The compact shapes have fixed block sizes and ignore the height, while the larger
 * ones apply it to their wrapper.
 */
import { View } from 'react-native';
import { Skeleton, type SkeletonProps } from '../../core/Skeleton';
import type { BoxScoreStyles } from './boxScoreStyles';
import type { BoxScoreProps } from './types';

interface Props extends Pick<BoxScoreProps, 'variant' | 'size' | 'animation' | 'height'> {
  /**
   * Read only by the larger horizontal shape, where it adds two short bars above the score block.
   */
  hasEventInfo?: boolean;
  _classes: ReturnType<typeof BoxScoreStyles>;
}

/**
 * The caller's props come last and win over the defaults. An explicit undefined wins too: the
 * vertical shape passes rounded={undefined} to drop the "sm" corners.
 */
const Block = (props: SkeletonProps) => <Skeleton testID="skeleton" rounded="sm" {...props} />;

/**
 * Shared by both compact shapes, so that they have the same padding.
 */
const COMPACT_ROW = 'w-full flex-row items-center justify-between px-sm py-2xs';

const CompactHorizontalSkeleton = ({ animation }: Props) => (
  <View className={COMPACT_ROW}>
    <Block animation={animation} width={48} height={32} />
    <Block animation={animation} width={100} height={24} />
    <Block animation={animation} width={48} height={32} />
  </View>
);

const CompactVerticalSkeleton = ({ animation }: Props) => (
  <View className={COMPACT_ROW}>
    <View className="w-[110px] gap-xs">
      <Block animation={animation} width={60} height={8} />
      <Block animation={animation} width="100%" height={8} />
      <Block animation={animation} width="100%" height={8} />
    </View>
    <Block animation={animation} width={140} height={36} />
  </View>
);

/**
 * Takes its wrapper and centre classes from the styles passed in, so changes to those slots reach
 * the placeholder as well. The row inside has its own fixed classes and must be adjusted by hand.
 */
const HorizontalSkeleton = ({ animation, hasEventInfo, height, _classes }: Props) => (
  <View className={_classes.horizontalWrapper()} style={{ height }}>
    <View className="min-h-20 w-full max-w-xl flex-row items-center justify-between px-lg">
      <Block animation={animation} width={48} height={48} rounded="md" />
      <View className={_classes.horizontalCenter({ class: 'gap-xs' })}>
        {hasEventInfo && (
          <View className="items-center gap-2xs">
            <Block animation={animation} width={100} height={10} />
            <Block animation={animation} width={64} height={8} />
          </View>
        )}
        <Block animation={animation} width={120} height={32} rounded="md" />
      </View>
      <Block animation={animation} width={48} height={48} rounded="md" />
    </View>
  </View>
);

const VerticalSkeleton = ({ animation, height }: Props) => (
  <View className="justify-center gap-xs px-md py-xs" style={{ height }}>
    {['upper', 'lower'].map((row) => (
      <View key={row} className="flex-row items-center gap-sm">
        <Block animation={animation} width={24} height={24} rounded="full" />
        <Block animation={animation} width={60} height={16} rounded={undefined} />
      </View>
    ))}
  </View>
);

/**
 * Only "vertical" selects a vertical shape, so a missing variant gives the horizontal one.
 * Likewise only "sm" is compact, and a missing size gives the larger shape.
 */
export function BoxScoreSkeleton(props: Props) {
  const isVertical = props.variant === 'vertical';
  if (props.size === 'sm')
    return isVertical ? <CompactVerticalSkeleton {...props} /> : <CompactHorizontalSkeleton {...props} />;
  return isVertical ? <VerticalSkeleton {...props} /> : <HorizontalSkeleton {...props} />;
}
