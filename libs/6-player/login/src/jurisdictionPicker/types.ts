import type { ReactNode } from 'react';

export interface JurisdictionPickerItem {
  /** Unique in its list. */
  key: string;
  code: string;
  /** Without it the jurisdiction's own name. */
  label?: string;
  trailing?: ReactNode;
}

export interface JurisdictionPickerProps {
  extraItems?: readonly JurisdictionPickerItem[];
  selectedKey?: string | null;
  onSelect?: (code: string, item: JurisdictionPickerItem) => void;
  onCrossStateActivation?: (code: string) => void;
  accessibilityLabel?: string;
}
