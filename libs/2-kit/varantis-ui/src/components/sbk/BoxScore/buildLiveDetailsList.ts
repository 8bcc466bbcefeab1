import type { DetailItem } from '../../core/Details';
import { batterCountText, buildOutsText } from '../EventDetails';
import type { BoxScoreEventDetails } from './types';

const ACCENT = 'highlight-accent';
const HALVES = { top: 'icon_ui_triangle_md_up', bottom: 'icon_ui_triangle_md_down' };

function inningItem(gameState = ''): DetailItem {
  const lower = gameState.toLowerCase();
  const half = (['top', 'bottom'] as const).find((word) => lower.startsWith(word));
  if (!half) return { tag: gameState, showDivider: false };
  return {
    tag: lower.slice(half.length).trim(),
    showDivider: false,
    leftIcon: { name: HALVES[half], size: '2xs', color: 'fg-default' },
  };
}

export function buildLiveDetailsList({
  sport,
  eventDetails = {},
  hasLiveStream,
  gameStateTag,
  gameTimeTag,
}: {
  sport?: string;
  eventDetails?: BoxScoreEventDetails;
  hasLiveStream?: boolean;
  gameStateTag?: string;
  gameTimeTag?: string;
}): DetailItem[] {
  const badge: DetailItem = { type: 'live', fgColor: ACCENT, showDivider: false };
  const present = (...items: (DetailItem | false | '' | undefined)[]) => items.filter((item) => !!item);

  if (sport === 'tennis') {
    return [
      badge,
      { tag: `Set ${eventDetails.tennisSet ?? ''}`, fgColor: ACCENT, showDivider: false },
      { tag: `Game ${eventDetails.tennisGame ?? ''}`, fgColor: ACCENT },
    ];
  }
  if (sport === 'baseball') {
    const count = batterCountText(eventDetails.batterCount);
    const outs = buildOutsText(eventDetails.outs);
    return present(
      inningItem(eventDetails.gameState),
      count && { tag: count },
      outs && { tag: outs, style: { transform: [{ translateY: -2 }] } },
    );
  }
  // A state without a clock is a break, such as half time.
  if (gameStateTag && gameStateTag.toLowerCase() !== 'live' && !gameTimeTag) {
    return [{ tag: gameStateTag, showDivider: false }];
  }
  return present(
    !hasLiveStream && badge,
    gameStateTag && { tag: gameStateTag, fgColor: ACCENT, showDivider: !hasLiveStream },
    gameTimeTag && { tag: gameTimeTag, fgColor: ACCENT },
  );
}
