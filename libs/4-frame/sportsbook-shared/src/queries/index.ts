// For the queries of other libraries: bets are asked for under the same rules as pages.
export { ASKING_LATER, getJson, REQUEST_RULES } from './sportsbookQuery';
