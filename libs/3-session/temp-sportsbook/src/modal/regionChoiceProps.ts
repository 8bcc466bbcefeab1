/**
 * Shared by both region choices, so the dialog can render either alike.
 */
export interface RegionChoiceProps {
  value: string;
  onChange: (code: string) => void;
  dropdownVisible: boolean;
  setDropdownVisible: (visible: boolean) => void;
}
