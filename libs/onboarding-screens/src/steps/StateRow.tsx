/*
 * Draws one choice of a radio group as a row with a label and a round mark. It keeps no state: a
 * press calls `onPick`, and the look changes only when `isPicked` does.
 */
import { Icon } from '@varantis/ui/Icon';
import { Body } from '@varantis/ui/Typography';
import { Pressable, View } from 'react-native';

interface StateRowProps {
  label: string;
  isPicked: boolean;
  onPick: () => void;
}

/**
 * The border stays in both states, transparent when not picked, so that picking a row doesn't
 * shift its content.
 */
export const StateRow = ({ label, isPicked, onPick }: StateRowProps) => (
  <Pressable
    role="radio"
    aria-checked={isPicked}
    aria-label={label}
    onPress={onPick}
    className={`min-h-[52px] flex-row items-center justify-between rounded-lg border px-md ${
      isPicked ? 'border-fg-primary bg-bg-primary-minimal' : 'border-neutrals-transparent active:bg-bg-layer-two'
    }`}
  >
    <Body size={isPicked ? 'lg-bold' : 'lg'}>{label}</Body>
    <View
      className={`h-[24px] w-[24px] items-center justify-center rounded-full border ${
        isPicked ? 'border-fg-primary bg-bg-primary' : 'border-fg-subtle'
      }`}
    >
      {isPicked && <Icon name="icon_ui_checkmark" size={16} color="fg-on-primary" decorative />}
    </View>
  </Pressable>
);
