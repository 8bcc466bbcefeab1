/*
 * Draws a single choice as radio rows and keeps no selection itself: the caller passes
 * `selectedValue` and has to update it from `onChange`.
 */
import { RadioGroup } from '@varantis/ui/RadioGroup';

export interface SelectionOption {
  value: string;
  label: string;
  /** The label without it. */
  accessibilityLabel?: string;
}

interface SelectionOptionListProps {
  options: readonly SelectionOption[];
  selectedValue?: string;
  /** What is being chosen. */
  accessibilityLabel?: string;
  /** Called for the selected row too. */
  onChange: (value: string) => void;
}

/**
 * Labels are held to one line because the row height is fixed.
 */
export const SelectionOptionList = ({
  options,
  selectedValue,
  onChange,
  accessibilityLabel,
}: SelectionOptionListProps) => (
  <RadioGroup
    options={options}
    value={selectedValue}
    onChange={onChange}
    accessibilityLabel={accessibilityLabel}
    rowProps={{ className: 'h-[56px]', labelProps: { numberOfLines: 1 } }}
  />
);
