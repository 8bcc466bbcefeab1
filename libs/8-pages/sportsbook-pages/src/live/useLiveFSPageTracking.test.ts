/*
 * Renders the tracking hook without a tab and then twice with the same one, watching the mocked
 * logScreen for what gets through.
 */
import { renderHook } from '@testing-library/react-native';
import { logScreen } from '@varantis/core-analytics';

import { useLiveFSPageTracking } from './useLiveFSPageTracking';

jest.mock('@varantis/core-analytics', () => ({ logScreen: jest.fn() }));

it('logs one view for a tab, with every field that the server set', () => {
  // False, 0 and null are all falsy, so a filter on truthiness would lose them.
  const trackingMetadata = { isSpotlightTab: false, tabDemand: 0, summary: { liveNavTotalDemand: null } };
  const primaryTab = { displayName: 'Hockey', trackingMetadata };
  const { rerender } = renderHook(useLiveFSPageTracking, { initialProps: {} });
  rerender({ primaryTab });
  rerender({ primaryTab });
  expect(jest.mocked(logScreen).mock.calls).toStrictEqual([
    ['live', { primary_tab: 'hockey', is_spotlight_tab: false, tab_demand: 0, live_nav_total_demand: null }],
  ]);
});
