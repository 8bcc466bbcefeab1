/*
 * Shows the market button in its many states, in rows that themselves take presses. `gallery`
 * lists the rows as sets of cells, `Row` lays them out and supplies a price, and `Toggling` keeps
 * the selection of one button. The count under a row tells whether a press got through to it: a
 * press on a button should leave the number alone, and a press beside the buttons raises it and
 * changes the price.
 */
import { useState } from 'react';
import { View } from 'react-native';
import type { GalleryEntry } from '../../../gallery/types';
import { Icon } from '../../core/Icon';
import { Pressable } from '../../core/Pressable';
import { Body } from '../../core/Typography';
import { MarketButton } from './MarketButton';
import type { MarketButtonProps } from './types';

type Cell = Partial<MarketButtonProps>;

/**
 * The id, price and width stand before the spread, so a cell may replace them. Selection and click
 * handler stand after it, so a cell cannot.
 */
function Toggling(props: Cell) {
  // The cell's own `isSelected` is only the starting value; after that the presses decide.
  const [isSelected, setSelected] = useState(props.isSelected);
  return (
    <MarketButton
      id="1"
      odds="-110"
      fluid
      {...props}
      isSelected={isSelected}
      onClick={() => setSelected(!isSelected)}
    />
  );
}

/** Buttons on a row that takes presses itself, as on a sport page. A press beside them moves the prices. */
function Row({ cells }: { cells: Cell[] }) {
  const [presses, setPresses] = useState(0);
  // An even count gives "-110" and an odd one "+105", so each press on the row is a price move. A
  // cell with its own `odds` keeps them, as it is spread last.
  const odds = presses % 2 ? '+105' : '-110';
  // Not accessible itself, or a screen reader would take the row as one element and the buttons
  // inside could not be reached.
  return (
    <Pressable tabIndex={-1} accessible={false} className="gap-2xs" onPress={() => setPresses(presses + 1)}>
      <View className="flex-row gap-2xs">
        {cells.map((cell, index) => (
          <View key={index} className="flex-1 flex-row">
            <Toggling odds={odds} dataQa={{ marketButton: `cell-${index}` }} {...cell} />
          </View>
        ))}
      </View>
      <Body size="xs" color="fg-subtle">{`Presses on the row: ${presses}`}</Body>
    </Pressable>
  );
}

const row = (...cells: Cell[]) => ({ cells });
/**
 * The same cell three times: as given, selected and closed.
 */
const states = (cell: Cell) => row(cell, { ...cell, isSelected: true }, { ...cell, isDisabled: true });

/**
 * The entries under `states` are props for `Row`, not for the button, hence the `row` and `states`
 * helpers. The plain `props` make three buttons that differ in nothing but their test id.
 */
export const gallery: GalleryEntry = {
  name: 'MarketButton',
  component: Row,
  width: 340,
  props: row({}, {}, {}),
  states: {
    lines: row(
      { line: '+3.5' },
      { line: '47.5', lineLabel: 'Over ' },
      {},
      { line: '0.0', lineLabel: 'PICK' },
      { odds: '+100000' },
    ),
    'not open': row(
      { isDisabled: true, line: '-3.5' },
      { isLoading: true },
      { isPlaceholder: true },
      { isPlaceholder: true, placeholderType: 'branded-vrn' },
      { isPlaceholder: true, placeholderType: 'branded-bq' },
    ),
    selected: row(
      { line: '+3.5', isSelected: true },
      { line: '+3.5', isSelected: true, isDisabled: true },
      { line: '+3.5', isSelected: true, isMuted: true },
      { line: '+3.5', isInactive: true },
      { isStrikethrough: true },
    ),
    names: row(
      { description: 'Port Calder Mariners', line: '-10.5', truncateDescription: true },
      { description: 'Tie', icon: <Icon name="ui_clock" size={14} decorative />, truncateDescription: true },
      { description: 'Dario Kessel and Emeka Vance' },
    ),
    compact: states({ compact: true, description: 'Field goal' }),
    boost: states({ variant: 'boost', odds: '+175', previousOdds: '+120' }),
    'boost in a banner': states({ variant: 'boostPromo', odds: '+175', previousOdds: '+120', compact: true }),
    promo: row(
      { variant: 'promo', odds: '+650', promoText: { bet: 10 }, minWinLegs: 4 },
      { variant: 'promo', odds: '+650', promoText: { bet: 10 }, isSelected: true },
    ),
    large: states({ variant: 'large', description: 'Mariners', line: '-3.5' }),
    tooltip: row({ isPlaceholder: true }, { tooltip: { text: 'Tap a price to bet', orientation: 'top' } }, {}),
  },
};
