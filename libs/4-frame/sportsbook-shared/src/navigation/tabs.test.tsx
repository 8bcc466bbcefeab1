/*
 * Runs the tab press listener and useActiveRoute inside a real router with a small app held in
 * memory. Pages are opened by pushing paths, tabs are pressed by their titles, and the outcome is
 * read from the current path or the text on screen.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { router, Stack } from 'expo-router';
import { Tabs } from 'expo-router/js-tabs';
import { renderRouter } from 'expo-router/testing-library';
import { Text } from 'react-native';
import { createTabPressListener } from './createTabPressListener';
import { useActiveRoute } from './useActiveRoute';

const Page = () => <Text>page</Text>;

/**
 * Stands beside the tabs in the root layout, so the hook has to descend through the tabs and the
 * stack to find the page.
 */
const ActiveRoute = () => <Text testID="active">{useActiveRoute()?.name}</Text>;

const app = {
  _layout: () => (
    <>
      <ActiveRoute />
      <Tabs screenOptions={{ headerShown: false }}>
        <Tabs.Screen
          name="all-sports"
          options={{ title: 'All Sports' }}
          listeners={createTabPressListener('all-sports', '/all-sports', 'index')}
        />
        <Tabs.Screen name="promos" options={{ title: 'Rewards' }} />
      </Tabs>
    </>
  ),
  'all-sports/_layout': () => <Stack />,
  'all-sports/index': Page,
  'all-sports/competitions': Page,
  'all-sports/collection': Page,
  'all-sports/sport/[sportId]/index': Page,
  promos: Page,
};

const press = (tab: string) => act(() => void fireEvent.press(screen.getByText(tab)));
const go = (path: string) => act(() => router.push(path));

// The first press on All Sports only changes the tab and keeps its stack; the second closes two
// pages at once; the third has nothing left to do.
it('leads the selected tab back to its first page, and leaves a change of tab alone', () => {
  const view = renderRouter(app, { initialUrl: '/all-sports' });
  go('/all-sports/competitions');
  go('/all-sports/collection');
  press('Rewards');
  expect(view.getPathname()).toBe('/promos');
  press('All Sports');
  expect(view.getPathname()).toBe('/all-sports/collection');
  press('All Sports');
  expect(view.getPathname()).toBe('/all-sports');
  press('All Sports');
  expect(view.getPathname()).toBe('/all-sports');
});

// The golf page's route is named 'sport/[sportId]/index', so only a comparison of the whole name
// tells it from 'index'.
it.each([
  ['a lone page', ['/all-sports/competitions']],
  ['a lone page whose name ends like that of the first', ['/all-sports/sport/golf']],
  ['a page opened above such a one', ['/all-sports/sport/golf', '/all-sports/competitions']],
])("leads from %s to the tab's first page with one press", (_, paths) => {
  // Starting on the other tab lets the pushed page begin the all-sports stack, with no first page
  // beneath it.
  const view = renderRouter(app, { initialUrl: '/promos' });
  paths.forEach(go);
  press('All Sports');
  expect(view.getPathname()).toBe('/all-sports');
});

it('names the page that shows, however deep it lies', () => {
  renderRouter(app, { initialUrl: '/promos' });
  go('/all-sports/competitions');
  expect(screen.getByTestId('active')).toHaveTextContent('competitions');
});
