/*
 * Shows the state of the location check as a bar. The state is first reduced to a status, a title
 * and whether it can be pressed; the status then drives the mute, the colours and the layout. A
 * mute shared by all bars of one instance hides later routine checks after a success, until a
 * failure or a state without a bar lifts it.
 */
import { getBrand, isCasinoBrand } from '@varantis/core-buildtime-config';
import { observable, useValue, type Observable } from '@varantis/state';
import { Body } from '@varantis/ui/Body';
import { Pressable } from '@varantis/ui/Pressable';
import { StatusMessage } from '@varantis/ui/StatusMessage';
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import type { UseGeo } from '../store/createGeoCompliance';
import { useGeoCompliance } from '../store/defaultInstance';
import { geoPlatform, shouldShowGeoModal, type GeoPlatform } from '../store/scenarios';
import type { GeoComplianceState, OutOfBoundsReason } from '../store/types';

/**
 * How long a success stays visible before the mute hides it.
 */
const MUTE_DELAY_MS = 1000;
const UNVERIFIED = 'Can not verify your location.';
const REJECTED: Record<OutOfBoundsReason, string> = {
  CROSS_STATE: 'You are located out of state.',
  GEOFENCE_VIOLATION: 'You are located out of bounds.',
  INVALID_LOCATION: UNVERIFIED,
};

interface InfoBarConfig {
  status: 'pending' | 'positive' | 'negative';
  title: string;
  tappable: boolean;
}

/**
 * Null means no bar at all. Only a negative bar can be pressed, since only a failure has details
 * to show.
 */
function getInfoBarConfig(state: GeoComplianceState, platform: GeoPlatform): InfoBarConfig | null {
  if (state.status === 'checking') return { status: 'pending', title: 'Checking your location.', tappable: false };
  if (state.status === 'in-bounds') return { status: 'positive', title: 'Location verified.', tappable: false };
  // Failures get a bar under the same rule as the modal, so the two don't disagree about what is
  // worth telling.
  if (!shouldShowGeoModal(state, platform)) return null;
  const title = state.status === 'out-of-bounds' ? REJECTED[state.reason] : UNVERIFIED;
  return { status: 'negative', title, tappable: true };
}

/** By instance, and outside the bars: one that is mounted anew doesn't announce an old success again. */
const mutes = new Map<UseGeo, Observable<boolean>>();

/**
 * Creates the observable on first use and stores it, so that bars of the same instance share one
 * mute.
 */
function muteOf(instance: UseGeo): Observable<boolean> {
  const muted$ = mutes.get(instance) ?? observable(false);
  mutes.set(instance, muted$);
  return muted$;
}

/**
 * The map outlives the components, so a mute would otherwise carry over from one test to the next.
 */
export const _resetInfoBarMute = (): void => mutes.clear();

function backgroundOf(status: InfoBarConfig['status']): string {
  if (status !== 'positive') return status === 'pending' ? 'bg-bg-default' : 'bg-status-negative';
  return isCasinoBrand(getBrand()) ? 'bg-bg-primary' : 'bg-status-positive';
}

export interface GeoComplianceInfoBarProps {
  isAuthenticated: boolean;
  onViewDetails?: () => void;
  suppressed?: boolean;
  useGeo?: UseGeo;
}

/** One line about the location check. After a success it stays away until something goes wrong. */
export function GeoComplianceInfoBar(props: GeoComplianceInfoBarProps) {
  const { isAuthenticated, onViewDetails, suppressed, useGeo = useGeoCompliance } = props;
  const config = getInfoBarConfig(useGeo().state, geoPlatform());
  const status = config?.status;
  const muted$ = muteOf(useGeo);
  const isMuted = useValue(muted$);
  const [isAfterFailure, setIsAfterFailure] = useState(false);
  // Set while rendering, so the layout is right in the same pass; the condition is false once the
  // flag has flipped, which ends the loop. A pending check leaves the flag alone: after negative,
  // pending keeps it true and the bar stays in the page's flow, and positive then clears it.
  if (status !== 'pending' && isAfterFailure !== (status === 'negative')) setIsAfterFailure(!isAfterFailure);

  useEffect(() => {
    // Undefined is a state without a bar. It lifts the mute as a failure does, so the next check
    // is shown again.
    if (status === 'negative' || status === undefined) muted$.set(false);
    if (status !== 'positive') return undefined;
    const timer = setTimeout(() => muted$.set(true), MUTE_DELAY_MS);
    // If the status changes within the second, the mute is never set, and the check that follows
    // stays visible.
    return () => clearTimeout(timer);
  }, [status, muted$]);

  // Stands below the hooks, which must run in each render. The effect therefore also works while
  // the bar is suppressed, and a success then mutes unseen. A failure is shown whatever the mute
  // says.
  if (suppressed || !isAuthenticated || !config || (isMuted && status !== 'negative')) return null;
  const color = status === 'pending' ? 'fg-default' : 'fg-inverse';
  const background = backgroundOf(config.status);
  const message = (
    <StatusMessage
      status={config.status}
      text={config.title}
      size="md"
      textSize="body-md"
      textColor={color}
      iconColor={color}
      accessibilityLabel={config.title}
    />
  );
  // What soon goes by itself lies over the page: no price may move away under a finger. Below the tabs that many pages
  // begin with, which can be read and pressed meanwhile.
  if (!config.tappable && !isAfterFailure) {
    // The outer view has no height, so the pill inside it shifts nothing, and pointerEvents lets
    // presses through to the page.
    return (
      <View pointerEvents="none" className="z-10 h-0">
        <View className="absolute inset-x-0 top-4xl items-center">
          <View className={`rounded-full border border-border-subtle px-md py-2xs shadow-lg ${background}`}>
            {message}
          </View>
        </View>
      </View>
    );
  }
  const row = `min-h-[36px] flex-row items-center gap-sm px-md py-xs ${background}`;
  const text = <View className="flex-1">{message}</View>;
  // Reached by a check that runs after a failure: it keeps the row that the failure took, so the
  // page doesn't jump.
  if (!config.tappable) return <View className={row}>{text}</View>;
  return (
    <Pressable
      role="button"
      accessibilityLabel="Tap to view location check details"
      onPress={onViewDetails}
      className={`vui-focus-inset ${row}`}
    >
      {text}
      <Body size="sm-bold" color={color}>
        View Details
      </Body>
    </Pressable>
  );
}
