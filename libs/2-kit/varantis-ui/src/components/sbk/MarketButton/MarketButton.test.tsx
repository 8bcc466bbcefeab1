/*
 * Tests the market button from the outside: what it says to a screen reader, what it shows, which
 * presses it takes and when it redraws. Tables cover the fixed states, and the later tests push
 * changes through an observable given as `sync`. Those pushes lie over the props, so several cases
 * set both and check which one wins. The last test follows the subscription behind such an
 * observable through pausing, resuming and unmounting.
 */
import { act, render, screen, userEvent } from '@testing-library/react-native';
import { SyncPauseContext } from '@varantis/core-data-stream/sportsbook';
import { observable } from '@varantis/state';
import { synced } from '@varantis/state/synced';
import { Pressable } from '../../core/Pressable';
import { formatOdds, type PriceRecord } from '../Odds/formatOdds';
import { MarketButton } from './MarketButton';
import type { LiveSelection, MarketButtonProps } from './types';

type Props = Partial<MarketButtonProps>;

/**
 * Lets a query find an element that is hidden from screen readers, so that a missing result means
 * it is not drawn at all.
 */
const hidden = { includeHiddenElements: true };
/**
 * Gives undefined, not an error, when no price is drawn.
 */
const odds = () => screen.queryByTestId('market-button-odds')?.props.children;
const hasArrow = () => screen.queryByTestId(/market-button-arrow/, hidden) !== null;

// The label has to match as a whole. It names a competitor once even if display name and team are
// the same, speaks the previous price only for a boost, and leaves out the price of a closed
// selection.
it.each<[Props, string]>([
  [
    {
      line: '+3.5',
      metadata: { marketTemplateTitle: 'Game', displayName: 'Owls', team: 'Owls', columnHeader: 'Spread' },
    },
    'Game, Owls, Spread, odds at -110 with a +3.5 line',
  ],
  [
    { line: '47.5', lineLabel: 'Over ', metadata: { marketName: 'Total', team: 'Owls', columnHeader: { text: 'O' } } },
    'Total, Owls, over 47.5, odds at -110',
  ],
  [{ line: '0.0', lineLabel: 'PICK' }, 'pick odds at -110'],
  [{ spokenName: 'Tie', metadata: { columnHeader: 'money line' } }, 'money line, Tie odds at -110'],
  [
    { description: 'Owls', variant: 'boostPromo', previousOdds: '-150' },
    'Owls boosted odds at -110 before boost, odds were -150',
  ],
  [{ description: 'Owls', previousOdds: '-150' }, 'Owls odds at -110'],
  [{ description: 'Owls', isDisabled: true }, 'Owls a closed selection'],
])('says what it is a bet on: %j', (props, label) => {
  render(<MarketButton id="1" odds="-110" {...props} />);
  expect(screen.getByRole('button').props.accessibilityLabel).toBe(label);
});

// The text of all parts runs together, so "$9.104 Legs" is "$9.10" followed by "4 Legs". A bet of
// 10 at -110 wins 10 * 100 / 110 = 9.0909, and the case expects 9.10, not 9.09. Given `odds` win
// over `price`, but an empty string gives way to it.
it.each<[Props, string]>([
  [{ line: '47.5', lineLabel: 'Under ' }, 'U47.5-110'],
  [{ line: '0.0', lineLabel: 'PICK' }, 'PICK-110'],
  [{ lineLabel: 'Over ' }, '-110'],
  [{ description: 'Owls', line: '+3.5', truncateDescription: true }, 'Owls+3.5-110'],
  [{ line: '+3.5', isDisabled: true }, '+3.5'],
  [{ odds: '', price: { a: 150 } }, '+150'],
  [{ price: { a: 150 } }, '-110'],
  [{ odds: undefined }, '--'],
  [{ variant: 'promo', promoText: { bet: 10 }, minWinLegs: 4 }, '-110$10 Bet Wins$9.104 Legs Pays Out!'],
  [{ variant: 'promo', promoText: { bet: 10 }, odds: '+0' }, '+0$10 Bet Wins$0'],
])('shows %j as %s', (props, text) => {
  render(<MarketButton id="1" odds="-110" {...props} />);
  expect(screen.root).toHaveTextContent(text);
});

// The number is how many presses reach the button's own handler. A push can close or reopen a
// button closed by `isDisabled`, but not one that its caller has locked.
it.each<[string, Props, number]>([
  ['open', {}, 1],
  ['closed', { isDisabled: true }, 0],
  ['closed by a push', { sync: observable({ isDisabled: true }) }, 0],
  ['opened again by a push', { isDisabled: true, sync: observable({ isDisabled: false }) }, 1],
  ['locked by its caller', { isLocked: true, sync: observable({ isDisabled: false }) }, 0],
  ['suspended', { odds: 'SUSP' }, 0],
  ['without a price', { odds: '' }, 0],
  ['loading', { isLoading: true }, 0],
  ['a placeholder', { isPlaceholder: true }, 0],
])('keeps a press from the row behind when it is %s', async (_, props, presses) => {
  const [onClick, openEvent] = [jest.fn(), jest.fn()];
  render(
    <Pressable onPress={openEvent}>
      <MarketButton id="7" odds="-110" dataQa={{ marketButton: 'price' }} onClick={onClick} {...props} />
    </Pressable>,
  );
  // A simulated press takes time, so it has to move jest's fake clock forward itself or it would
  // never end.
  await userEvent.setup({ advanceTimers: jest.advanceTimersByTime }).press(screen.getByTestId('price', hidden));
  // The handler gets the id as its second argument. For 0 presses the expected list is empty,
  // which means no call.
  expect(onClick.mock.calls.map(([, id]) => id)).toEqual(Array(presses).fill('7'));
  expect(openEvent).not.toHaveBeenCalled();
});

// The formatter serves as the trace of a redraw: the two prices differ, so its arguments tell
// which button was drawn.
it('redraws only the button whose price or selection changed', () => {
  const sync = { home: observable<LiveSelection>({}), away: observable<LiveSelection>({}) };
  const chosen$ = observable<string[]>([]);
  // A computed value per id, so a change of `chosen$` reaches only a button whose own answer
  // flips.
  const isSelectedBuilder = (id: string) => observable(() => chosen$.get().includes(id));
  const format = jest.fn((price: PriceRecord) => formatOdds(price));
  const shared = { isSelectedBuilder, priceDisplayFormatter: format };
  render(
    <>
      <MarketButton id="home" price={{ a: -110 }} sync={sync.home} {...shared} />
      <MarketButton id="away" price={{ a: 200 }} sync={sync.away} {...shared} />
    </>,
  );
  // The first draw formats both prices, so its calls have to be forgotten before the changes
  // begin.
  format.mockClear();

  act(() => sync.home.price.set({ a: -105 }));
  expect(hasArrow()).toBe(true);
  act(() => chosen$.set(['home']));
  // `getByRole` throws when nothing matches, so this line is a check in itself: the new price and
  // the selection both arrived.
  screen.getByRole('button', { name: 'odds at -105', selected: true });
  expect(format).not.toHaveBeenCalledWith({ a: 200 });
});

// The first half has a pushed "+0.5" over a "PICK" in the props. The second has a pushed "0.0"
// over "+0.5" without a label, which must still read "PICK".
it('follows a pushed line into and out of "PICK"', () => {
  const sync = observable<LiveSelection>({ line: '+0.5' });
  render(<MarketButton id="1" odds="-110" line="0.0" lineLabel="PICK" sync={sync} />);
  screen.getByText('+0.5');
  screen.rerender(<MarketButton id="1" odds="-110" line="+0.5" sync={sync} />);
  act(() => sync.line.set('0.0'));
  screen.getByText('PICK');
});

// The same instance gets a new id and another observable. Going from -110 to +300 is then no price
// move, so no arrow may appear.
it('shows no move when its row is recycled for another selection', () => {
  render(<MarketButton id="1" sync={observable({ price: { a: -110 } })} />);
  screen.rerender(<MarketButton id="2" sync={observable({ price: { a: 300 } })} />);
  expect([odds(), hasArrow()]).toEqual(['+300', false]);
});

it('drops its subscription while the page is out of focus, and catches up afterwards', async () => {
  const isPaused$ = observable(false);
  // Plays the source of prices: the current one, and how many subscriptions are open.
  const feed = { price: { a: -110 }, subscribers: 0 };
  const sync = observable<LiveSelection>(
    synced({
      initial: { price: feed.price },
      // Hands over the current price as soon as it is subscribed to, which is how a resumed button
      // learns of changes it missed.
      subscribe: ({ update }) => {
        feed.subscribers += 1;
        update({ value: { price: feed.price } });
        return () => (feed.subscribers -= 1);
      },
    }),
  );
  // Subscribing and unsubscribing may be put off, so a change is followed by 10 ms of fake time
  // within `act` before anything is checked.
  const settle = (change: () => unknown) =>
    act(async () => {
      change();
      await jest.advanceTimersByTimeAsync(10);
    });
  render(
    <SyncPauseContext value={isPaused$}>
      <MarketButton id="1" sync={sync} />
    </SyncPauseContext>,
  );
  // Changes nothing, and only lets the first subscription open.
  await settle(() => {});
  expect(feed.subscribers).toBe(1);

  await settle(() => isPaused$.set(true));
  // Changed while nobody is subscribed, so the button must still show the old price.
  feed.price = { a: 120 };
  expect([feed.subscribers, odds()]).toEqual([0, '-110']);

  await settle(() => isPaused$.set(false));
  expect([feed.subscribers, odds()]).toEqual([1, '+120']);
  screen.unmount();
  await settle(() => {});
  // Unmounting has to close the subscription too, or the count would stay at 1.
  expect(feed.subscribers).toBe(0);
});
