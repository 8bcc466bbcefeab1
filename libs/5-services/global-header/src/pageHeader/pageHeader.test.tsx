/*
 * Checks the header builders and the path of a page's config: a screen hands it to
 * usePageHeaderConfig, which publishes it to pageHeaderConfig$ while the screen has focus, and
 * usePageHeaderConfigValue reads it back. The home default is checked before any screen here has
 * published.
 */
import { act, renderHook } from '@testing-library/react-native';
import { router, Stack } from 'expo-router';
import { renderRouter } from 'expo-router/testing-library';
import { useEffect, useState } from 'react';
import { observe } from '@varantis/state';
import { subpageHeader, tabRootHeader } from './builders';
import { HOME_HEADER, UNBRANDED_PAGE_BACKGROUND } from './defaults';
import { pageHeaderConfig$, usePageHeaderConfigValue } from './pageHeaderConfig';
import type { PageHeaderConfig } from './types';
import { usePageHeaderConfig } from './usePageHeaderConfig';

/**
 * ScreenA hands out its state setter, so a test can redraw it from outside, also while ScreenB
 * covers it.
 */
let setConfigA: (config: PageHeaderConfig) => void;

function ScreenA() {
  const [config, setConfig] = useState<PageHeaderConfig>({ title: 'A', background: { primaryColor: '#111' } });
  useEffect(() => {
    setConfigA = setConfig;
  }, []);
  usePageHeaderConfig(config);
  return null;
}
function ScreenB() {
  usePageHeaderConfig({ title: 'B' });
  return null;
}

const redraw = (config: PageHeaderConfig) => act(() => setConfigA(config));
const title = () => pageHeaderConfig$.peek().title;

let writes = 0;
// Counts the runs of an observer that reads the store; a test sets the count to zero before the
// step it measures.
observe(() => {
  pageHeaderConfig$.get();
  writes += 1;
});

it('builds the two usual kinds', () => {
  expect(
    tabRootHeader({ title: 'My Bets', titleIcon: 'icon_ui_receipt', background: UNBRANDED_PAGE_BACKGROUND }),
  ).toEqual({
    showLogo: false,
    title: 'MY BETS',
    titleIcon: 'icon_ui_receipt',
    titleIconSize: 'lg',
    background: UNBRANDED_PAGE_BACKGROUND,
  });
  expect(subpageHeader()).toEqual({ showLogo: false, showBackButton: true, titleIconSize: 'lg' });
  // The caller's fields are spread last, so showBackButton: false wins over the builder's true.
  expect(subpageHeader({ showBackButton: false, title: 'Nfl' })).toMatchObject({ showBackButton: false, title: 'NFL' });
});

it("is the home page's before anything was published", () => {
  expect(renderHook(usePageHeaderConfigValue).result.current).toEqual(HOME_HEADER);
});

it('publishes on focus and on changes that show, each once', () => {
  renderRouter({ _layout: () => <Stack />, index: ScreenA, b: ScreenB }, { initialUrl: '/' });
  expect(title()).toBe('A');

  writes = 0;
  // A new object with equal contents, nested background included, must not be published again.
  redraw({ title: 'A', background: { primaryColor: '#111' } });
  expect(writes).toBe(0);
  redraw({ title: 'A2' });
  expect([title(), writes]).toEqual(['A2', 1]);

  const shown = renderHook(usePageHeaderConfigValue).result;
  const [first, second] = [jest.fn(), jest.fn()];
  redraw({ title: 'A2', onTitlePress: first });
  // Only the handler differs here, yet the reader must get the second one, or a press on the title
  // would run an outdated function.
  redraw({ title: 'A2', onTitlePress: second });
  expect(shown.current.onTitlePress).toBe(second);

  act(() => router.push('/b'));
  expect(title()).toBe('B');
  // ScreenA is covered, so its change must not replace B's header; it shows once going back gives
  // A the focus again.
  redraw({ title: 'A3' });
  expect(title()).toBe('B');
  act(() => router.back());
  expect(title()).toBe('A3');
});
