/*
 * Feeds sample props to the component gallery, from the logged out bar to a page with a chooser.
 * Handlers are empty, and a state names just the props in which it differs from the shared set.
 */
import type { GalleryEntry } from '../../../gallery/types';
import { GlobalHeader } from './GlobalHeader';
import { GlobalHeaderStyles } from './globalHeaderStyles';

const press = () => {};
const loggedOut = { isLoggedIn: false, onLogin: press, onJoin: press };
const loggedIn = { isLoggedIn: true, avatar: { onPress: press, borderColor: 'rewards-gold' } };
const gear = { id: 'settings', icon: 'icon_ui_gear', accessibilityLabel: 'Settings', onPress: press };
/**
 * The const assertions keep the literal types, which would widen to string in an object declared
 * on its own.
 */
const pageBackground = {
  primaryColor: '#5F2A8C',
  secondaryColor: '#8A3B12',
  gradient: 'horizontal',
  colorType: 'dark' as const,
  fades: [{ preset: 'centerFade' as const, width: 300 }],
};

/**
 * The undefined values of 'logged out' take away the shared balance and deposit button. The
 * chooser's title has 28 characters, 280 points by HeaderTitle's measure, so with the chevron's 20
 * it turns to two small lines in rows narrower than 300.
 */
export const gallery: GalleryEntry = {
  name: 'GlobalHeader',
  component: GlobalHeader,
  variants: GlobalHeaderStyles.variants,
  props: { showLogo: true, onLogoPress: press, auth: loggedIn, balance: 1234.5, onDepositButtonPress: press },
  states: {
    'logged out': { auth: loggedOut, actionButtons: [gear], balance: undefined, onDepositButtonPress: undefined },
    'unknown balance': { balance: null },
    'no deposit now': { depositButtonDisabled: true },
    alert: {
      auth: { isLoggedIn: true, avatar: { status: 'alert', onPress: press } },
      rewardCredits: 120,
      showSearch: true,
    },
    page: { showLogo: false, showBackButton: true, title: 'MY BETS', titleIcon: 'icon_ui_receipt' },
    'page with a chooser': {
      showLogo: false,
      showBackButton: true,
      title: 'A LONG NAME OF A COMPETITION',
      showTitleDropdown: true,
      onTitlePress: press,
      background: pageBackground,
    },
  },
};
