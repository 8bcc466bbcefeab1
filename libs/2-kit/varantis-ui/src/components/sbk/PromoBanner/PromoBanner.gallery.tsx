/*
 * Gallery entry that shows PromoBanner in both sizes, with athletes by default and with team logos
 * or the opt-in form as further states. The two helpers build slots from bare names. The athletes
 * have neither a fixed pose nor a variation, so usePoseAllocation takes their poses from a hash of
 * their names.
 */
import type { GalleryEntry } from '../../../gallery/types';
import { PromoBanner } from '.';

const athletes = (sport: string, ...names: string[]) => ({
  type: 'silhouettes',
  athletes: names.map((name) => ({ name, sport })),
});
/**
 * Names alone, without an athlete, so that each asset is drawn as a team logo rather than a
 * headshot.
 */
const teams = (...names: string[]) => ({
  type: 'assets',
  assets: names.map((name) => ({ type: 'competitor', team: { name } })),
});

export const gallery: GalleryEntry = {
  name: 'PromoBanner',
  component: PromoBanner,
  variants: { size: { sm: '', md: '' } },
  props: {
    valuePanel: {
      badge: { icon: 'icon_ui_boost', text: 'Boost' },
      title: 'Okonkwo and Valcourt 20+ Points Each',
      marketButton: { id: '1', odds: '+250', previousOdds: '+180' },
    },
    leadingSlot: athletes('basketball', 'Maya Okonkwo'),
    trailingSlot: athletes('basketball', 'Ines Valcourt', 'Tess Halloran'),
  },
  states: {
    teams: { leadingSlot: teams('Denver Altitude'), trailingSlot: teams('Miami Riptide', 'Houston Orbit') },
    'opt-in': {
      variant: 'optin',
      valuePanel: { title: '50%', description: 'Profit boost', icon: { token: 'icon_ui_boost', color: 'fg-primary' } },
      contentPanel: {
        title: { line1: 'Boost Any', accentText: 'Parlay', line2: 'This Weekend' },
        detailItems: ['3+ legs', '$25 max'],
        primaryCTA: { text: 'Opt In' },
        secondaryCTA: { text: 'More Info' },
      },
    },
  },
};
