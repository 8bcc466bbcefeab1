/*
 * Builds the header from the page's published configuration, the player's auth state, the logos
 * and the caller's props. Desktop web gets the bar alone, with the logo and the navigation slot.
 * Elsewhere a transparent bar lies over a backdrop in the page's colours and also takes the page's
 * title settings. Balance and deposit action reach the bar only for a logged-in player.
 */
import { brandDisplayName } from '@varantis/core-buildtime-config';
import { isCanadianRegion, useCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { ROUTES, useIsDesktopWeb } from '@varantis/sportsbook-shared';
import { GlobalHeader as HeaderBar } from '@varantis/ui/GlobalHeader';
import { useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useLogoIcons } from '../logo/useLogoIcons';
import { useGoBack, useGuardedNavigate } from '../navigation/useGuardedNavigate';
import { useWayBack } from '../navigation/wayBack';
import { usePageHeaderConfigValue } from '../pageHeader/pageHeaderConfig';
import { HeaderBackdrop } from './HeaderBackdrop';
import { resolvePageHeader } from './resolvePageHeader';
import type { GlobalHeaderStackProps } from './types';
import { useHeaderPlayer } from './useHeaderPlayer';

// The stack paints the page's colours itself, below the bar, so that they can fade into each other.
const seeThrough = { primaryColor: 'transparent' };

/** The header above every surface: what the focused page publishes, the player, and the ways on. */
export function GlobalHeaderStack(props: GlobalHeaderStackProps) {
  const { balanceInDollars, layers, rewardCredits, actionButtons, depositButtonDisabled } = props;
  const isDesktopWeb = useIsDesktopWeb();
  const { top } = useSafeAreaInsets();
  const { width } = useWindowDimensions();
  const { jurisdictionCode } = useCurrentJurisdiction();
  // Fields that the page leaves undefined come from the layer it names; the desktop branch doesn't
  // use the result.
  const page = resolvePageHeader(usePageHeaderConfigValue(), layers);
  const auth = useHeaderPlayer(props.avatarStatus);
  const icons = useLogoIcons();
  const { guardedPush } = useGuardedNavigate();
  const goBack = useGoBack();
  useWayBack();

  // An icon's own `accessibilityLabel` wins, as the icon is spread over the brand's name. A width
  // of 359 sets the gap to 2; 360 leaves it undefined.
  const shared = {
    logo: icons && {
      icons: icons.map((icon) => ({ accessibilityLabel: brandDisplayName, ...icon })),
      showDivider: true,
      // On the smallest phones the ways in need the room.
      gap: width < 360 ? 2 : undefined,
    },
    onLogoPress: () => guardedPush(ROUTES.HOME.path()),
    auth,
    actionButtons,
    balance: auth.isLoggedIn ? balanceInDollars : undefined,
    isCanadian: isCanadianRegion(jurisdictionCode),
    rewardCredits,
    onDepositButtonPress: auth.isLoggedIn ? props.onDepositButtonPress : undefined,
    depositButtonDisabled,
  };

  // Stays below the hook calls: React needs the same hooks in the same order, whichever branch
  // returns.
  if (isDesktopWeb) return <HeaderBar {...shared} showLogo centerSlot={props.desktopNavigation} />;

  // `layerId` only selects a layer, and the background goes to the backdrop, so neither is spread
  // onto the bar.
  const { background, layerId: _layerId, ...titleAndLogo } = page;
  return (
    <View>
      <HeaderBackdrop background={background} />
      <HeaderBar {...shared} {...titleAndLogo} background={seeThrough} topInset={top} onBackPress={goBack} />
    </View>
  );
}
