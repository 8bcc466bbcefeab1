/*
 * Draws the desktop's betslip card with two tabs, the slip and the player's bets, whose code is
 * fetched on use. The open tab is local state, moved by a press, by requests in the store and by a
 * growing number of selections. The slip's side shows a notice or a loading state while there is
 * neither a selection nor a placement; otherwise the fetched betslip takes its place.
 */
import {
  betslipStore$,
  clearSwitchToBetslipTabRequest,
  clearSwitchToSavedBetsTabRequest,
  deeplinkHydrationLoading$,
  placeWagerStore$,
  switchToBetslipTabRequest$,
  switchToSavedBetsTabRequest$,
} from '@varantis/betslip-data/store';
import { oddsSettingsModalVisible$ } from '@varantis/global-header';
import { useObserveEffect, useValue } from '@varantis/state';
import { Badge } from '@varantis/ui/Badge';
import { Icon } from '@varantis/ui/Icon';
import { Link } from '@varantis/ui/Link';
import { Loading } from '@varantis/ui/Loading';
import { Nav } from '@varantis/ui/Nav';
import { Body } from '@varantis/ui/Typography';
import { useRef, useState } from 'react';
import { View } from 'react-native';
import { fetchedOnUse } from '@varantis/platform';
import { BETSLIP_ID } from '../skipTargets';
import { WayToStake } from './WayToStake';

/**
 * Serves twice: while selections are loading, and as the placeholder while the betslip's own code
 * is fetched. The card thus looks the same through both waits.
 */
const FillingBetslip = () => (
  <View role="status" className="items-center gap-sm px-lg py-2xl">
    <Loading variant="subtle" />
    <Body size="md-bold">Filling your betslip...</Body>
  </View>
);

function EmptyBetslip() {
  const isFilling = useValue(deeplinkHydrationLoading$);
  if (isFilling) return <FillingBetslip />;
  return (
    <View className="items-center gap-2xs px-lg py-2xl">
      <View className="mb-sm size-16 items-center justify-center rounded-full bg-bg-primary-minimal">
        <Icon name="icon_ui_receipt" size={28} color="fg-primary" decorative />
      </View>
      <Body size="md-bold">Your betslip is empty</Body>
      <Body size="sm" color="fg-moderate" className="text-center">
        Select any odds to add a bet.
      </Body>
      <Link size="sm-bold" className="mt-sm min-h-8" onPress={() => oddsSettingsModalVisible$.set(true)}>
        Odds Settings
      </Link>
    </View>
  );
}

const DesktopBetslip = fetchedOnUse(
  async () => (await import('../betslip/DesktopBetslip')).DesktopBetslip,
  <FillingBetslip />,
);
const MyBets = fetchedOnUse(async () => (await import('@varantis/betslip-ui/myBets')).MyBets);

type PanelTab = 'betslip' | 'my-bets';

/** A selection that joins the slip, or a bet that fills it again, brings the slip back. */
function usePanelTab() {
  const [tab, setTab] = useState<PanelTab>('betslip');
  // The count at the effect's last run. It is a ref because it is only compared with, and a change
  // of it needs no render of its own.
  const count = useRef(0);
  useObserveEffect(() => {
    const next = betslipStore$.selectionCount.get();
    const isWanted = switchToBetslipTabRequest$.get();
    if (isWanted) clearSwitchToBetslipTabRequest();
    // Growth from 2 to 3 selections brings the slip forward, while a fall from 3 to 2 leaves the
    // player on the bets. The comparison has to come before the new count is stored.
    if (isWanted || next > count.current) setTab('betslip');
    count.current = next;
    // Handled last, so the saved bets win if both requests stand. Each request is cleared as it is
    // carried out, or the next change of the count would carry it out again.
    if (switchToSavedBetsTabRequest$.get()) {
      clearSwitchToSavedBetsTabRequest();
      setTab('my-bets');
    }
  });
  return [tab, setTab] as const;
}

/** The card in the desktop's right column: as high as what it holds, and no higher than the window. */
export function BetslipPanel() {
  const [tab, setTab] = usePanelTab();
  const count = useValue(betslipStore$.selectionCount);
  // The receipt of the last bet outlives its selections.
  const isEmpty = useValue(
    () => betslipStore$.selectionCount.get() === 0 && placeWagerStore$.placementState.get() === 'notPlacing',
  );
  // With no selections this is `false`, which the tab's `leadingIcon` below turns into
  // `undefined`.
  const badge = count > 0 && (
    <View>
      <Badge type="strong" shape="round" status="accent" text={count} />
    </View>
  );
  // The card is as high as the slip needs, but takes the full height for the bets. The id and
  // `tabIndex` of -1 let a skip link move the focus here without adding a stop for the Tab key.
  return (
    <View
      id={BETSLIP_ID}
      tabIndex={-1}
      role="complementary"
      aria-label="Betslip"
      className={`max-h-full outline-none overflow-hidden rounded-lg border border-border-moderate bg-bg-default ${tab === 'my-bets' ? 'h-full' : ''}`}
    >
      <Nav
        variant="tab"
        size="md"
        simple
        equalWidth
        showBottomBorder
        accessibilityLabel="Betslip and bets"
        items={[
          { id: 'betslip', label: 'Betslip', leadingIcon: badge || undefined },
          { id: 'my-bets', label: 'My Bets' },
        ]}
        activateItem={tab}
        onActiveItem={(id) => setTab(id as PanelTab)}
      />
      {tab === 'betslip' && !isEmpty && <WayToStake />}
      {tab === 'my-bets' ? <MyBets /> : isEmpty ? <EmptyBetslip /> : <DesktopBetslip />}
    </View>
  );
}
