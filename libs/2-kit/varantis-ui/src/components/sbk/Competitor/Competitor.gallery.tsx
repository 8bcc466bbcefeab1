/*
 * Lists example states of `Competitor` for a gallery, each a set of props under a readable name.
 * Base objects hold what several states share, and a state spreads one and then overrides what
 * differs. A state such as "live" names no team, while the entry's own `props` hold one.
 */
import { getSettings } from '@varantis/core-buildtime-config';
import type { GalleryEntry } from '../../../gallery/types';
import { Competitor } from './Competitor';

const basketball = { team: 'Baltimore Nightowls', sport: 'basketball', competitionType: 'nba' };
/**
 * The spread must come before a state's own keys: "country" replaces this competition type with
 * "countries".
 */
const soccer = { sport: 'football', competitionType: 'soccer', showPlaceholder: true };
/**
 * Shared by both stacked states, which differ only in `inverse`.
 */
const stacked = { ...basketball, score: 88, possession: true, compact: true, scoreStacked: true, force: 'abbr' };
/**
 * Built once when the module loads, so the settings must be readable at import time.
 */
const portrait = `${getSettings().gatewayOrigin}/varantis-ui-assets/portraits/marcus-holloway.svg`;

/**
 * A score of 0 is a real score and not a missing one, so "no points yet" passes it explicitly.
 */
export const gallery: GalleryEntry = {
  name: 'Competitor',
  component: Competitor,
  width: 260,
  props: { team: 'Portland Axemen', sport: 'americanfootball', competitionType: 'nfl', lineClamp: 2 },
  states: {
    live: { score: 21, possession: true, force: 'shortname', textSize: 'heading-md' },
    'no points yet': { team: 'Austin Outriders', score: 0, force: 'shortname', textSize: 'heading-md' },
    inverse: { ...basketball, score: 102, possession: true, inverse: true },
    compact: { ...basketball, score: 102, compact: true, inline: true, force: 'abbr' },
    stacked,
    'stacked inverse': { ...stacked, inverse: true },
    ranked: { team: 'Magnolia State Stallions', competitionType: 'collegeFootball', rank: '4' },
    pitcher: { team: 'Charleston Clippers', sport: 'baseball', competitionType: 'mlb', description: 'T. Varga' },
    player: { displayName: 'Marcus Holloway', useAvatar: true, avatar: { src: portrait, size: '2xl', border: 'none' } },
    helmet: { displayName: 'Nolan Pruitt', logoType: 'helmet', description: 'Current: 42' },
    soccer: { ...soccer, team: 'Westmoor Albion' },
    women: { ...soccer, team: 'Ashworth United (W)' },
    'unknown club': { ...soccer, team: 'Riverside Harriers' },
    country: { ...soccer, team: 'France', competitionType: 'countries' },
    tennis: {
      team: 'Elias Voss',
      sport: 'tennis',
      competitionType: 'tennis',
      score: { set: 1, game: 4, points: 40 },
      possession: true,
    },
    'long name': {
      team: undefined,
      displayName: 'Either team to score in each quarter and the game to go to overtime after a missed kick',
    },
    centred: { team: 'Over', center: true, textAlign: 'center' },
    vertical: { ...basketball, variant: 'vertical', rank: '2', score: 77, description: '41-18' },
    simple: { ...basketball, simple: true, iconSize: 24 },
    loading: { skeleton: true },
  },
};
