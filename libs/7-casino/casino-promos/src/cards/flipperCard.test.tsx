/*
 * Checks the flipping card from the outside: which main action the front shows for given fields,
 * and which messages its presses put on the bus. Promotions pass through normalizePromo first, so
 * the normalisation is exercised along with the card.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { launchRequestedTopic, messageBus } from '@varantis/core-data-stream';

import { normalizePromo } from '../records';
import { listCtaClicked, listGameSelected, optInRequested } from '../topics';
import { PromoFlipperCardComponent } from './PromoFlipperCardComponent';

/**
 * `fields` is spread last and can override the defaults; the cast lets a test give only the fields
 * it cares about.
 */
const show = (fields: object, isStatic = false) =>
  render(
    <PromoFlipperCardComponent
      promo={normalizePromo({ bonusConfigurationId: 'a', title: 'Offer', ...fields } as never, isStatic)}
    />,
  );

const held = { bonusInstanceId: 'i' };
const lossback = {
  ...held,
  postWageringType: 'LOSSBACK',
  status: 'WAITING_STAKE',
  lossback: { tiers: [{ threshold: 500 }] },
};
const casino = { postWageringType: 'CASINO', postWageringRequirement: 100, postWageringProgress: 40 };

// The first and third rows differ only in the held bonus: 40 of 100 is a bar of 40% once opted in,
// but an opt-in button before. The lossback rows probe the threshold of 500 from both sides, and a
// requirement of 0.
it.each([
  [casino, 'Opt In'],
  [{ bonusType: 'DEPOSIT' }, 'Opt In and Deposit'],
  [{ ...held, ...casino }, 'Progress 40%'],
  [{ ...lossback, postWageringProgress: 600 }, 'Bonus Back Activated'],
  [{ ...lossback, postWageringProgress: 500 }, 'Play'],
  [{ ...lossback, postWageringProgress: 10, wageringProgress: 30, wageringRequirement: 0 }, 'Progress 0%'],
  [{ ...held, postWageringType: 'SPORTSBOOK', status: 'WAITING_STAKE' }, 'Bet Now'],
])('%j shows "%s"', (fields, text) => {
  show(fields);
  expect(screen.getByText(text)).toBeVisible();
});

it('asks for an opt-in until the player holds the bonus, and plays the game that is picked', () => {
  const said: unknown[] = [];
  const note = (payload: unknown) => void said.push(payload);
  const stops = [
    messageBus.on(optInRequested, note),
    messageBus.on(listCtaClicked, note),
    messageBus.on(listGameSelected, note),
    messageBus.on(launchRequestedTopic, note),
  ];
  const { unmount } = show({});
  fireEvent.press(screen.getByRole('button', { name: 'Opt In: Offer' }));
  // The first card must go before the second is shown, or both would be on the screen at once.
  unmount();
  show({ ...held, recommendedGames: [{ gameId: '7', name: 'Lucky Reef', supplierGameId: 's' }] });
  fireEvent.press(screen.getByRole('button', { name: 'Play: Offer' }));
  fireEvent.press(screen.getByRole('button', { name: /^Turn over/ }));
  fireEvent.press(screen.getByRole('button', { name: 'Lucky Reef' }));
  // The order counts: the game's selection comes before its launch. Extra fields, such as the
  // correlation id with its time, are ignored by toMatchObject.
  expect(said).toMatchObject([
    { bonusConfigurationId: 'a' },
    { promoId: 'a', promoTitle: 'Offer' },
    { gameId: '7', fromPromo: 'a' },
    { gameId: '7', mode: 'real', source: 'promos' },
  ]);
  // The bus outlives the test, so the listeners have to be taken off.
  stops.forEach((stop) => stop());
});
