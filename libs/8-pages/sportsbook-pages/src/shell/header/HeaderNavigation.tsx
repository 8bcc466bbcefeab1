/*
 * Shows the tabs as a row of links, marks the current one by the route and sends presses through
 * `guardedPush`. Hidden tabs are skipped while rendering, so the row follows `useHiddenTabs`.
 */
import { isAtOrBelow, useGuardedNavigate } from '@varantis/global-header';
import { tabs, useHiddenTabs } from '@varantis/sportsbook-shared/tabs';
import { Link } from '@varantis/ui/Link';
import { View } from 'react-native';
import { useTabsRoute } from '../useTabsRoute';

/** The tabs, as the desktop's header shows them. */
export function HeaderNavigation() {
  const { path } = useTabsRoute();
  const { guardedPush } = useGuardedNavigate();
  const hiddenTabs = useHiddenTabs();
  return (
    <View role="navigation" aria-label="Main" className="flex-row items-center gap-2xs">
      {tabs.map((tab) => {
        if (hiddenTabs.includes(tab.name)) return null;
        // A page below a tab's path keeps that tab marked. The comparison uses `tab.path`, while a
        // press goes to `tab.href`.
        const isCurrent = isAtOrBelow(path, tab.path);
        return (
          <Link
            key={tab.name}
            testID={tab.testID}
            current={isCurrent}
            size="md-bold"
            color="fg-global-white"
            className={`min-h-10 rounded-full px-md ${isCurrent ? 'bg-white/15' : 'hover:bg-white/10'}`}
            onPress={() => guardedPush(tab.href)}
          >
            {tab.label}
          </Link>
        );
      })}
    </View>
  );
}
