/*
 * Lets the player pick the screen that the app opens to. The radio group shows what
 * userPreferences$ holds rather than the tap itself, so a pick is first handed to setHomeDefault
 * and only then posted to the platform.
 */
import { useValue } from '@varantis/state';
import { Body } from '@varantis/ui/Body';
import { Heading } from '@varantis/ui/Heading';
import { RadioGroup } from '@varantis/ui/RadioGroup';
import { View } from 'react-native';
import { type HomeDefault, userPreferences$ } from '@varantis/sportsbook-shared';
import { postHomeDefault } from './preferencesApi';
import { setHomeDefault } from './userPreferences';

const OPTIONS: { value: HomeDefault; label: string }[] = [
  { value: 'sportsbook', label: 'Sportsbook' },
  { value: 'casino', label: 'Casino' },
];

export function DefaultHomeScreenView() {
  const current = useValue(userPreferences$.homeDefault);
  const pick = (value: HomeDefault) => {
    // A tap on the option that is already chosen neither stores nor posts anything.
    if (value === current) return;
    setHomeDefault(value);
    // The device keeps the choice whether or not the platform hears of it.
    postHomeDefault(value).catch(() => {});
  };

  return (
    <View className="flex-1 bg-bg-default py-xs">
      <Heading size="lg-bold" accessibilityRole="header">
        Default Home Screen
      </Heading>
      <Body size="sm" color="fg-moderate" className="mt-2xs mb-sm">
        Choose which screen the app opens to on launch.
      </Body>
      <RadioGroup
        accessibilityLabel="Default Home Screen"
        options={OPTIONS}
        value={current}
        onChange={pick}
        rowProps={{ labelProps: { size: 'md' }, tick: { color: 'status-positive' } }}
      />
    </View>
  );
}
