/*
 * Describes the gallery's samples of the event details line: base props for an event with a start
 * time, and named states for several sports and stages of play.
 */
import type { GalleryEntry } from '../../../gallery/types';
import { EventDetails } from './EventDetails';

/**
 * Spread first in each live state, so that a state can add its own fields or replace these.
 */
const live = { isLive: true, away: { team: 'Denver Altitude' }, home: { team: 'Miami Riptide' } };

/**
 * The final state sets both offers to false because the base props turn them on.
 */
export const gallery: GalleryEntry = {
  name: 'EventDetails',
  component: EventDetails,
  props: { startTime: '2026-09-10T20:20:00Z', hasSGP: true, hasLivestream: true },
  states: {
    football: { ...live, gameState: 'Q3', gameTime: '05:32', downAndDistance: '2nd & 7', redZone: 'Miami Riptide 12' },
    basketball: { ...live, gameState: 'Q4', gameTime: '01:08', lastScore: 'Miami Riptide: Maya Brandt makes a three' },
    baseball: { ...live, gameState: 'Top 7th', onBase: { first: true, third: true }, batterCount: '2-1', outs: 1 },
    soccer: { ...live, gameState: 'H2', gameTime: '67:10', goalScorers: { competitor1: "Okafor 12'\nVoss 55'" } },
    tennis: { ...live, tennisSet: 2, tennisGame: 5 },
    suspended: { ...live, tennisSet: 2, tennisGame: 5, isSuspended: true },
    'half time': { ...live, gameState: 'HALFTIME' },
    final: { gameState: 'Final', hasSGP: false, hasLivestream: false },
  },
  width: 358,
};
