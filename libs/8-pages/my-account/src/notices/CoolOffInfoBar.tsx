/*
 * Shows a bar that tells of a running or an ended cool-off and opens its page in the account menu
 * when pressed. It keeps no state of its own: each render derives the cool-off state from the
 * queried status.
 */
import { ACCOUNT_PATHS, openAccountMenu } from '@varantis/account-flow/menu';
import { COOL_OFF_STATE, deriveCoolOffState, useCoolOffStatus } from '@varantis/responsible-gaming/coolOff';
import { Icon } from '@varantis/ui/Icon';
import { Pressable } from '@varantis/ui/Pressable';
import { Body } from '@varantis/ui/Typography';

/** Under the header, as long as a cool-off is on record. */
export function CoolOffInfoBar() {
  const { data } = useCoolOffStatus();
  const state = deriveCoolOffState(data);
  if (state === COOL_OFF_STATE.NOT_EXCLUDED) return null;
  // Any state that is neither NOT_EXCLUDED nor ACTIVE gets the text for an ended period. The same
  // text goes into the accessibility label.
  const text = state === COOL_OFF_STATE.ACTIVE ? 'You are within a Cool Off period' : 'Your Cool Off period has ended';
  return (
    <Pressable
      role="button"
      accessibilityLabel={`${text}. View details`}
      testID="cool-off-info-bar"
      className="vui-focus-inset min-h-11 flex-row items-center gap-sm bg-status-alert px-md py-xs"
      onPress={() => openAccountMenu(ACCOUNT_PATHS.responsibleGaming.coolOff)}
    >
      <Icon name="icon_ui_warning" size="sm" color="fg-global-black" decorative />
      <Body size="sm-bold" color="fg-global-black" className="flex-1">
        {text}
      </Body>
      <Body size="sm" color="fg-global-black" className="underline">
        View details
      </Body>
    </Pressable>
  );
}
