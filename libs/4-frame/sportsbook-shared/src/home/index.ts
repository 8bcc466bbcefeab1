export type { EventDisplayGroupView } from './home.transformer';
export { useEventDisplayGroupQuery, useHomeQuery, useHomeTabContentQuery, useHomeTabsQuery } from './homeQueries';
export { useIsPersonalised } from '../queries/personalisation';
export { prefetchHome } from './prefetchHome';
