export interface WagerInputProps {
  /** "Wager" or "To Win". */
  label: string;
  /** The amount as typed. */
  value: string;
  /** Which bet the amount belongs to, for players who don't see the card: "Ravens -3.5". */
  betName: string;
  isActive?: boolean;
  disabled?: boolean;
  /** The amount is being worked out. */
  isLoading?: boolean;
  isAccented?: boolean;
  /** A few letters at the end of the label's line, such as "Was $9.09". */
  note?: string;
  icon?: string;
  /** The numpad types, and no system keyboard opens. */
  hasNumpad?: boolean;
  onFocus?: () => void;
  onBlur?: () => void;
  onChange?: (text: string) => void;
  testID?: string;
}

export type AmountEntryProps = WagerInputProps & { placeholder?: string };
