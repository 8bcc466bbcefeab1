// The tab layout loads this on the first visit: import no transformer of markets and nothing of the kit.
export { useAllSportsQuery, useLiveCountQuery } from './sportsMenuQueries';
export { transformSportsMenu } from './transformSportsMenu';
export type { SportsMenuItem } from './transformSportsMenu';
