/*
 * Shows a panel of the betslip by itself in the gallery, with the store filled from the fixtures.
 * An entry under `states` gives Slip its props, and the panel's name picks the component from
 * `panels`. The numpad and its provider are wrapped around it unless a state turns them off.
 */
import { playerBonuses$ } from '@varantis/betslip-data/bonuses';
import { betslipStore$ } from '@varantis/betslip-data/store';
import type { GalleryEntry } from '@varantis/ui/gallery';
import { type ComponentType, useState } from 'react';
import { View } from 'react-native';
import { BetslipNumpadPanel } from '../numpad/BetslipNumpadPanel';
import { NumpadProvider } from '../numpad/NumpadProvider';
import { ParlaysPanel } from '../parlays/ParlaysPanel';
import { RoundRobinsPanel } from '../roundRobins/RoundRobinsPanel';
import { StraightsPanel } from '../straights/StraightsPanel';
import { TeasersPanel } from '../teaser/TeasersPanel';
import { bonusElsewhere, fixture } from './fixtures';

const panels: Record<string, ComponentType> = {
  straights: StraightsPanel,
  parlays: ParlaysPanel,
  roundRobins: RoundRobinsPanel,
  teaser: TeasersPanel,
};

/** The cards read the store, so the page fills it. */
function Slip({ panel = 'straights', hasNumpad = true }: { panel?: string; hasNumpad?: boolean }) {
  // A state initialiser runs on the first render, before the panel is drawn; an effect would come
  // too late for that drawing.
  useState(() => {
    betslipStore$.assign(fixture);
    playerBonuses$.set([bonusElsewhere]);
  });
  // An unknown name shows the straights.
  const Panel = panels[panel] ?? StraightsPanel;
  const content = (
    <View className="bg-bg-layer-two p-xs">
      <Panel />
    </View>
  );
  return hasNumpad ? (
    <NumpadProvider>
      {content}
      <BetslipNumpadPanel />
    </NumpadProvider>
  ) : (
    content
  );
}

export const gallery: GalleryEntry = {
  name: 'Betslip',
  component: Slip,
  states: {
    parlays: { panel: 'parlays' },
    'round robins': { panel: 'roundRobins' },
    teaser: { panel: 'teaser' },
    'typed into': { hasNumpad: false },
  },
  width: 390,
};
