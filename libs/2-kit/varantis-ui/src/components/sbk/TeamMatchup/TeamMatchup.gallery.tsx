/*
 * Sample props for showing TeamMatchup in the gallery, with named states that vary its size, its
 * live look, the kind of teams and a missing first team.
 */
import type { GalleryEntry } from '../../../gallery/types';
import { TeamMatchup } from './TeamMatchup';

export const gallery: GalleryEntry = {
  name: 'TeamMatchup',
  component: TeamMatchup,
  props: { firstTeam: 'Portland Axemen', secondTeam: 'Tulsa Twisters', size: '3xl' },
  states: {
    small: { size: 24 },
    medium: { size: 36 },
    large: { size: '5xl' },
    live: { isLive: true },
    soccer: { firstTeam: 'Ashworth United', secondTeam: 'Kingsmere City' },
    'one team known': { secondTeam: 'Riverside Harriers' },
  },
};
