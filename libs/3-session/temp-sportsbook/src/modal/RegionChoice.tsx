/*
 * Region choice outside the browser: a button with the current region's name opens a list over the
 * screen. No state is kept here, as the parent owns both the code and the list's visibility; the
 * list itself asks to be closed after a pick.
 */
import { toJurisdictionDisplayName } from '@varantis/core-jurisdiction';
import { Button } from '@varantis/ui/Button';
import type { RegionChoiceProps } from './regionChoiceProps';
import { TempSbkRegionDropdown } from './TempSbkRegionDropdown';

export function RegionChoice({ value, onChange, dropdownVisible, setDropdownVisible }: RegionChoiceProps) {
  return (
    <>
      <Button
        type="secondary"
        text={toJurisdictionDisplayName(value)}
        rightIcon="icon_ui_chevron-down"
        accessibilityLabel="Select region"
        onPress={() => setDropdownVisible(true)}
      />
      <TempSbkRegionDropdown
        visible={dropdownVisible}
        onClose={() => setDropdownVisible(false)}
        selectedCode={value}
        onSelect={onChange}
      />
    </>
  );
}
