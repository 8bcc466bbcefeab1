/*
 * Runs the straights panel and the numpad together against the real store, mostly by pressing
 * buttons by their accessible names. Before each test two plain bets, Lions and Bears, go into the
 * store and the tree is rendered; tests that need other bets or bonuses replace them inside act.
 * The cases cover typing a stake, bets that change or leave meanwhile, and which offers are shown.
 */
import { playerBonuses$ } from '@varantis/betslip-data/bonuses';
import { betslipStore$, setCoolOffActive } from '@varantis/betslip-data/store';
import { welcomeOfferStore$ } from '@varantis/betslip-data/welcomeOffer';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { bonusElsewhere, boost, fixture, price, straight } from '../gallery/fixtures';
import { BetslipNumpadPanel } from '../numpad/BetslipNumpadPanel';
import { NumpadProvider } from '../numpad/NumpadProvider';
import { StraightsPanel } from './StraightsPanel';

jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
);

/**
 * Jest lifts the mock factories above the other code and lets them use outside variables only if
 * their names begin with "mock", so the prefix must stay.
 */
const mockDrawn: string[] = [];
jest.mock('../numpad/StandardInputRow', () => {
  const { StandardInputRow } = jest.requireActual('../numpad/StandardInputRow');
  return {
    // Wraps the real row and notes the bet name at each render. The directive keeps React Compiler
    // from memoizing the wrapper, which could skip the note.
    StandardInputRow: (props: { betName: string }) => {
      'use no memo';
      mockDrawn.push(props.betName);
      return <StandardInputRow {...props} />;
    },
  };
});

/**
 * At +200 a win is twice the stake, so typing 1.5 has to show $3.00 under To Win.
 */
const lions = straight('lions', { selectionName: 'Lions', line: undefined, odds: price('+200', 3, '2/1') });
const bears = straight('bears', { selectionName: 'Bears', line: undefined });

beforeEach(() => {
  // Only the straights are set anew here; bonuses and the welcome badge set by a test are not.
  betslipStore$.straights.set([lions, bears]);
  render(
    <NumpadProvider>
      <StraightsPanel />
      <BetslipNumpadPanel />
    </NumpadProvider>,
  );
});

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
const amount = (name: string) => screen.getByRole('button', { name }).props.accessibilityValue.text;

it('a field names its bet, takes the keys, and leaves the other cards alone', () => {
  press('Wager, Lions');
  // Emptied after the field is chosen, so that only redraws caused by the keys are counted.
  mockDrawn.length = 0;
  press('1');
  press('Decimal point');
  press('5');
  expect([amount('Wager, Lions'), amount('To Win, Lions'), amount('Wager, Bears')]).toEqual(['$1.50', '$3.00', '$0']);
  expect(mockDrawn).toContain('Lions');
  expect(mockDrawn).not.toContain('Bears');
});

it('a selection that is suspended while its stake is typed keeps the stake and the numpad', () => {
  press('Wager, Lions');
  press('7');
  // Both bets are replaced by new objects in mid-typing. The 7 has to survive this for the next
  // key to make 75, and both cards then read "Suspended".
  act(() => betslipStore$.straights.set((all) => all.map((bet) => ({ ...bet, isSuspended: true, bettable: false }))));
  press('5');
  expect(amount('Wager, Lions')).toBe('$75');
  expect(screen.getAllByText('Suspended')).toHaveLength(2);
});

it('a selection that leaves while its stake is typed takes the numpad with it', () => {
  press('Wager, Lions');
  act(() => betslipStore$.straights.set([bears]));
  // The Delete key stands for the whole numpad: no key, no numpad.
  expect(screen.queryByRole('button', { name: 'Delete' })).toBeNull();
  press('Wager, Bears');
  press('4');
  expect(amount('Wager, Bears')).toBe('$4');
});

it('a boost in place of a free bet leaves no stake behind', () => {
  // Joins two fixture bets: one that has a token selected and the bonuses of one that has some.
  // The fixture must keep both kinds, or the lookups fail.
  const paid = fixture.straights.find(({ selectedToken }) => selectedToken)!;
  const { availableBonuses } = fixture.straights.find((bet) => bet.availableBonuses?.length)!;
  act(() => betslipStore$.straights.set([{ ...paid, availableBonuses }]));
  fireEvent.press(screen.getByTestId('betslip-offers'));
  fireEvent.press(screen.getByRole('button', { name: /^Apply / }));
  expect(betslipStore$.straights[0]?.peek()).toMatchObject({
    selectedBonus: availableBonuses![0],
    selectedToken: undefined,
    wager: 0,
    userEnteredWagerString: '',
  });
});

it('bonuses for other bets stand below those of this one, once each and only to be read', () => {
  act(() => {
    betslipStore$.straights.set([straight('lions', { availableBonuses: [boost] })]);
    // The first bonus has its own id but the campaign of the bet's boost, so it must be left out
    // as a duplicate.
    playerBonuses$.set([
      { ...bonusElsewhere, id: '77', campaignId: boost.campaignId, title: 'The Same' },
      bonusElsewhere,
    ]);
  });
  fireEvent.press(screen.getByTestId('betslip-offers'));
  expect(screen.getByText('ALL OTHER BONUSES')).toBeTruthy();
  expect(screen.getByText(bonusElsewhere.title)).toBeTruthy();
  expect(screen.queryByText('The Same')).toBeNull();
  // The one Apply button belongs to the bet's own boost; the bonus listed below has none.
  expect(screen.getAllByRole('button', { name: /^Apply / })).toHaveLength(1);
});

it('during a cool-off the slip has nothing on offer', () => {
  act(() => {
    betslipStore$.straights.set([{ ...lions, availableBonuses: [boost] }]);
    welcomeOfferStore$.badgeType.set('applied');
  });
  // Counts the two labels, so 2 means that both are shown and 0 that both are gone.
  const offers = () => [screen.queryByText('Welcome Offer'), screen.queryByText('Bonuses')].filter(Boolean).length;
  expect(offers()).toBe(2);
  act(() => setCoolOffActive(true));
  expect(offers()).toBe(0);
  act(() => setCoolOffActive(false));
  expect(offers()).toBe(2);
});
