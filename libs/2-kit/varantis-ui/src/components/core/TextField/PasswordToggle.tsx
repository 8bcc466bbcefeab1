/*
 * The button that shows or hides a password. It holds no state: the parent passes `isShown` and
 * changes it in `onToggle`.
 */
import { Icon } from '../Icon/Icon';
import { IconButton } from '../Input/IconButton';

interface PasswordToggleProps {
  isShown: boolean;
  disabled?: boolean;
  onToggle: () => void;
}

/**
 * Label and icon name what a press will do, not the present state. `aria-disabled` only describes
 * the button, so the handler checks `disabled` itself.
 */
export const PasswordToggle = ({ isShown, disabled, onToggle }: PasswordToggleProps) => (
  <IconButton
    role="button"
    accessibilityLabel={isShown ? 'Hide password' : 'Show password'}
    aria-disabled={disabled}
    onPress={() => !disabled && onToggle()}
    className="min-h-11 min-w-11"
  >
    <Icon name={isShown ? 'ui_hide' : 'ui_view'} size="md" color="fg-moderate" decorative />
  </IconButton>
);
