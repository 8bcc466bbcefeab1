/*
 * Draws the tabs above the bets on a coloured band and reports presses, while the parent owns the
 * active tab. The build's retail mode decides which tabs there are. Page scroll and window width
 * are separate questions here: the first makes the bar sticky, the second drops the band's fades.
 */
import { isRetailMode } from '@varantis/core-buildtime-config';
import { UNBRANDED_PAGE_BACKGROUND } from '@varantis/global-header';
import { useIsDesktopWeb, usePageScroll } from '@varantis/sportsbook-shared';
import { Nav } from '@varantis/ui/Nav';
import { TeamColor } from '@varantis/ui/sbk/TeamColor';
import { type ThemeKey, useVUITheme } from '@varantis/ui/theme';
import { View, type ViewStyle } from 'react-native';

export type MyBetsTab = 'saved' | 'open' | 'settled';

/**
 * The ids passed to `Nav` come from here, which is why the cast in `onActiveItem` back to
 * `MyBetsTab` holds. For `open` the test ID is "bets-tab-open".
 */
const tab = (id: MyBetsTab, label: string) => ({ id, label, testID: `bets-tab-${id}` });
/**
 * Both lists are built once, so `Nav` gets the same array on each render.
 */
const RETAIL_TABS = [tab('saved', 'Saved Bets')];
const TABS = [tab('open', 'Open Bets'), tab('settled', 'Settled Bets')];

/** For the desktop site, where the page scrolls as a whole. */
const STICKY = { position: 'sticky', top: 0, zIndex: 10 } as unknown as ViewStyle;

interface MyBetsTabBarProps {
  activeTab: MyBetsTab;
  onTabPress: (tab: MyBetsTab) => void;
}

/** Goes on from the page's header, so it is dark in both themes. */
export function MyBetsTabBar({ activeTab, onTabPress }: MyBetsTabBarProps) {
  // A key with "-light" is switched to its "-dark" counterpart below; one without it passes
  // through unchanged.
  const { theme } = useVUITheme();
  const { primaryColor, secondaryColor, fades } = UNBRANDED_PAGE_BACKGROUND;
  // When false it also stands as the style, which React Native ignores.
  const isPageScrolled = usePageScroll() !== null;
  return (
    <View style={isPageScrolled && STICKY}>
      <TeamColor
        theme={theme.replace('-light', '-dark') as ThemeKey}
        fallbackPrimaryColor={primaryColor ?? undefined}
        fallbackSecondaryColor={secondaryColor ?? undefined}
        colorType="dark"
        gradient="horizontal"
        width="100%"
        // In wide windows the title's band has none either.
        fades={useIsDesktopWeb() ? [] : fades}
      >
        <Nav
          variant="tab"
          size="md"
          simple
          equalWidth
          accessibilityLabel="My Bets"
          className="bg-transparent"
          items={isRetailMode() ? RETAIL_TABS : TABS}
          activateItem={activeTab}
          onActiveItem={(id) => onTabPress(id as MyBetsTab)}
        />
      </TeamColor>
    </View>
  );
}
