import { observable } from '@varantis/state';
import { createContext, useContext } from 'react';
import { View } from 'react-native';

/** The tab bar alone, for what is drawn outside the tabs. 0 on the desktop site. */
export const tabBarHeight$ = observable(0);

export const TabBarHeightContext = createContext(0);

/** What floats over the bottom of a tab's page: the tab bar and the collapsed betslip. */
export const useTabBarHeight = (): number => useContext(TabBarHeightContext);

/** Ends a page's scrolling content, so that its last row can be scrolled clear of the tab bar. */
export function BottomSpacer({ height, additionalHeight = 0 }: { height?: number; additionalHeight?: number }) {
  const inset = useTabBarHeight();
  return <View style={{ height: height ?? inset + additionalHeight }} />;
}
