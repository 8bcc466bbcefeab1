/*
 * Turns a location status into one of three notices: a spinner during the check, a retry when the
 * player is out of bounds, and a help link for the rest. It keeps no state, so the notice changes
 * as soon as the caller passes another status.
 */
import { Button } from '@varantis/ui/Button';
import { Link } from '@varantis/ui/Link';
import { Loading } from '@varantis/ui/Loading';
import { Body } from '@varantis/ui/Typography';
import { View } from 'react-native';
import type { GeoStatus } from './types';

interface GeoRoadblockProps {
  status: GeoStatus;
  /**
   * Both handlers are optional, and a control without its handler is left out, not shown dead.
   */
  onRetry?: () => void;
  onHelp?: () => void;
}

/** Stands in the place of the bet button until the player is known to be where they may bet. */
export function GeoRoadblock({ status, onRetry, onHelp }: GeoRoadblockProps) {
  if (status === 'checking') {
    return (
      <View role="alert" accessibilityLiveRegion="polite" className="items-center gap-2xs py-xs">
        <View className="flex-row items-center gap-xs">
          <Loading variant="subtle" size="sm" />
          <Body size="lg-bold">We&apos;re verifying your location...</Body>
        </View>
        <Body size="md" color="fg-moderate" className="text-center">
          Your location needs to be verified to place a bet.
        </Body>
      </View>
    );
  }
  if (status === 'out-of-bounds') {
    return (
      <View role="alert" accessibilityLiveRegion="polite" className="items-center gap-sm py-xs">
        <Body size="md" className="text-center">
          Your location could not be verified at this time.
        </Body>
        {onRetry && <Button text="Try Again" accessibilityLabel="Try again" variant="pill" fluid onPress={onRetry} />}
      </View>
    );
  }
  // Whatever is left ends here, "idle" and "error" for example. "in-bounds" would too, so the
  // caller must not render this once the player may bet.
  return (
    <View role="alert" accessibilityLiveRegion="polite" className="items-center py-xs">
      <Body size="lg-bold" className="text-center">
        Your location can not be verified at this time.
      </Body>
      {onHelp && (
        <Link size="md" textClassName="underline" onPress={onHelp}>
          GeoLocation Help
        </Link>
      )}
    </View>
  );
}
