/*
 * Samples of AvatarSBK whose props lead it to a photo, a team logo, a numbered shirt, a match-up
 * or a sport's icon.
 */
import { getSettings } from '@varantis/core-buildtime-config';
import type { GalleryEntry } from '../../../gallery/types';
import { AvatarSBK } from './AvatarSBK';

/**
 * Called while the gallery object below is built, so the settings must be readable as soon as this
 * module loads.
 */
const portrait = (id: string) => `${getSettings().gatewayOrigin}/varantis-ui-assets/portraits/${id}.svg`;

export const gallery: GalleryEntry = {
  name: 'AvatarSBK',
  component: AvatarSBK,
  props: { size: '4xl' },
  states: {
    athlete: { athleteUrl: portrait('marcus-holloway') },
    'another athlete': { athleteUrl: portrait('maya-holloway') },
    team: { team: 'Baltimore Nightowls' },
    jersey: { team: 'Portland Axemen', jerseyNumber: 88 },
    'neutral jersey': { jerseyNumber: 7 },
    'match-up': { team: 'Portland Axemen', team2: 'Tulsa Twisters', teamMatchUp: true },
    icon: { icon: 'icon_sports_tennis' },
  },
};
