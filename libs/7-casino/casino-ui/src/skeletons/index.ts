/** What stands in a game's or a row's place while it loads. */
export { SkeletonLoader } from './lists';
export { Skeleton } from './Skeleton';
