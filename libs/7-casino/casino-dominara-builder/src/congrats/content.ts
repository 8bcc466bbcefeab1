/*
 * Holds the drawer's wording for each variant and adds the cap line where it applies. The table is
 * checked against Content yet keeps its own keys, so the type of variant follows from its entries.
 */
import { VRDB_GOLD_TEXT_GRADIENT } from '../look/palette';

/**
 * The text doubles as the React key in the drawer, so it must differ within one variant.
 */
interface HeaderLine {
  text: string;
  fontSize: number;
  colors: readonly string[];
}

interface Content {
  showBadge: boolean;
  headerLines: readonly HeaderLine[];
  heading: string;
  bodyLines: readonly string[];
  ctaText: string;
  celebration: 'flags';
}

const CAP_LINE = 'Maximum of 75,000 Reward Credits';

const CONGRATS_CONTENT = {
  completedBoosted: {
    showBadge: true,
    headerLines: [
      { text: 'CONGRATULATIONS', fontSize: 26, colors: VRDB_GOLD_TEXT_GRADIENT },
      { text: 'KEEP BUILDING YOUR DOMINARA!', fontSize: 16, colors: VRDB_GOLD_TEXT_GRADIENT },
    ],
    heading: 'Your Reward Credit Boost is still active!',
    bodyLines: ['Keep playing to earn even more boosted Reward Credits!'],
    ctaText: 'Start Playing',
    celebration: 'flags',
  },
  completedCapped: {
    showBadge: false,
    headerLines: [
      { text: 'YOUR BOOSTED REWARD', fontSize: 32, colors: ['#F6E794'] },
      { text: 'CREDITS ARE CAPPED', fontSize: 32, colors: ['#B98C1B'] },
    ],
    heading: 'You have received the maximum boosted Reward Credits for the month.',
    bodyLines: [CAP_LINE],
    ctaText: 'Go to Lobby',
    celebration: 'flags',
  },
} satisfies Record<string, Content>;

export function getCongratsContent(variant: keyof typeof CONGRATS_CONTENT, capEnabled = false): Content {
  const content: Content = CONGRATS_CONTENT[variant];
  // The entry of completedCapped has the cap line already, so it is added to completedBoosted
  // alone, whose one body line becomes two. The result is a copy, which leaves the table as it is.
  const isCapNews = variant === 'completedBoosted' && capEnabled;
  return isCapNews ? { ...content, bodyLines: [...content.bodyLines, CAP_LINE] } : content;
}
