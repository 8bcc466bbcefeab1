/*
 * Lets the player choose the place whose bets are listed. The statistics query gives the places
 * and their counts, while the choice itself lives in a shared store that the open bets list reads
 * too, so a press here changes that list without a callback between them. The row shows the
 * current label and count, and the sheet offers the parsed places. A choice that the statistics no
 * longer contain is reset, which brings back the player's own place.
 */
import {
  getCurrentBetCount,
  getSelectedLabel,
  type LocationOption,
  parseRegions,
  resetSelectedGlobalBetsRegion,
  setSelectedGlobalBetsRegion,
  useGlobalBetStatsQuery,
  useSelectedGlobalBetsRegion,
} from '@varantis/betslip-data/bets';
import { Icon } from '@varantis/ui/Icon';
import { ListRow } from '@varantis/ui/ListRow';
import { Overlay } from '@varantis/ui/Overlay';
import { Skeleton } from '@varantis/ui/Skeleton';
import { Body, Heading } from '@varantis/ui/Typography';
import { useEffect, useState } from 'react';
import { View } from 'react-native';

const Count = ({ count }: { count: number }) => (
  <Body size="sm" color="fg-subtle">
    ({count})
  </Body>
);

/**
 * Screen readers get this in place of the bare "(1)": 1 gives "1 bet", while 0 and 2 give "0 bets"
 * and "2 bets".
 */
const inWords = (count: number) => (count === 1 ? '1 bet' : `${count} bets`);

/**
 * Shared by both kinds of row; the selector's own row replaces the name, so that its arrow points
 * down.
 */
const CHEVRON = { name: 'icon_ui_chevron-right', size: 16, color: 'fg-subtle' };

interface RegionListItemProps {
  region: LocationOption;
  isSelected: boolean;
  onSelect: (region: LocationOption) => void;
}

const RegionListItem = ({ region, isSelected, onSelect }: RegionListItemProps) => (
  <ListRow
    testID={`region-option-${region.universe}`}
    label={region.label}
    accessibilityLabel={`${region.label}, ${inWords(region.betCount)}`}
    labelProps={{ size: isSelected ? 'md-bold' : 'md' }}
    selected={isSelected}
    trailing={<Count count={region.betCount} />}
    icon={CHEVRON}
    onPress={() => onSelect(region)}
  />
);

const DrawerHeader = () => (
  <View className="gap-2xs pb-sm">
    <Heading size="lg-bold" role="heading" aria-level={2}>
      Select Location
    </Heading>
    <Body size="sm" color="fg-moderate">
      Filter your bets by locations you have placed bets in
    </Body>
  </View>
);

const RegionSelectorLoading = () => (
  <View className="min-h-11 flex-row items-center gap-xs">
    <Skeleton width={80} height={16} rounded="sm" />
    <Skeleton width={60} height={16} rounded="sm" />
  </View>
);

/**
 * Keeps the minimum height of the loading row, so what follows does not move when the load fails.
 */
const RegionSelectorError = () => (
  <View role="alert" className="min-h-11 flex-row items-center gap-xs">
    <Icon name="icon_ui_warning" size={16} color="status-negative" decorative />
    <Body size="sm" color="status-negative">
      Unable to load regions
    </Body>
  </View>
);

/** Says whose place's bets are shown, and opens the choice of another. */
export function GlobalBetsRegionSelector() {
  const { data, isPending, localUniverse } = useGlobalBetStatsQuery();
  // Without a choice this has no value, and the sheet then marks the row of `localUniverse` as
  // selected.
  const selected = useSelectedGlobalBetsRegion(localUniverse);
  const [isOpen, setIsOpen] = useState(false);
  const regions = parseRegions(data, localUniverse);
  // Once the last bet there is settled, the place is no longer on offer, and the list would stay with it unnamed.
  const isGone = Boolean(data && selected) && !regions.some(({ universe }) => universe === selected);
  // The reset writes to a shared store, so it waits for an effect instead of running during the
  // render. With two places in the statistics and the second chosen, an answer that names just the
  // first makes `isGone` true and the choice is dropped. Before there is any data it stays false,
  // so a choice outlives the loading.
  useEffect(() => {
    if (isGone) resetSelectedGlobalBetsRegion();
  }, [isGone]);
  // The early returns have to stay below the hooks, which must run in the same order on each
  // render.
  if (isPending) return <RegionSelectorLoading />;
  // Tests the data and not the error, so a failed refresh that still has earlier data leaves the
  // selector usable.
  if (!data) return <RegionSelectorError />;

  const label = getSelectedLabel(selected, localUniverse, regions);
  const count = getCurrentBetCount(selected, localUniverse, regions);
  // Closes the sheet even if the place pressed is the one already selected.
  const select = ({ universe }: LocationOption) => {
    setSelectedGlobalBetsRegion(universe, localUniverse);
    setIsOpen(false);
  };
  return (
    <>
      <ListRow
        testID="region-selector"
        label={label}
        accessibilityLabel={`Location: ${label}, ${inWords(count)}`}
        leading={<Icon name="icon_ui_location" size={16} color="fg-primary" decorative />}
        trailing={<Count count={count} />}
        icon={{ ...CHEVRON, name: 'icon_ui_chevron_down' }}
        showDivider={false}
        onPress={() => setIsOpen(true)}
      />
      <Overlay open={isOpen} onOpenChange={setIsOpen} type="half-sheet" accessibilityLabel="Select Location">
        <DrawerHeader />
        {regions.map((region) => (
          <RegionListItem
            key={region.universe}
            region={region}
            isSelected={region.universe === (selected ?? localUniverse)}
            onSelect={select}
          />
        ))}
      </Overlay>
    </>
  );
}
