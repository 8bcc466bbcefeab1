/*
 * Covers how a selection input is built from a selection that lacks its surroundings, and how a
 * banner then fills or overrides parts of it.
 */
import { addBannerDataToSelectionInput, createSelectionInputFromSelection } from './selectionInput';

it('takes from a bare selection what it has', () => {
  const price = { a: -110, d: 1.91, f: '10/11' };
  const selection = { id: 's', name: '|Owls|', type: 'home', marketId: 'm', eventId: 'e', price };
  expect(createSelectionInputFromSelection(selection)).toEqual({
    competitionId: '',
    eventId: 'e',
    marketId: 'm',
    odds: { ...price, american: '-110', decimal: 1.91, fractional: '10/11' },
    selectionId: 's',
    selectionName: '|Owls|',
    selectionType: 'home',
    sportId: '',
  });
  // Without a price the odds stay undefined; a price of zeros would look real.
  expect(createSelectionInputFromSelection({})).toMatchObject({ odds: undefined, selectionType: 'generic' });
});

it("adds the banner's event, market and title", () => {
  const selection = createSelectionInputFromSelection({ eventId: 'e', marketId: 'm' });
  // The banner names no market, so "m" stays, and its title counts because the selection's own
  // name is empty.
  const banner = { eventId: 'other', bannerTitle: 'Owls to win', event: { name: 'Owls at Foxes' } };
  expect(addBannerDataToSelectionInput({ banner, selection })).toMatchObject({
    eventId: 'other',
    eventName: 'Owls at Foxes',
    marketId: 'm',
    selectionName: 'Owls to win',
  });
});
