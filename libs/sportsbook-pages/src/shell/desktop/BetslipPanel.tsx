/*
 * Draws the desktop's betslip card: a header with the number of selections, and below it either a
 * hint or the betslip itself. Both follow the shared betslip stores, so a selection made anywhere
 * on the page shows up here. The betslip's code is loaded through a dynamic import, apart from the
 * card's own.
 */
import { betslipStore$, placeWagerStore$ } from '@varantis/betslip-data/store';
import { oddsSettingsModalVisible$ } from '@varantis/global-header';
import { useValue } from '@varantis/state';
import { Badge } from '@varantis/ui/Badge';
import { Icon } from '@varantis/ui/Icon';
import { Link } from '@varantis/ui/Link';
import { Body } from '@varantis/ui/Typography';
import { View } from 'react-native';
import { fetchedOnUse } from '../fetchedOnUse';

/**
 * Plain text and an icon without any store, so an empty card can be drawn before the betslip's
 * code is there.
 */
function EmptyBetslip() {
  return (
    <View className="items-center gap-2xs px-lg py-2xl">
      <View className="mb-sm size-16 items-center justify-center rounded-full bg-bg-primary-minimal">
        <Icon name="icon_ui_receipt" size={28} color="fg-primary" decorative />
      </View>
      <Body size="md-bold">Your betslip is empty</Body>
      <Body size="sm" color="fg-moderate" className="text-center">
        Select any odds to add a bet.
      </Body>
    </View>
  );
}

/**
 * Created once at module level: made inside the component, it would be a new component type on
 * each render and lose its state.
 */
const DesktopBetslip = fetchedOnUse(async () => (await import('../betslip/DesktopBetslip')).DesktopBetslip);

/** The card in the desktop's right column: as high as what it holds, and no higher than the window. */
export function BetslipPanel() {
  // Drives only the badge. What the card holds depends on `isEmpty`, which also looks at the
  // placement.
  const count = useValue(betslipStore$.selectionCount);
  // The receipt of the last bet outlives its selections.
  const isEmpty = useValue(
    () => betslipStore$.selectionCount.get() === 0 && placeWagerStore$.placementState.get() === 'notPlacing',
  );
  // With no selections and a placement state other than 'notPlacing', the badge is gone but the
  // betslip stays, and the link to the odds settings stays hidden.
  return (
    <View
      role="complementary"
      aria-label="Betslip"
      className="max-h-full overflow-hidden rounded-lg border border-border-moderate bg-bg-default"
    >
      <View className="h-12 flex-row items-center gap-xs border-b border-border-moderate px-md">
        <Body size="lg-bold" role="heading" aria-level={2}>
          Betslip
        </Body>
        {count > 0 && (
          <View>
            <Badge type="strong" shape="round" status="accent" text={count} />
          </View>
        )}
        {/* Later the link stands beside the button. */}
        {isEmpty && (
          <Link size="sm-bold" className="ml-auto min-h-8" onPress={() => oddsSettingsModalVisible$.set(true)}>
            Odds Settings
          </Link>
        )}
      </View>
      {isEmpty ? <EmptyBetslip /> : <DesktopBetslip />}
    </View>
  );
}
