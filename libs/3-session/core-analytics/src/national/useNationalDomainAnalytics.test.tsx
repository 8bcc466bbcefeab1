/*
 * Covers the landing page's hook and event functions, the tag manager settings and the tracking of
 * screens by route. GA4 is replaced by a spy, so the tests see the events as they are handed over.
 * The router is mocked, and a test changes the path by assigning a variable and rendering again.
 */
import { renderHook } from '@testing-library/react-native';
import { setSettingsForTests } from '@varantis/core-buildtime-config';
import { useScreenTracking } from '../client/useScreenTracking';
import { ga4Analytics } from '../providers/GA4Analytics';
import { trackCtaClick, trackFormSubmit } from './nationalDomainAnalytics';
import { tagManager } from './tagManager';
import { useNationalDomainAnalytics } from './useNationalDomainAnalytics';

/**
 * Jest lifts the mock above this line and lets its factory use outer variables only if their names
 * start with "mock". The path is read at each render, not when the mock is made.
 */
let mockPath = '/';
/**
 * A router that isn't ready never counts as waiting for a layout, so screens are logged at once.
 */
const mockNavigation = { isReady: () => false, addListener: () => () => {} };
jest.mock('expo-router', () => ({ usePathname: () => mockPath, useNavigationContainerRef: () => mockNavigation }));

it('reports the landing page once for each mount', () => {
  const log = jest.spyOn(ga4Analytics, 'onLogEvent').mockResolvedValue();
  const view = renderHook(useNationalDomainAnalytics, { initialProps: { hasExistingSession: true } });
  const first = view.result.current;
  // Each change of the flag runs the effect again, but the ref stops a second report.
  view.rerender({ hasExistingSession: false });
  view.rerender({ hasExistingSession: true });
  expect(log.mock.calls.map(([event]) => event.name)).toEqual(['landing_page_start', 'session_page_view_recovery']);
  // The trackers are one object outside the hook, so callers can use it as a dependency.
  expect(view.result.current).toBe(first);
});

it('leaves an empty address out and lets the form name itself', () => {
  const log = jest.spyOn(ga4Analytics, 'onLogEvent').mockResolvedValue();
  trackCtaClick('Join', 'hero', '');
  trackFormSubmit('state', { form_name: 'region', step: 1 });
  expect(log.mock.calls.map(([event]) => event.parameters)).toEqual([
    { cta_text: 'Join', cta_location: 'hero' },
    { form_name: 'region', step: 1 },
  ]);
});

it('gives the tag manager the brand of the edition', () => {
  setSettingsForTests({ edition: 'brockfield-nevada', gtmContainerId: 'GTM-ZZZZ9999' });
  expect([tagManager.gtmContainerId, tagManager.gtmBrandKey]).toEqual(['GTM-ZZZZ9999', 'BQ SBK']);
  setSettingsForTests();
});

it('logs each route once', () => {
  const client = { logScreen: jest.fn() };
  const view = renderHook(() => useScreenTracking(client));
  mockPath = '/live';
  view.rerender({});
  // The path is unchanged in this render, so '/live' must not be logged twice.
  view.rerender({});
  expect(client.logScreen.mock.calls).toEqual([['/'], ['/live']]);
});
