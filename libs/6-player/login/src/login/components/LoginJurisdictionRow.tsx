import { availableJurisdictions } from '@varantis/core-buildtime-config';
import { fetchedOnUse } from '@varantis/platform';
import { cx } from '@varantis/ui/styling';
import { View } from 'react-native';
import { JurisdictionPicker } from '../../jurisdictionPicker/JurisdictionPicker';

// A developer's tool, fetched once this row shows. The condition stands here as it is so that the
// bundler can decide it: a release build then doesn't hold the tool at all. Meanwhile there is no plain
// picker: a list that was opened in it would vanish with it.
const DeveloperJurisdictions =
  process.env.EXPO_PUBLIC_BUILD === 'release'
    ? null
    : fetchedOnUse(async () => (await import('./DeveloperJurisdictions')).default, <View className="h-11" />);

export function LoginJurisdictionRow({ className }: { className?: string }) {
  if (availableJurisdictions.length <= 1) return <View className={cx('h-xl', className)} />;
  return (
    <View
      testID="login-form-statepicker-button"
      className={cx('w-full flex-row flex-wrap items-center justify-center gap-2', className)}
    >
      {DeveloperJurisdictions ? <DeveloperJurisdictions /> : <JurisdictionPicker accessibilityLabel="Select state" />}
    </View>
  );
}
