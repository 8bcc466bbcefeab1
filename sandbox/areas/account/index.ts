import type { Area } from '../../operator';
import { historyRoutes } from './historyRoutes';
import { transferRoutes } from './transferRoutes';

/** What the player reads about their account: the money between their states, history, earnings and papers. */
export const area: Area = {
  name: 'account',
  routes(app, operator) {
    transferRoutes(app, operator);
    historyRoutes(app, operator);
  },
};
