/*
 * Lists the bonuses that the loaded shop page features, as picture tiles with a price. The section
 * reads them from the landing store and draws a tile for each. A pressed tile emits its type and
 * id, and the landing machine opens the matching page.
 */
import { messageBus } from '@varantis/core-data-stream';
import { useValue } from '@varantis/state';
import { Body } from '@varantis/ui/Body';
import { Pressable } from '@varantis/ui/Pressable';
import { View } from 'react-native';

import type { ShopFeaturedBonus } from '../schemas';
import { Picture } from '../shared/Picture';
import { type BonusType, BonusTypeSchema, shopLandingFeaturedBonusSelected } from '../topics';
import { landing$ } from './landingStore';

/**
 * Typed by BonusType, so a kind added to the schema fails to compile here until it has a label.
 */
const BONUS_TYPE_LABELS: Record<BonusType, string> = { BONUS_SPINS: 'Bonus Spins', PICK_AND_WIN: 'Bonus Picks' };

function ShopFeaturedBonusTile({ bonus }: { bonus: ShopFeaturedBonus }) {
  // safeParse doesn't throw: an unknown type gives undefined, and only that tile is left out, not
  // the whole section.
  const type = BonusTypeSchema.safeParse(bonus.type).data;
  // The shop has no page for a kind that it doesn't know.
  if (!type) return null;
  // Read aloud as well as shown: 1500 becomes "1,500 Reward Credits", with "from" put before it in
  // both places.
  const price = `${bonus.creditAmount.toLocaleString('en-US')} Reward Credits`;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={`${BONUS_TYPE_LABELS[type]}, from ${price}`}
      onPress={() => messageBus.emit(shopLandingFeaturedBonusSelected, { type, id: bonus.id })}
      className="overflow-hidden rounded-md border border-fg-global-white/20 bg-fg-global-black/50 active:opacity-80"
      // Two in a row, on a wide page too. A last one alone is as wide as the others.
      style={{ flexGrow: 1, flexBasis: '46%', maxWidth: '48.5%' }}
    >
      <Picture uri={bonus.imageUrl} style={{ width: '100%', aspectRatio: 1.6 }} />
      <View className="gap-2xs p-sm">
        <Body size="md-bold" color="fg-global-white">
          {BONUS_TYPE_LABELS[type]}
        </Body>
        <Body size="sm" color="#D8D2F5">{`From ${price}`}</Body>
      </View>
    </Pressable>
  );
}

export function ShopFeaturedBonusSection() {
  // A page that isn't loaded and a page without bonuses both end as an empty list, which hides the
  // heading too.
  const bonuses = useValue(() => landing$.page.get()?.featuredBonuses ?? []);
  if (bonuses.length === 0) return null;
  return (
    <View className="gap-sm">
      <Body size="lg-bold" color="fg-global-white" role="heading">
        Featured Bonuses
      </Body>
      <View className="flex-row flex-wrap gap-sm">
        {bonuses.map((bonus) => (
          <ShopFeaturedBonusTile key={bonus.id} bonus={bonus} />
        ))}
      </View>
    </View>
  );
}
