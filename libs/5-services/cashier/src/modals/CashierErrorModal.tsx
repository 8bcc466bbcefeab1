/*
 * Draws the content of an error modal, choosing its words and buttons by the origin of the
 * failure. It neither closes itself nor carries out an action: each button passes the name of its
 * action to onAction, and the container does the rest.
 */
import { Body } from '@varantis/ui/Body';
import { Button } from '@varantis/ui/Button';
import { Heading } from '@varantis/ui/Heading';
import { Icon } from '@varantis/ui/Icon';
import { View } from 'react-native';
import { isForPlayers } from '../api/errors';
import type { CashierErrorData } from '../store/types';
import { ERROR_MODAL_CONFIG, type CashierErrorAction } from './errorModalConfig';

interface CashierErrorModalProps extends CashierErrorData {
  onAction: (action: CashierErrorAction) => void;
}

export function CashierErrorModal({ origin, code, title, message, onAction }: CashierErrorModalProps) {
  // These texts are the fallback. A title given with the error wins unless it is empty, but a
  // given message is shown only when isForPlayers accepts the code.
  const { buttons, ...texts } = ERROR_MODAL_CONFIG[origin];
  const { primary, secondary } = buttons;
  return (
    <View accessibilityRole="alert" className="w-full items-center gap-md">
      <Icon name="icon_ui_warning" size="3xl" color="status-alert" decorative />
      <Heading size="xl-bold" accessibilityRole="header" className="text-center">
        {title || texts.title}
      </Heading>
      <Body size="md" color="fg-moderate" className="text-center">
        {(isForPlayers(code) && message) || texts.message}
      </Body>
      <View className="w-full gap-xs">
        <Button fluid size="lg" text={primary.text} onPress={() => onAction(primary.action)} />
        {secondary ? (
          <Button fluid type="minimal" text={secondary.text} onPress={() => onAction(secondary.action)} />
        ) : null}
      </View>
    </View>
  );
}
