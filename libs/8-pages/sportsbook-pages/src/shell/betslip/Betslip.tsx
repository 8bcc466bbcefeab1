/*
 * Decides when the phone's betslip has to be fetched, and shows a small bar while selections are
 * still loading. The first time the stores give a reason, a latch in state mounts the surface and
 * keeps it mounted. The filling bar stands beside it and needs none of its code.
 */
import {
  betslipStore$,
  deeplinkHydrationLoading$,
  openFullBetslipRequest$,
  placeWagerStore$,
} from '@varantis/betslip-data/store';
import { useValue } from '@varantis/state';
import { Loading } from '@varantis/ui/Loading';
import { Body } from '@varantis/ui/Typography';
import { useState } from 'react';
import { View } from 'react-native';
import { fetchedOnUse } from '@varantis/platform';
import type { SportsbookLayout } from '../useSportsbookLayout';

const BetslipSurface = fetchedOnUse(async () => (await import('./BetslipSurface')).BetslipSurface);

/**
 * Any one of these will do. A pending alert or a request for the full betslip counts with 0
 * selections too, since what answers them is part of the surface.
 */
const isWanted = () =>
  betslipStore$.selectionCount.get() > 0 ||
  betslipStore$.maxSelectionsAlertPending.get() ||
  // A bet from before a restart ends here too.
  placeWagerStore$.placementState.get() !== 'notPlacing' ||
  openFullBetslipRequest$.get();

/** Stands where the slip's bar will be while its selections are fetched. */
function FillingBar({ bottom }: { bottom: number }) {
  // The first selection ends the bar, even if loading goes on, because the surface is wanted from
  // then on.
  const isFilling = useValue(() => deeplinkHydrationLoading$.get() && betslipStore$.selectionCount.get() === 0);
  if (!isFilling) return null;
  return (
    <View
      role="status"
      className="absolute inset-x-0 h-14 flex-row items-center gap-sm rounded-t-lg border-t border-border-subtle bg-bg-default px-md"
      style={{ bottom }}
    >
      <Loading variant="subtle" size="sm" />
      <Body size="md-bold">Filling your betslip...</Body>
    </View>
  );
}

/** The phone's betslip. Nothing of it is fetched before the first selection. */
export function Betslip({ layout }: { layout: SportsbookLayout }) {
  const isWantedNow = useValue(isWanted);
  const [wasWanted, setWasWanted] = useState(isWantedNow);
  // Set during the render, so React renders again at once with the surface, and the check of
  // `wasWanted` keeps that from looping. It is not set back: going from 1 selection to 0 leaves
  // the surface mounted, with the state of its drawer and dialogs.
  if (isWantedNow && !wasWanted) setWasWanted(true);
  return (
    <>
      {wasWanted ? <BetslipSurface layout={layout} /> : null}
      <FillingBar bottom={layout.tabBarHeight} />
    </>
  );
}
