import { availableJurisdictions } from '@varantis/core-buildtime-config';
import { cx } from '@varantis/ui/styling';
import { lazy, Suspense } from 'react';
import { View } from 'react-native';
import { JurisdictionPicker } from '../../jurisdictionPicker/JurisdictionPicker';

// A developer's tool, fetched once this row shows. The condition stands here as it is so that the
// bundler can decide it: a release build then doesn't hold the tool at all.
const DeveloperJurisdictions =
  process.env.EXPO_PUBLIC_BUILD === 'release' ? null : lazy(() => import('./DeveloperJurisdictions'));

export function LoginJurisdictionRow({ className }: { className?: string }) {
  if (availableJurisdictions.length <= 1) return <View className={cx('h-xl', className)} />;
  return (
    <View
      testID="login-form-statepicker-button"
      className={cx('w-full flex-row flex-wrap items-center justify-center gap-2', className)}
    >
      {DeveloperJurisdictions ? (
        // Not the plain picker meanwhile: a list that was opened in it would vanish with it.
        <Suspense fallback={<View className="h-11" />}>
          <DeveloperJurisdictions />
        </Suspense>
      ) : (
        <JurisdictionPicker accessibilityLabel="Select state" />
      )}
    </View>
  );
}
