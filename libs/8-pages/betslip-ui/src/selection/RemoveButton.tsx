import { Icon } from '@varantis/ui/Icon';
import { Pressable } from '@varantis/ui/Pressable';

interface RemoveButtonProps {
  /** What goes: the selection's or the bet's name. */
  name: string;
  /** It stands out, because the bet can't be placed as it is. */
  isUrgent?: boolean;
  onPress: () => void;
}

export function RemoveButton({ name, isUrgent, onPress }: RemoveButtonProps) {
  return (
    <Pressable
      role="button"
      aria-label={`Remove selection ${name}`}
      hitSlop={12}
      className="size-6 items-center justify-center rounded-full active:opacity-50"
      onPress={onPress}
    >
      <Icon name="icon_ui_minus_circle" size="sm" color={isUrgent ? 'status-negative' : 'fg-moderate'} decorative />
    </Pressable>
  );
}
