/*
 * Renders a small route tree in which one tab swaps its navigator between a stack and a bare slot,
 * then checks that the deep page survives both swaps. A set of state setters takes the place of
 * the window's width.
 */
import { act, screen } from '@testing-library/react-native';
import { router, Slot, Stack } from 'expo-router';
import { Tabs } from 'expo-router/js-tabs';
import { renderRouter } from 'expo-router/testing-library';
import { useEffect, useState } from 'react';
import { Text } from 'react-native';
import { useKeptPages } from './useKeptPages';

const resize = new Set<(isDesktop: boolean) => void>();
/**
 * Each caller holds its own state, so both layouts must be switched in one act to agree.
 */
function useIsDesktop() {
  const [isDesktop, setIsDesktop] = useState(false);
  useEffect(() => {
    resize.add(setIsDesktop);
    return () => void resize.delete(setIsDesktop);
  }, []);
  return isDesktop;
}

function TabsLayout() {
  useKeptPages(useIsDesktop());
  return <Tabs />;
}
/**
 * The two are different component types, so a switch unmounts the old navigator along with its
 * state.
 */
const TabLayout = () => (useIsDesktop() ? <Slot /> : <Stack />);

it('keeps the page that another tab has led to when the window changes between phone and desktop', () => {
  const page = (name: string) => () => <Text>{name}</Text>;
  const { getPathname } = renderRouter({
    _layout: TabsLayout,
    index: page('home'),
    'promos/_layout': TabLayout,
    'promos/index': page('for you'),
    'promos/learn': page('learn'),
  });
  act(() => router.navigate('/promos/learn'));
  for (const isDesktop of [true, false]) {
    act(() => resize.forEach((set) => set(isDesktop)));
    expect(getPathname()).toBe('/promos/learn');
    expect(screen.getByText('learn')).toBeVisible();
  }
});
