import { showJurisdictionSelector } from '@varantis/core-buildtime-config';
import { JurisdictionPickerInner } from './JurisdictionPickerInner';
import type { JurisdictionPickerProps } from './types';

/** Lets the player choose the state or province; nothing where there is nothing to choose. */
export function JurisdictionPicker(props: JurisdictionPickerProps) {
  if (!showJurisdictionSelector && !props.extraItems?.length) return null;
  return <JurisdictionPickerInner {...props} />;
}
