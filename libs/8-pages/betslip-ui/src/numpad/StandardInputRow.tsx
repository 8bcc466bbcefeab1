/*
 * Joins the two amounts of one bet to the stake entry. With a numpad around it, focus and typed
 * text go through the numpad, which knows the active field; without one, each field starts, types
 * and ends its own entry.
 */
import type { ActiveField } from '@varantis/betslip-data/store';
import { View } from 'react-native';
import { useActiveField, useOptionalNumpadContext } from './NumpadProvider';
import { endEntry, startEntry, typeAmount } from './stakeEntry';
import type { BetRef, StakeTarget } from './target';
import type { WagerInputProps } from './types';
import { WagerInput } from './WagerInput';

/**
 * These three are set by the row itself, so a caller cannot pass them.
 */
type FieldProps = Omit<Partial<WagerInputProps>, 'isActive' | 'betName' | 'hasNumpad'>;

interface StandardInputRowProps {
  bet: BetRef;
  /** Said with each field. */
  betName: string;
  wager: FieldProps & { value: string };
  toWin: FieldProps & { value: string };
}

/** The two amounts of a bet. Each follows the other, and both are typed into. */
export function StandardInputRow({ bet, betName, wager, toWin }: StandardInputRowProps) {
  const numpad = useOptionalNumpadContext();
  const activeField = useActiveField(bet);

  function entryProps(field: ActiveField) {
    const target: StakeTarget = { ...bet, field };
    const shared = { betName, isActive: activeField === field, hasNumpad: Boolean(numpad) };
    // No `onBlur` with a numpad: the entry ends when the numpad moves to another field or is
    // dismissed, not when the focus is lost.
    return numpad
      ? { ...shared, onFocus: () => numpad.onInputFocus(target), onChange: (text: string) => numpad.type(target, text) }
      : {
          ...shared,
          onFocus: () => startEntry(target),
          onBlur: () => endEntry(target),
          onChange: (text: string) => typeAmount(target, text),
        };
  }

  // The caller's props are spread last and win over those from `entryProps`. The layout handler
  // notes the lower edge: a row at 40 that is 60 high gives 100.
  return (
    <View
      className="flex-row gap-xs"
      onLayout={({ nativeEvent: { layout } }) => numpad?.amountsEnd.set(bet.id, layout.y + layout.height)}
    >
      <WagerInput label="Wager" {...entryProps('wager')} {...wager} />
      <WagerInput label="To Win" {...entryProps('toWin')} {...toWin} />
    </View>
  );
}
