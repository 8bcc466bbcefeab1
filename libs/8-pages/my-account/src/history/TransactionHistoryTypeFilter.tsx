/*
 * Lets the player pick transaction types in a sheet opened from a chip. The parent owns the filter
 * map in force, while a second map, the draft, lives here and takes the ticks. Opening copies the
 * parent's map into the draft, each press on a row replaces the draft through `withToggledType`,
 * and "Done" hands it up and closes the sheet.
 */
import { useSheetLook } from '@varantis/account-flow';
import { Overlay } from '@varantis/ui/Overlay';
import { Pressable } from '@varantis/ui/Pressable';
import { cx } from '@varantis/ui/styling';
import { Body } from '@varantis/ui/Typography';
import { useState } from 'react';
import { View } from 'react-native';
import { FilterChip } from '../dates/FilterChip';
import { ALL, filterLabelOf, withToggledType, type FilterTypes } from './filterTypes';

/**
 * Drawing only: the row around it carries the checkbox role and the checked state for screen
 * readers.
 */
const CheckBox = ({ isTicked }: { isTicked: boolean }) => (
  <View
    className={cx(
      'size-[22px] items-center justify-center rounded-xs border-2',
      isTicked ? 'border-fg-primary' : 'border-fg-subtle',
    )}
  >
    {isTicked && <View className="size-[14px] rounded-[2px] bg-bg-primary" />}
  </View>
);

interface TransactionHistoryTypeFilterProps {
  filters: FilterTypes;
  setFilters: (filters: FilterTypes) => void;
}

/** Which kinds of transactions are shown. Nothing changes before "Done". */
export function TransactionHistoryTypeFilter({ filters, setFilters }: TransactionHistoryTypeFilterProps) {
  const [isOpen, setIsOpen] = useState(false);
  const sheetLook = useSheetLook();
  const [draft, setDraft] = useState(filters);
  const close = () => setIsOpen(false);

  return (
    <>
      <FilterChip
        text={filterLabelOf(filters)}
        accessibilityLabel="Transaction Type Filter"
        isActive={!filters.get(ALL)?.isActive}
        onPress={() => {
          // `useState(filters)` reads its argument at mounting alone, so the draft has to be
          // refilled here. Without this line a tick left behind by "Cancel" would still be in the
          // sheet at the next opening, and "Done" would then apply it.
          setDraft(filters);
          setIsOpen(true);
        }}
      />
      <Overlay
        open={isOpen}
        onOpenChange={setIsOpen}
        {...sheetLook}
        textAlign="left"
        maxHeight="70%"
        content={{
          title: 'Transaction Type',
          primaryCta: 'Done',
          primaryButton: {
            size: 'lg',
            // The draft goes up as a whole map. Its "ALL" entry already agrees with the ticks,
            // because `withToggledType` works it out anew at each press.
            onPress: () => {
              setFilters(draft);
              close();
            },
          },
          secondaryCta: 'Cancel',
          secondaryButton: { size: 'lg', type: 'secondary', onPress: close },
        }}
      >
        <View>
          <Body color="fg-moderate" className="pb-xs">
            Select what kind of transactions you would like to see
          </Body>
          {[...draft]
            .filter(([key]) => key !== ALL)
            .map(([key, { displayName, isActive }]) => (
              <Pressable
                key={key}
                role="checkbox"
                aria-checked={isActive}
                accessibilityLabel={displayName}
                onPress={() => setDraft(withToggledType(draft, key))}
                className="vui-focus-inset min-h-[48px] flex-row items-center justify-between border-b border-fg-minimal"
              >
                <Body size="md">{displayName}</Body>
                <CheckBox isTicked={isActive} />
              </Pressable>
            ))}
        </View>
      </Overlay>
    </>
  );
}
