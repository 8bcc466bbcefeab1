import { getBrand } from '@varantis/core-buildtime-config';
import type { BackgroundFadeProps } from '@varantis/ui/Background';

import { competitionIconMap, sportsIconMap } from '../api/sports';

/** The competition's own icon where it has one, else its sport's. */
export function getSportIconName(sportId?: string | null, competitionName?: string | null): string | undefined {
  const name = competitionName?.toLowerCase() ?? '';
  const own = Object.entries(competitionIconMap).find(([key]) => name === key || name.startsWith(`${key} `));
  return own?.[1] ?? (sportId && Object.hasOwn(sportsIconMap, sportId) ? sportsIconMap[sportId] : undefined);
}

/** Behind a team that has no colours of its own. */
export const getFallbackColor = (): string => (getBrand() === 'brockfield-nevada' ? '#1a2a4a' : '#173432');

export const INPLAY_BACKGROUND_COLORS = { primaryColor: '#3D488C', secondaryColor: '#2A0A54' } as const;

export const TEAM_COLOR_CENTER_FADE: BackgroundFadeProps[] = [{ preset: 'centerFade', width: 300 }];

export const TEAM_COLOR_CENTER_BOTTOM_FADE: BackgroundFadeProps[] = [
  ...TEAM_COLOR_CENTER_FADE,
  {
    opacity: 0.7,
    alignment: 'bottom',
    size: { width: '100%', height: 50 },
    gradientStops: [
      { color: 'var(--neutrals-transparent)', location: 0 },
      { color: 'rgba(29, 29, 29, 0.7)', location: 1 },
    ],
  },
];

/** What a tab bar shows while its tabs load. */
export const SKELETON_NAV_ITEMS = [0, 1, 2, 3].map((id) => ({ id, label: '', className: 'w-16 bg-bg-layer-two' }));
