export { QuickPickGrid } from './QuickPickGrid';
export { TabbedPage, TabbedScreen } from './TabbedPage';
export type { PageStatus } from './TabbedPage';
export { statusOf, usePageTabs, useTabRequest } from './usePageTabs';
