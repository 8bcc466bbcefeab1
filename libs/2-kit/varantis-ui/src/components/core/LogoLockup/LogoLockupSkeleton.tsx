/*
 * Draws grey placeholders in the lockup's row, each in the wrapper class that a logo would get. It
 * returns a plain list without a view around it, so the placeholders and lines are direct children
 * of that row and are spaced as logos are.
 */
import { Fragment } from 'react';
import { View } from 'react-native';
import { Skeleton } from '../Skeleton/Skeleton';
import { LogoLockupDivider } from './LogoLockupDivider';
import type { SkeletonSize } from './types';
import type { GetDividerProps, ResolveDividerAt } from './useLogoLockup';

interface LogoLockupSkeletonProps {
  slots: SkeletonSize[];
  slotWrapperClass: string;
  resolveDividerAt: ResolveDividerAt;
  getDividerProps: GetDividerProps;
}

export const LogoLockupSkeleton = ({
  slots,
  slotWrapperClass,
  resolveDividerAt,
  getDividerProps,
}: LogoLockupSkeletonProps) =>
  slots.map(({ width, height }, index) => {
    // No line after the last one: two placeholders ask only for gap 0.
    const config = index < slots.length - 1 ? resolveDividerAt(index) : undefined;
    return (
      <Fragment key={index}>
        <View className={slotWrapperClass}>
          <Skeleton width={width} height={height} rounded="lg" />
        </View>
        {config && <LogoLockupDivider config={config} getDividerProps={getDividerProps} />}
      </Fragment>
    );
  });
