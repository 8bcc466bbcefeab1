/*
 * Checks that a hidden tab disappears from four places at once: the header, the sidebar, the
 * all-sports page and the tab bar. The real components render inside one router, while the hidden
 * tabs and the sports data are mocked, so only `mockHiddenTabs` differs between the cases.
 */
import { QueryClientProvider } from '@tanstack/react-query';
import { screen, within } from '@testing-library/react-native';
import { queryClient } from '@varantis/sportsbook-shared';
import { Slot } from 'expo-router';
import { renderRouter } from 'expo-router/testing-library';
import { View } from 'react-native';
import { AllSportsScreen } from '../allSports';
import { Sidebar } from './desktop/Sidebar';
import { HeaderNavigation } from './header/HeaderNavigation';
import { SportsbookTabBar, SportsbookTabs } from './SportsbookTabs';

/**
 * The `mock` prefix matters: Jest lifts `jest.mock` above the imports and rejects factories that
 * refer to other outer variables.
 */
let mockHiddenTabs: string[];

jest.mock('@varantis/sportsbook-shared/tabs', () => ({
  ...jest.requireActual<object>('@varantis/sportsbook-shared/tabs'),
  // Reads the variable at each call, since it has no value yet when the factory runs.
  useHiddenTabs: () => mockHiddenTabs,
}));
jest.mock('@varantis/sportsbook-shared/sportsMenu', () => ({
  ...jest.requireActual<object>('@varantis/sportsbook-shared/sportsMenu'),
  useAllSportsQuery: () => ({ data: [], liveCount: 0 }),
}));
jest.mock('./desktop/navigationItems', () => ({ useNavigationItems: () => ({ data: [] }) }));

/**
 * Header and sidebar get a test id from a wrapper here; the other two places must bring their own,
 * `all-sports-screen` and `tab-bar`.
 */
const Frame = () => (
  <QueryClientProvider client={queryClient}>
    <View testID="header">
      <HeaderNavigation />
    </View>
    <View testID="sidebar">
      <Sidebar jurisdictionCode="ms" liveCount={0} />
    </View>
    <SportsbookTabs
      layout={{ colors: { active: '', inactive: '', bgLayerOne: '', fgMinimal: '' }, liveCount: 0 }}
      tabBar={(props) => <SportsbookTabBar props={props} onHeightChange={() => {}} />}
    />
  </QueryClientProvider>
);
const Layout = () => <Slot />;
const Page = () => null;

it.each([
  [[], true],
  [['(inplay)'], false],
])('with the tabs %j hidden, "Live" is offered by every place: %s', (hidden, isOffered) => {
  mockHiddenTabs = hidden;
  // Starts on `/all-sports` because the all-sports page, one of the four places, is rendered only
  // on its own route.
  renderRouter(
    {
      _layout: Frame,
      '(home)/_layout': Layout,
      '(home)/index': Page,
      '(inplay)/_layout': Layout,
      '(inplay)/inplay': Page,
      '(sports)/_layout': Layout,
      '(sports)/all-sports': AllSportsScreen,
      'casino/_layout': Layout,
      'casino/index': Page,
      '(my-bets)/_layout': Layout,
      '(my-bets)/my-bets': Page,
      'promos/_layout': Layout,
      'promos/index': Page,
    },
    { initialUrl: '/all-sports' },
  );
  const places = ['header', 'sidebar', 'all-sports-screen', 'tab-bar'];
  // Collecting the names makes a failure tell which places differ. `getByTestId` throws for a
  // place that isn't rendered, so an absent one can't pass as one without "Live".
  const offering = places.filter((place) => within(screen.getByTestId(place)).queryByText('Live'));
  expect(offering).toEqual(isOffered ? places : []);
});
