export { EventDisplayGroup } from './EventDisplayGroup';
export {
  EVENT_DISPLAY_GROUP_WRAPPER_CLASSES,
  EVENT_DISPLAY_GROUP_WRAPPER_STYLES,
  EventDisplayGroupHeader,
  EventDisplayGroupHeaderSkeleton,
  EventDisplayGroupNav,
} from './groupFrame';
export { EventDisplayGroupQuickPickCarousel } from './groupQuickPicks';
export { EventDisplayGroupStreamingMarket } from './EventDisplayGroupStreamingMarket';
