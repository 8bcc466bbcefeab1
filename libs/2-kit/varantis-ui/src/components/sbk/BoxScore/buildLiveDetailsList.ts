/*
 * Builds the row of small details for a live game, choosing its layout by the `stateOfPlay` that
 * the sport's looks give. Set sports get the badge with set and game, inning sports get the half,
 * the count and the outs, and the rest fall through to the state and clock tags. Items are listed
 * in display order.
 */
import type { DetailItem } from '../../core/Details';
import { batterCountText, buildOutsText } from '../EventDetails';
import { looksOf } from '../Teams';
import type { BoxScoreEventDetails } from './types';

const HALVES = { top: 'icon_ui_triangle_md_up', bottom: 'icon_ui_triangle_md_down' };

function inningItem(gameState = '', color: string): DetailItem {
  const lower = gameState.toLowerCase();
  const half = (['top', 'bottom'] as const).find((word) => lower.startsWith(word));
  // "Bottom 7th" becomes the tag "7th" with a downward triangle. "Middle 5th" starts with neither
  // word, so it is kept whole and gets no icon.
  if (!half) return { tag: gameState, showDivider: false };
  return {
    tag: lower.slice(half.length).trim(),
    showDivider: false,
    leftIcon: { name: HALVES[half], size: '2xs', color },
  };
}

export function buildLiveDetailsList({
  sport,
  eventDetails = {},
  hasLiveStream,
  gameStateTag,
  gameTimeTag,
  whiteColor,
  accentColor,
}: {
  sport?: string;
  eventDetails?: BoxScoreEventDetails;
  hasLiveStream?: boolean;
  gameStateTag?: string;
  gameTimeTag?: string;
  whiteColor: string;
  accentColor: string;
}): DetailItem[] {
  const badge: DetailItem = { type: 'live', fgColor: accentColor, showDivider: false };
  // Lets conditions stand inline as list entries. An item with an empty tag is still an object, so
  // it stays.
  const present = (...items: (DetailItem | false | '' | undefined)[]) => items.filter((item) => !!item);

  const { stateOfPlay } = looksOf(sport);
  if (stateOfPlay === 'set') {
    return [
      badge,
      { tag: `Set ${eventDetails.tennisSet ?? ''}`, fgColor: accentColor, showDivider: false },
      { tag: `Game ${eventDetails.tennisGame ?? ''}`, fgColor: accentColor },
    ];
  }
  if (stateOfPlay === 'inning') {
    const count = batterCountText(eventDetails.batterCount);
    const outs = buildOutsText(eventDetails.outs);
    return present(
      inningItem(eventDetails.gameState, whiteColor),
      count && { tag: count },
      outs && { tag: outs, style: { transform: [{ translateY: -2 }] } },
    );
  }
  // A state without a clock is a break, such as half time.
  if (gameStateTag && gameStateTag.toLowerCase() !== 'live' && !gameTimeTag) {
    return [{ tag: gameStateTag, showDivider: false }];
  }
  // With a live stream the badge is left out, so the state tag comes first and drops its divider.
  return present(
    !hasLiveStream && badge,
    gameStateTag && { tag: gameStateTag, fgColor: accentColor, showDivider: !hasLiveStream },
    gameTimeTag && { tag: gameTimeTag, fgColor: accentColor },
  );
}
