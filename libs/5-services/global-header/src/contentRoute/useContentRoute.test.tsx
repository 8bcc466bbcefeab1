/*
 * Runs useContentRoute inside the real Expo Router to check what chrome above the tabs is told
 * while a modal opens and closes. Chrome logs its readings in seen, so the test judges the whole
 * sequence of renders and not just the last one.
 */
import { act, screen } from '@testing-library/react-native';
import { router, Stack } from 'expo-router';
import { Tabs } from 'expo-router/js-tabs';
import { renderRouter } from 'expo-router/testing-library';
import { Text } from 'react-native';
import { resetContentRouteLatchForTests } from './contentRouteLatch';
import { useContentRoute } from './useContentRoute';

const seen: string[] = [];
function Chrome() {
  const { path, searchParams } = useContentRoute();
  const text = `${path} ${JSON.stringify(searchParams)}`;
  // Equal readings in a row collapse into one entry, but a wrong one stays in the list even if it
  // lasted a single render.
  if (seen.at(-1) !== text) seen.push(text);
  return <Text testID="route">{text}</Text>;
}

const Page = () => <Text>page</Text>;
const app = {
  _layout: () => <Stack />,
  '(tabs)/_layout': () => (
    <>
      <Chrome />
      <Tabs screenOptions={{ headerShown: false }} />
    </>
  ),
  '(tabs)/(home)/_layout': () => <Stack />,
  '(tabs)/(home)/index': Page,
  '(tabs)/casino/_layout': () => <Stack />,
  '(tabs)/casino/index': Page,
  '(tabs)/casino/lobby': Page,
  '(modal)/_layout': () => <Stack />,
  '(modal)/account': Page,
};

beforeEach(() => {
  // Both seen and the latch live at module level and would carry readings into the next test.
  seen.length = 0;
  resetContentRouteLatchForTests();
});

it('never shows a modal as content, also not for one frame', () => {
  renderRouter(app, { initialUrl: '/' });
  act(() => router.push('/casino/lobby?game=7'));
  act(() => router.push('/(modal)/account?path=limits'));
  // The modal's own path=limits must not replace game=7. The tabs lie under the modal, hence the
  // search among hidden elements.
  expect(screen.getByTestId('route', { includeHiddenElements: true })).toHaveTextContent('/casino/lobby {"game":"7"}');
  act(() => router.back());
  act(() => router.push('/'));
  expect(seen).toEqual(['/ {}', '/casino/lobby {"game":"7"}', '/ {}']);
});
