export { Skeleton } from './Skeleton';
export { useSkeleton } from './useSkeleton';
export type { SkeletonProps } from './useSkeleton';
