/*
 * Draws the loading placeholder of a market card: a round avatar beside two text bars, above a row
 * of two buttons. The variant picks both the class names in microMarketStyles and the pixel sizes
 * in the sizes table, so a variant added to one needs its entry in the other. The outer view
 * reports the busy state, and one animation prop reaches each bar.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { tv } from '../../../styling/tv';
import { Skeleton } from '../../core/Skeleton';

export const microMarketStyles = tv({
  slots: {
    layout: 'flex-col gap-2xs',
    item: 'relative z-0 flex-col overflow-hidden py-sm',
    headerRow: 'w-full flex-row items-center gap-sm',
    headerContent: 'min-w-0 flex-1 flex-col',
    avatarWrapper: 'overflow-hidden',
    selectionsGrid: 'mt-sm w-full',
    footer: 'mt-xs flex-row items-center gap-2xs',
  },
  variants: {
    variant: {
      standard: { item: 'rounded-md px-xs' },
      condensed: { item: 'px-xs pt-xs pb-0', headerRow: 'gap-xs', selectionsGrid: 'my-xs', footer: 'mt-0 mb-xs' },
    },
  },
  defaultVariants: { variant: 'standard' },
});

const sizes = { standard: { avatar: 48, title: 16, button: 44 }, condensed: { avatar: 40, title: 14, button: 34 } };

export const MicroMarketSkeleton = memo(function MicroMarketSkeleton(props: { animation?: boolean; variant?: string }) {
  const { animation = true } = props;
  // Any other string, or none, becomes standard, so the lookup in sizes cannot give undefined and
  // break the destructuring.
  const variant = props.variant === 'condensed' ? 'condensed' : 'standard';
  const { avatar, title, button } = sizes[variant];
  const classes = microMarketStyles({ variant });
  // Two halves plus the gap are wider than the row, so both buttons carry shrink to give up the
  // excess.
  return (
    <View testID="MicroMarketSkeleton" role="status" aria-label="Loading markets" aria-busy className={classes.item()}>
      <View className={classes.headerRow()}>
        <Skeleton width={avatar} height={avatar} rounded="full" animation={animation} />
        <View className={classes.headerContent()}>
          <Skeleton className="mb-xs" width="80%" height={title} animation={animation} />
          <Skeleton width="50%" height={12} animation={animation} />
        </View>
      </View>
      <View className={classes.selectionsGrid({ class: 'flex-row gap-2xs' })}>
        <Skeleton className="shrink" width="50%" height={button} animation={animation} />
        <Skeleton className="shrink" width="50%" height={button} animation={animation} />
      </View>
    </View>
  );
});
