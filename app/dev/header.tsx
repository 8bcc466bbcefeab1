/*
 * Shows the stacked header and the global header on one page, with buttons that feed them. The
 * stack gets its layers and amounts as props, whereas each page button publishes a configuration
 * through `pageHeaderConfig$`. The player button logs in through a mock adapter, so the header can
 * be seen with a player too.
 */
import { authService } from '@varantis/core-auth';
import MockAuthAdapter from '@varantis/core-auth/mock';
import {
  GlobalHeader,
  GlobalHeaderStack,
  pageHeaderConfig$,
  HOME_HEADER,
  subpageHeader,
  tabRootHeader,
  UNBRANDED_PAGE_BACKGROUND,
} from '@varantis/global-header';
import { Button } from '@varantis/ui/Button';
import { vuiFontAssets } from '@varantis/ui/Typography';
import { useFonts } from 'expo-font';
import { View } from 'react-native';

const fades = [{ preset: 'centerFade' as const, width: 300 }];
const layers = [
  {
    id: 'americanfootball',
    config: subpageHeader({
      title: 'NFL',
      titleIcon: 'brand_nfl',
      background: {
        primaryColor: '#013369',
        secondaryColor: '#D50A0A',
        gradient: 'horizontal',
        colorType: 'dark',
        fades,
      },
    }),
  },
];

/**
 * League names a layer instead of carrying a configuration: its `layerId` has to equal an `id` in
 * `layers`, where the title and colours stand.
 */
const pages = {
  Home: HOME_HEADER,
  'My Bets': tabRootHeader({ title: 'My Bets', titleIcon: 'icon_ui_receipt', background: UNBRANDED_PAGE_BACKGROUND }),
  League: { layerId: 'americanfootball' },
  Event: subpageHeader({
    title: 'A very long competition name that has to end somewhere',
    showTitleDropdown: true,
    // Switching to the home header makes a press on the title visible.
    onTitlePress: () => pageHeaderConfig$.set(HOME_HEADER),
    background: {
      primaryColor: '#00338D',
      secondaryColor: '#E31837',
      gradient: 'horizontal',
      colorMode: 'both',
      colorType: 'dark',
      fades,
    },
  }),
};

/**
 * The order matters: the old session is reset, the mock adapter is in place before the login, and
 * each step waits for the one before.
 */
async function showPlayer() {
  authService.reset();
  await authService.init(new MockAuthAdapter());
  await authService.login({ username: 'player', password: 'any' });
}

/** The two headers, and the configurations that pages publish. */
export default function HeaderPage() {
  const [loaded] = useFonts(vuiFontAssets);
  if (!loaded) return null;
  return (
    <View className="flex-1 gap-lg bg-bg-base">
      <GlobalHeaderStack
        layers={layers}
        balanceInDollars={1234.5}
        rewardCredits={120}
        onDepositButtonPress={() => {}}
        actionButtons={[
          { id: 'offline-settings', icon: 'icon_ui_gear', accessibilityLabel: 'Settings', onPress: () => {} },
        ]}
      />
      <View className="flex-row flex-wrap gap-xs p-sm">
        {Object.entries(pages).map(([name, config]) => (
          <Button key={name} text={name} size="sm" onPress={() => pageHeaderConfig$.set(config)} />
        ))}
        <Button text="Player" size="sm" type="secondary" onPress={() => void showPlayer()} />
      </View>
      <GlobalHeader />
    </View>
  );
}
