/*
 * Shows the possible start screens as a radio list and saves the player's pick. The checkmark
 * comes from the shared preference store, not from state of the view's own. A press therefore
 * writes to that store first and then reports the same value to the platform, without waiting for
 * the answer.
 */
import { useValue } from '@varantis/state';
import { Body } from '@varantis/ui/Body';
import { Heading } from '@varantis/ui/Heading';
import { Icon } from '@varantis/ui/Icon';
import { Pressable, View } from 'react-native';
import { type HomeDefault, userPreferences$ } from '@varantis/sportsbook-shared';
import { postHomeDefault } from './preferencesApi';
import { setHomeDefault } from './userPreferences';

/**
 * Rows appear in this order, and each label is also what a screen reader announces for its row.
 */
const OPTIONS: { value: HomeDefault; label: string }[] = [
  { value: 'sportsbook', label: 'Sportsbook' },
  { value: 'casino', label: 'Casino' },
];

export function DefaultHomeScreenView() {
  const current = useValue(userPreferences$.homeDefault);
  const pick = (value: HomeDefault) => {
    // Pressing the checked row ends here: with 'casino' current, another press on Casino neither
    // writes the preference nor sends a request.
    if (value === current) return;
    setHomeDefault(value);
    // The device keeps the choice whether or not the platform hears of it.
    postHomeDefault(value).catch(() => {});
  };

  return (
    <View className="flex-1 bg-bg-default p-md">
      <Heading size="lg-bold" accessibilityRole="header">
        Default Home Screen
      </Heading>
      <Body size="sm" color="fg-moderate" className="mt-2xs mb-sm">
        Choose which screen the app opens to on launch.
      </Body>
      <View accessibilityRole="radiogroup" accessibilityLabel="Default Home Screen">
        {OPTIONS.map(({ value, label }) => (
          <Pressable
            key={value}
            accessibilityRole="radio"
            accessibilityLabel={label}
            aria-checked={value === current}
            onPress={() => pick(value)}
            className="min-h-[52px] flex-row items-center justify-between border-b border-fg-minimal"
          >
            <Body size="md">{label}</Body>
            {value === current && <Icon name="icon_ui_checkmark" size={20} color="status-positive" />}
          </Pressable>
        ))}
      </View>
    </View>
  );
}
