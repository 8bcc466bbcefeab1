/*
 * Empties the whole slip at a press, without asking first.
 */
import { clearAll } from '@varantis/betslip-data';
import { Button } from '@varantis/ui/Button';
import { useOptionalNumpadContext } from '../numpad/NumpadProvider';

export function ClearBetSlipButton() {
  const numpad = useOptionalNumpadContext();
  return (
    <Button
      text="Clear Bet Slip"
      type="tertiary"
      size="sm"
      leftIcon="icon_ui_minus_circle"
      className="self-center"
      onPress={() => {
        // The numpad is closed before its bet goes; without a numpad context this step is skipped.
        numpad?.dismiss();
        clearAll();
      }}
    />
  );
}
