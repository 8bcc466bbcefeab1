/*
 * Offers the sportsbook jurisdictions in a native select, showing display names and reporting
 * codes. The parent owns the value, so the selection moves only once onChange has led to a new
 * one. The browser's own arrow is switched off by appearance-none; the chevron drawn in its place
 * ignores the pointer, so a click on it still reaches the select.
 */
import { allSportsbookJurisdictions, toJurisdictionDisplayName } from '@varantis/core-jurisdiction';
import { Icon } from '@varantis/ui/Icon';
import { View } from 'react-native';

interface DropdownSelectWebProps {
  value: string;
  onChange: (code: string) => void;
}

/** The browser's own select control. */
export function DropdownSelectWeb({ value, onChange }: DropdownSelectWebProps) {
  return (
    <View className="justify-center">
      <select
        aria-label="Select region"
        value={value}
        onChange={(event) => onChange(event.target.value)}
        className="min-h-[48px] w-full appearance-none rounded-md border border-fg-moderate bg-bg-layer-one pr-8 pl-3 text-fg-default"
        style={{ font: 'inherit' }}
      >
        {allSportsbookJurisdictions.map((code) => (
          <option key={code} value={code}>
            {toJurisdictionDisplayName(code)}
          </option>
        ))}
      </select>
      <View className="absolute right-2 pointer-events-none">
        <Icon name="icon_ui_chevron-down" size={16} color="fg-moderate" />
      </View>
    </View>
  );
}
