import type { ActionButton } from '@varantis/ui/HeaderItem';
import { useGuardedNavigate } from '../navigation/useGuardedNavigate';

const NO_BUTTONS: ActionButton[] = [];

/** A player finds the settings in the account; who isn't logged in gets a button for them. */
export function useActionButtons(isLoggedIn: boolean): ActionButton[] {
  const { guardedPush } = useGuardedNavigate();
  const settingsPress = () => guardedPush('/offline-settings');
  const settings = { id: 'settings', icon: 'icon_ui_gear', accessibilityLabel: 'Settings', onPress: settingsPress };
  return isLoggedIn ? NO_BUTTONS : [settings];
}
