/** What stands in a game's or a row's place while it loads. */
export {
  CasinoGameCardSkeleton,
  DESKTOP_BREAKPOINT,
  GameCategoryBarSkeleton,
  SkeletonList,
  SkeletonLoader,
} from './lists';
export { Skeleton, useSkeleton } from './Skeleton';
