/*
 * Lists the taxes on a slip side by side, and explains the pressed one in a single overlay that
 * all of them share. A press stores its tax and raises the open flag; closing lowers the flag
 * only. Amounts come in cents and are written in the betslip's currency.
 */
import { centsToCurrencyString } from '@varantis/betslip-data/math';
import { betslipStore$ } from '@varantis/betslip-data/store';
import { useValue } from '@varantis/state';
import { Icon } from '@varantis/ui/Icon';
import { Overlay } from '@varantis/ui/Overlay';
import { Pressable } from '@varantis/ui/Pressable';
import { Body } from '@varantis/ui/Typography';
import { Fragment, useState } from 'react';
import { View } from 'react-native';

interface TaxRow {
  /**
   * Serves as the React key, so it must be unique within the list.
   */
  taxCode: string;
  displayName: string;
  totalAmountCents: number;
  modalText?: string | null;
}

/** What the state takes for the bets on the slip, each tax with its explanation behind a press. */
export function WagerTaxRow({ taxes }: { taxes: readonly TaxRow[] }) {
  const [isOpen, setIsOpen] = useState(false);
  const currency = useValue(betslipStore$.currency);
  // Kept after closing, so that the title doesn't jump back to "Bet Tax". That fallback is for the
  // time before the first press.
  const [pressed, setPressed] = useState<TaxRow>();
  // Has to stay below the hooks: React needs the same ones on every render, and the list can
  // become empty between two.
  if (taxes.length === 0) return null;
  const close = () => setIsOpen(false);
  return (
    <View className="flex-row flex-wrap items-center justify-center">
      {taxes.map((tax, index) => {
        const amount = centsToCurrencyString(tax.totalAmountCents, currency);
        return (
          <Fragment key={tax.taxCode}>
            {index > 0 && <View className="mx-xs h-4 w-px bg-fg-subtle" />}
            <Pressable
              role="button"
              accessibilityLabel={`${amount} ${tax.displayName}. Tap for details.`}
              className="min-h-8 flex-row items-center gap-2xs"
              hitSlop={6}
              onPress={() => {
                // The tax is held as it was at the press, so an open explanation doesn't change
                // when a new list comes in.
                setPressed(tax);
                setIsOpen(true);
              }}
            >
              <Body size="sm-bold" color="fg-primary">
                {amount}
              </Body>
              <Body size="sm">{tax.displayName}</Body>
              <Icon name="icon_ui_info_outline" size="xs" color="fg-default" decorative />
            </Pressable>
          </Fragment>
        );
      })}
      <Overlay
        open={isOpen}
        onOpenChange={close}
        type="modal"
        size="sm"
        zIndex="top"
        content={{
          title: pressed?.displayName ?? 'Bet Tax',
          body: pressed?.modalText ?? '',
          primaryCta: 'OK',
          primaryButton: { variant: 'pill', onPress: close },
        }}
      />
    </View>
  );
}
