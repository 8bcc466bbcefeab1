// Part of every first visit: what only a desktop or a press needs is reached with `import()`.
export { DesktopLayout } from './desktop/DesktopLayout';
export { GlobalHeader } from './header/GlobalHeader';
export { SportsbookTabBar, SportsbookTabs } from './SportsbookTabs';
export { TabsLayout } from './TabsLayout';
export { useTabBarColors } from './useSportsbookLayout';
export { boundedPage, boundedSlot } from './boundedPage';
export { SessionTimerFooterWrapper } from './SessionTimerFooterWrapper';
