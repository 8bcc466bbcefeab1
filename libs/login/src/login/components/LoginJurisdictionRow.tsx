/*
 * Shows the state picker on the login form, or an empty spacer where there is nothing to choose.
 * Builds other than release builds load the developer tool in its place.
 */
import { availableJurisdictions, isReleaseBuild } from '@varantis/core-buildtime-config';
import { cx } from '@varantis/ui/styling';
import { lazy, Suspense } from 'react';
import { View } from 'react-native';
import { JurisdictionPicker } from '../../jurisdictionPicker/JurisdictionPicker';

// The developer tool is fetched by builds that may have it, and only once this row shows.
const DeveloperJurisdictions = isReleaseBuild() ? null : lazy(() => import('./DeveloperJurisdictions'));

/**
 * One element for both uses: the whole content in release builds, and the fallback elsewhere, so a
 * working picker stands there while the tool loads.
 */
const picker = <JurisdictionPicker accessibilityLabel="Select state" />;

export function LoginJurisdictionRow({ className }: { className?: string }) {
  // With one jurisdiction or none the row still takes up height and the caller's classes, which
  // keeps the form's spacing.
  if (availableJurisdictions.length <= 1) return <View className={cx('h-xl', className)} />;
  return (
    <View
      testID="login-form-statepicker-button"
      className={cx('w-full flex-row flex-wrap items-center justify-center gap-2', className)}
    >
      {DeveloperJurisdictions ? (
        <Suspense fallback={picker}>
          <DeveloperJurisdictions />
        </Suspense>
      ) : (
        picker
      )}
    </View>
  );
}
