/*
 * Shows the part of a purchase that follows the selection, in a drawer over the offers. Whether it
 * is open and what it holds both follow from the step in the store, looked up in REDEMPTION_STEPS.
 * When the drawer asks to be closed it only emits a topic; the machine decides, and the drawer
 * goes away once the step is back at selection.
 */
import { messageBus } from '@varantis/core-data-stream';
import { useValue } from '@varantis/state';
import { Drawer } from '@varantis/ui/Drawer';
import { Heading } from '@varantis/ui/Heading';
import { Icon } from '@varantis/ui/Icon';
import { View } from 'react-native';

import { shopRedemptionBackToSelectionPressed } from '../topics';
import { redemption$ } from './redemptionStore';
import { REDEMPTION_STEPS } from './steps';

/** By the tier's name in upper case. */
const TIER_ICONS: Readonly<Record<string, string>> = {
  GOLD: 'brand_vrn_rewards_gold_color',
  PLATINUM: 'brand_vrn_rewards_platinum_color',
  DIAMOND: 'brand_vrn_rewards_diamond_color',
  AUREN: 'brand_vrn_rewards_auren_color',
  VIRELLE: 'brand_vrn_rewards_virelle_color',
  'ZENITH CREST': 'brand_vrn_rewards_zenith_crest_color',
};

function RedemptionHeader({ title }: { title: string }) {
  // Null means that the balance isn't known, and is shown as a dash, so that it can't be mistaken
  // for 0 credits.
  const balance = useValue(redemption$.rewardCreditBalance);
  // "Gold" is looked up as "GOLD". A tier that isn't in the table gets no icon, and the balance
  // stands alone.
  const tierIcon = TIER_ICONS[useValue(redemption$.tierName)?.toUpperCase() ?? ''];
  return (
    <View className="flex-row items-center justify-between gap-sm px-md py-sm">
      <Heading size="lg-bold" role="heading" className="shrink">
        {title}
      </Heading>
      <View
        className="flex-row items-center gap-xs rounded-md border border-fg-minimal px-sm py-xs"
        accessible
        accessibilityLabel={`${balance === null ? 'Unknown' : balance.toLocaleString('en-US')} Reward Credits`}
      >
        {tierIcon && <Icon name={tierIcon} size="lg" decorative />}
        <Heading size="md-bold">{balance === null ? '—' : balance.toLocaleString('en-US')}</Heading>
      </View>
    </View>
  );
}

/** Opens over the offers from the confirmation on. Only its own buttons close it: credits may be on their way. */
export function ShopRedemptionPanel() {
  const step = useValue(redemption$.step);
  // Selection has no content here, and undefined closes the drawer. A new step needs its own entry
  // in REDEMPTION_STEPS, with a title and a Content.
  const shown = step === 'selection' ? undefined : REDEMPTION_STEPS[step];
  return (
    <Drawer
      open={shown !== undefined}
      onOpenChange={(isOpen) => !isOpen && shown && messageBus.emit(shopRedemptionBackToSelectionPressed, {})}
      preventDrag
      preventFlick
      stayOpen
      showHandle={false}
      showBackdrop
      rounded="lg"
      accessibilityLabel={shown?.title}
      header={shown && <RedemptionHeader title={shown.title} />}
    >
      {shown && (
        <View className="p-md pb-xl">
          <shown.Content />
        </View>
      )}
    </Drawer>
  );
}
