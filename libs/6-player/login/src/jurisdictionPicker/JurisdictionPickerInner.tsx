/*
 * Shows the current choice on a ringed pill and opens the list in an overlay, a modal in a wide
 * window and a half sheet otherwise. The rows are the states on offer followed by the owner's
 * extra items, and one shown key decides both the pill's text and the marked row. A press on a row
 * closes the list, hands the code to the jurisdiction module and then informs the owner.
 */
import { getBrand, showJurisdictionSelector } from '@varantis/core-buildtime-config';
import { getSortedJurisdictionOptions, selectJurisdiction, useCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { Body } from '@varantis/ui/Body';
import { Icon } from '@varantis/ui/Icon';
import { Overlay } from '@varantis/ui/Overlay';
import { Pressable } from '@varantis/ui/Pressable';
import { cx } from '@varantis/ui/styling';
import { useThemeVar } from '@varantis/ui/theme';
import { useState } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { GradientRing } from './GradientRing';
import { labelOfItem, renderPickerItem } from './renderPickerItem';
import { getSelectedRowClass, getTriggerStyle } from './triggerStyles';
import type { JurisdictionPickerItem, JurisdictionPickerProps } from './types';

const WIDE_FROM = 768;

/**
 * The code doubles as the key, so the current jurisdiction's code can be looked up directly among
 * the keys.
 */
const ownItems = (): JurisdictionPickerItem[] =>
  showJurisdictionSelector ? getSortedJurisdictionOptions().map(({ code, label }) => ({ key: code, code, label })) : [];

function useRingColors(solidCssVar: string | undefined, ringAngle: number): string[] {
  const first = useThemeVar('--color-gradient-highlight-five') ?? 'transparent';
  const second = useThemeVar('--color-highlight-one') ?? first;
  // Called even without a variable name, because hooks must run in the same order on each render.
  const solid = useThemeVar(solidCssVar ?? '');
  if (solid) return [solid, solid];
  // An angle of 135 gives [second, first]; 90 is not above the limit and keeps [first, second].
  return ringAngle > 90 ? [second, first] : [first, second];
}

/** The pill that names the current jurisdiction, and the list that it opens. */
export function JurisdictionPickerInner(props: JurisdictionPickerProps) {
  const { extraItems = [], selectedKey, onSelect, onCrossStateActivation, accessibilityLabel = 'Select state' } = props;
  const [isOpen, setIsOpen] = useState(false);
  const { jurisdictionCode } = useCurrentJurisdiction();
  const isWide = useWindowDimensions().width >= WIDE_FROM;
  const brand = getBrand();
  const trigger = getTriggerStyle(brand);
  const ringColors = useRingColors(trigger.ringSolidCssVar, trigger.ringAngle);

  // Keys must be unique across both sources: a repeated one would mark two rows and clash as a
  // React key.
  const items = [...ownItems(), ...extraItems];
  // Null and undefined both fall back to the current code. With "history-a" the added row is
  // marked, and the state's own row with the same code is not.
  const shownKey = selectedKey ?? jurisdictionCode;
  // Stays undefined when no row has the key, and the pill then asks for a state instead of naming
  // one.
  const selected = items.find(({ key }) => key === shownKey);

  function pick(item: JurisdictionPickerItem) {
    setIsOpen(false);
    selectJurisdiction(item.code, onCrossStateActivation ? { onCrossStateActivation } : undefined);
    // Also runs when onCrossStateActivation was passed on, so this call alone doesn't prove that
    // the jurisdiction has changed.
    onSelect?.(item.code, item);
  }

  return (
    <>
      <GradientRing colors={ringColors}>
        <Pressable
          role="button"
          accessibilityLabel={selected ? `${accessibilityLabel}, ${labelOfItem(selected)}` : accessibilityLabel}
          aria-expanded={isOpen}
          onPress={() => setIsOpen(true)}
          className={cx('min-h-11 flex-row items-center gap-2 rounded-full px-4', trigger.fillClassName)}
        >
          <Icon name="icon_ui_location" size="sm" color={trigger.iconColor} decorative />
          <Body size="md-bold" className={trigger.labelClassName}>
            {selected ? labelOfItem(selected) : 'Select your state'}
          </Body>
          <Icon name="icon_ui_chevron_down" size="sm" color={trigger.iconColor} decorative />
        </Pressable>
      </GradientRing>
      <Overlay
        open={isOpen}
        type={isWide ? 'modal' : 'half-sheet'}
        onOpenChange={setIsOpen}
        content={{ title: 'Select your state' }}
      >
        <View>
          {items.map((item, index) =>
            renderPickerItem(
              item,
              {
                look: isWide ? 'compact' : 'sheet',
                isSelected: item.key === shownKey,
                isLast: index === items.length - 1,
                selectedClassName: getSelectedRowClass(brand),
              },
              () => pick(item),
            ),
          )}
        </View>
      </Overlay>
    </>
  );
}
