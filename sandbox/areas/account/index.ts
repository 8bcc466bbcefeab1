import type { Area } from '../../operator';
import { earningsRoutes } from './earningsRoutes';
import { historyRoutes } from './historyRoutes';
import { transferRoutes } from './transferRoutes';
import { winningsRoutes } from './winningsRoutes';
import { yearEndRoutes } from './yearEndRoutes';

/** What the player reads about their account: the money between their states, history, earnings and papers. */
export const area: Area = {
  name: 'account',
  routes(app, operator) {
    transferRoutes(app, operator);
    historyRoutes(app, operator);
    earningsRoutes(app, operator);
    winningsRoutes(app, operator);
    yearEndRoutes(app, operator);
  },
};
