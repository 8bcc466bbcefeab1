import type { Role } from 'react-native';

interface AccessibilityOptions {
  role: Role;
  label?: string;
  checked?: boolean;
  selected?: boolean;
  disabled?: boolean;
  focusable?: boolean;
}

/** One description of a control, as props of a native view and of an element of the page. */
export function useAccessibility(options: AccessibilityOptions) {
  const { role, label, checked, selected, disabled, focusable = true } = options;
  const shared = {
    role,
    'aria-label': label,
    'aria-checked': checked,
    'aria-selected': selected,
    'aria-disabled': disabled,
  };
  return {
    native: { ...shared, accessible: true, focusable },
    web: { ...shared, tabIndex: focusable ? (0 as const) : (-1 as const) },
  };
}
