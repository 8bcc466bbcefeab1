/*
 * Turns a quick link into the props of one strip item. The press handler is bound first, so the
 * function it returns can go straight to an array's map. Path picks the badge colours and the
 * icon's tint.
 */
import type { QuickLink } from '../api';
import { buildVuiCompetitionSportIconName } from '../liveScores/sportIconName';
import { InternalQuickLinkPaths, QuickLinksType } from './quickLinkRules';

const WHITE = 'fg-global-white';

const badgeColors = new Map<string, { bgColor: string; fgColor: string }>([
  [InternalQuickLinkPaths.LIVE, { bgColor: 'highlight-accent', fgColor: 'fg-inverse' }],
  [InternalQuickLinkPaths.BOOST, { bgColor: 'status-notification', fgColor: WHITE }],
]);

/**
 * Needs both a listed path and a text: 'boost' with an empty text gets no badge.
 */
export function getBadgeProps(path = '', text = '') {
  const colors = badgeColors.get(path);
  return colors && text ? ({ type: 'strong', shape: 'round', ...colors, text } as const) : undefined;
}

export function getQuickLinkIcon(path = '', iconId = '', sportId = '', displayName = '', competitionName?: string) {
  // An empty competition name also falls back to the display name.
  if (!iconId) return buildVuiCompetitionSportIconName(sportId, competitionName || displayName);
  // Two teams: the kit draws their matchup from the whole string.
  if (iconId.includes('@')) return iconId;
  // '###ball###' gives 'ball'; an id without the marks is used whole.
  const name = /###(.*?)###/.exec(iconId)?.[1] ?? iconId;
  return path === InternalQuickLinkPaths.LIVE ? { name, color: WHITE } : name;
}

/** Makes the mapper from a link to an item of the kit's strip. */
export const transformQuickLinkProps =
  (onPress: (link: QuickLink, index: number) => void) => (link: QuickLink, index: number) =>
    ({
      dataQa: `featured-nav-link-${link.displayName}`,
      id: link.path ?? '',
      label: link.displayName,
      // Keeps the index from the mapping, even if the items are reordered later.
      onClick: () => onPress(link, index),
      leadingIcon: getQuickLinkIcon(link.path, link.iconId, link.sportId, link.displayName, link.competitionName),
      badge: getBadgeProps(link.path, link.badge),
      isExternalLink: link.type === QuickLinksType.EXTERNAL,
      textColor: WHITE,
      bgColor: 'neutrals-transparent',
      mode: 'dark',
    }) as const;
