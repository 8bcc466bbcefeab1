/*
 * Draws the way back and the row of gradient-edged tabs above a board. The address of the current
 * page gives the base path, and tabsOf builds both links from it; the theme supplies the border of
 * the tab that isn't selected and, on a painted surface, the colour inside the pills. Each tab
 * replaces the current page, so switching adds no steps to the way back. The chevron is exported
 * by itself because BoardNotice needs it before there is any board to show.
 */
import { QMK_HIGHLIGHT_4, VOG_GOLD_FILL, VOG_GOLD_LINEAR, VOG_HIGHLIGHT_FOUR } from '@varantis/casino-ui/brand';
import { useGoBack } from '@varantis/global-header';
import { GradientBorder } from '@varantis/ui/GradientBorder';
import { GradientText } from '@varantis/ui/GradientText';
import { Icon } from '@varantis/ui/Icon';
import { Pressable } from '@varantis/ui/Pressable';
import { type ThemeKey, useThemeVar, useVUITheme } from '@varantis/ui/theme';
import { Body } from '@varantis/ui/Typography';
import { type Href, Link, usePathname } from 'expo-router';
import { View } from 'react-native';

import { deriveLeaderboardBasePath, tabsOf } from './basePath';
import type { LeaderboardNavigationProps } from './LeaderboardNavigation';

/**
 * Given for both stops of the border in other themes, so that the gradient comes out as one even
 * line.
 */
const FG_MODERATE_FALLBACK = '#888888';
const DEFAULT_PILL_SURFACE = '#131828';
/**
 * The height with the border: the pressable inside gets 2 less, that is 30, because the border
 * takes 1 above and 1 below.
 */
const PILL_HEIGHT = 32;

/** The border of a tab that isn't shown, in the casino brands' own colours. */
function resolveInactiveBorderGradient(theme: ThemeKey): string[] {
  // Matched by the start of the key, so every theme whose key begins this way shares the colours.
  // The spread hands out a copy, which a caller can change without touching the brand's constant.
  if (theme.startsWith('vrn-orlenza')) return [...VOG_HIGHLIGHT_FOUR];
  if (theme.startsWith('quenmark')) return [...QMK_HIGHLIGHT_4];
  return [FG_MODERATE_FALLBACK, FG_MODERATE_FALLBACK];
}

const useLeaderboardInactiveBorderGradient = (): string[] => resolveInactiveBorderGradient(useVUITheme().theme);

interface TabPillProps {
  label: string;
  isActive: boolean;
  inactiveBorderGradient: readonly string[];
  /** The colour inside. */
  pillSurface: string;
  href: Href;
  accessibilityLabel: string;
}

/**
 * The border belongs to the wrapper and the press to the link inside it, which is why the height
 * is set on the pressable. The active tab is told apart by gold on both its border and its label,
 * and by aria-selected for screen readers.
 */
const TabPill = (props: TabPillProps) => (
  <GradientBorder
    colors={props.isActive ? VOG_GOLD_LINEAR : props.inactiveBorderGradient}
    direction="vertical"
    borderWidth={1}
    borderRadius={100}
    contentBackground={props.pillSurface}
  >
    <Link href={props.href} replace asChild>
      <Pressable
        role="tab"
        aria-selected={props.isActive}
        accessibilityLabel={props.accessibilityLabel}
        hitSlop={{ top: 6, bottom: 6 }}
        className="items-center justify-center active:opacity-80"
        style={{ height: PILL_HEIGHT - 2, paddingHorizontal: 12 }}
      >
        {props.isActive ? (
          <GradientText
            colors={VOG_GOLD_FILL}
            angle={180}
            style={{ fontFamily: 'RobotoCondensedRegular', fontSize: 14, lineHeight: 16 }}
          >
            {props.label}
          </GradientText>
        ) : (
          <Body size="sm" color="fg-global-white">
            {props.label}
          </Body>
        )}
      </Pressable>
    </Link>
  </GradientBorder>
);

/**
 * useGoBack is a hook: it has to run during rendering, and what it returns is the press handler.
 * Moving the call into an arrow function would break the rules of hooks.
 */
export const LeaderboardBackChevron = () => (
  <Pressable
    role="button"
    accessibilityLabel="Back"
    testID="leaderboard-navigation-unified-back"
    onPress={useGoBack()}
    className="size-[44px] items-center justify-center active:opacity-80"
  >
    <Icon name="icon_ui_chevron-left" size="md" color="fg-global-white" />
  </Pressable>
);

interface UnifiedNavigationProps extends LeaderboardNavigationProps {
  surface?: 'gradient' | 'bg-default';
  /** The results have no second page. */
  showTabs?: boolean;
}

/** The same in the casino editions, with the way back. */
export function LeaderboardNavigationUnified(props: UnifiedNavigationProps) {
  const { slug, title, activeTab, surface = 'gradient', showTabs = true } = props;
  // On "/promos/leaderboard/12/details" with the slug "12" this gives "/promos/leaderboard", the
  // same as on the board's first page, so the links don't change with the tab.
  const basePath = deriveLeaderboardBasePath(usePathname(), slug);
  const inactiveBorderGradient = useLeaderboardInactiveBorderGradient();
  // The pills take a colour value and not a class name, so the theme's variable is read here. It
  // is used only where the surface is painted, to let the pills blend into it.
  const background = useThemeVar('--color-bg-default') ?? DEFAULT_PILL_SURFACE;
  const isPainted = surface === 'bg-default';
  return (
    <View
      testID="leaderboard-navigation-unified"
      className={`w-full px-sm pb-xs ${isPainted ? 'bg-bg-default' : ''}`}
      style={{ gap: 8 }}
    >
      <LeaderboardBackChevron />
      {showTabs && (
        <View role="tablist" className="flex-row gap-xs px-xs">
          {tabsOf(basePath, slug, title).map(({ id, label, href, name }) => (
            <TabPill
              key={id}
              label={label}
              isActive={id === activeTab}
              inactiveBorderGradient={inactiveBorderGradient}
              pillSurface={isPainted ? background : DEFAULT_PILL_SURFACE}
              href={href}
              accessibilityLabel={name}
            />
          ))}
        </View>
      )}
    </View>
  );
}
