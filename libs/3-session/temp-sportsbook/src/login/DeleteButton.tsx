/*
 * A small round remove button made to sit on a pressable row: it keeps the press from reaching the
 * row, then calls onRemove.
 */
import { Icon } from '@varantis/ui/Icon';
import { Pressable } from '@varantis/ui/Pressable';

interface DeleteButtonProps {
  onRemove: () => void;
  label: string;
}

/**
 * The box is 24 wide and hitSlop adds 10 on each side, so the area that takes touches is 44.
 */
export function DeleteButton({ onRemove, label }: DeleteButtonProps) {
  return (
    <Pressable
      role="button"
      accessibilityLabel={`Remove ${label} from history`}
      hitSlop={10}
      className="h-[24px] w-[24px] items-center justify-center rounded-full border border-fg-moderate"
      onPress={(event) => {
        // The row underneath would switch the namespace on.
        event.stopPropagation();
        onRemove();
      }}
    >
      <Icon name="icon_ui_x" size="xs" color="fg-moderate" />
    </Pressable>
  );
}
