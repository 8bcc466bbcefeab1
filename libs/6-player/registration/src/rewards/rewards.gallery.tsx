/*
 * Shows the invitation loader and its sheets in the component gallery, driven by the same shared
 * flow state as the registration itself. The props choose the view: a tier gives the loader, a
 * kind gives a button that opens the matching sheet.
 */
import { flowActions, registrationFlowState } from '@varantis/sign-up-journey/flow';
import { useValue } from '@varantis/state';
import { Button } from '@varantis/ui/Button';
import type { GalleryEntry } from '@varantis/ui/gallery';
import { useState } from 'react';
import { View } from 'react-native';
import { OverlayQueryProvider } from '../sheets/OverlayQueryProvider';
import { RewardsInitLoader } from './RewardsInitLoader';
import {
  RewardsDecodeErrorOverlay,
  RewardsDesktopDownloadOverlay,
  RewardsInfoNoMatchOverlay,
  RewardsSignUpErrorOverlay,
} from './RewardsNotices';

/**
 * The keys must equal the overlay kinds, since RewardsSheet passes them to showOverlay and
 * compares them with the active overlay.
 */
const SHEETS = {
  'rewards-no-match': RewardsInfoNoMatchOverlay,
  'rewards-decode-error': RewardsDecodeErrorOverlay,
  'rewards-signup-error': RewardsSignUpErrorOverlay,
  'rewards-desktop-download': RewardsDesktopDownloadOverlay,
};

function RewardsSheet({ kind }: { kind: keyof typeof SHEETS }) {
  const isOpen = useValue(() => registrationFlowState.activeOverlay.get()?.kind === kind);
  const Sheet = SHEETS[kind];
  return (
    <OverlayQueryProvider>
      <Button text="Open" onPress={() => flowActions.showOverlay({ kind })} />
      {isOpen && <Sheet />}
    </OverlayQueryProvider>
  );
}

function RewardsLoader({ tier }: { tier: number }) {
  // The initialiser runs before the loader's first render, which thus finds its level. It does not
  // run again on later renders, so a new tier needs a remount.
  useState(() => registrationFlowState.context.rewardsTier.set(tier));
  return (
    <View style={{ height: 640 }}>
      <RewardsInitLoader />
    </View>
  );
}

type Props = { kind: keyof typeof SHEETS; tier?: undefined } | { tier: number };

/** No state invites members of the loyalty programme yet, so that no link leads here. */
export const gallery: GalleryEntry = {
  name: 'RewardsInvitation',
  // Compared with undefined so that level 0 would still show the loader. The states set tier to
  // undefined to undo the default of 2.
  component: (props: Props) => (props.tier !== undefined ? <RewardsLoader {...props} /> : <RewardsSheet {...props} />),
  props: { tier: 2 },
  states: Object.fromEntries(Object.keys(SHEETS).map((kind) => [kind, { kind, tier: undefined }])),
  width: 375,
};
