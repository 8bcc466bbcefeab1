/*
 * Samples of TeamColor with two teams, a single team, a competition's colours and no team at all,
 * plus variants of colour type and team colour.
 */
import type { GalleryEntry } from '../../../gallery/types';
import { TeamColor } from './TeamColor';

export const gallery: GalleryEntry = {
  name: 'TeamColor',
  component: TeamColor,
  props: { team1: 'Portland Axemen', team2: 'Tulsa Twisters', width: 240, height: 64 },
  states: {
    dark: { colorType: 'dark' },
    secondary: { teamColorVariant: 'secondary' },
    'one team': { team: 'Memphis Monarchs', gradient: 'none' },
    competition: { team1: '', team2: '', competition: 'tennis' },
    fallback: { team1: '', team2: '' },
  },
};
