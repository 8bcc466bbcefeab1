/*
 * Drives the address field through the real search hook, with the look-up functions replaced by
 * spies, so no request is made. The tests depend on Jest's fake timers, since typing is followed
 * by moving the clock on. They cover the pause before a question, late answers, nested suggestions
 * and a failing service.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { AddressSearchField } from './AddressSearchField';
import * as lookup from './addressLookup';

/**
 * The text serves as the id too, so it must differ within one list, where the id is the key.
 */
const suggestion = (Text: string, Type = 'Address') => ({
  Id: Text,
  Type,
  Text,
  Description: 'Jackson MS 39201-1104',
});
let find: jest.SpiedFunction<typeof lookup.findAddresses>;
beforeEach(() => {
  find = jest.spyOn(lookup, 'findAddresses');
});

/**
 * Holds the text as a real parent would, since the field is a controlled one.
 */
function Sample({ onAddress }: { onAddress: (address: unknown) => void }) {
  const [text, setText] = useState('');
  return <AddressSearchField value={text} onChange={setText} country="US" onAddress={onAddress} />;
}

const type = async (text: string) => {
  fireEvent.changeText(screen.getByLabelText('Home address'), text);
  // Just as long as the hook's typing pause, so the waiting question goes out within this step.
  await act(() => jest.advanceTimersByTimeAsync(300));
};

it('asks once typing pauses, and answers the latest question alone', async () => {
  const answers: ((found: lookup.AddressSuggestion[]) => void)[] = [];
  find.mockImplementation(() => new Promise((resolve) => answers.push(resolve)));
  render(<Sample onAddress={jest.fn()} />);
  // Two characters are under the least length of three, so no question is asked.
  await type('12');
  expect(find).not.toHaveBeenCalled();
  await type('12 m');
  await type('12 oak');
  // The second question, "12 oak", is answered first, and its post-office box is filtered out. The
  // answer to "12 m" then comes late and must change nothing.
  await act(async () => answers[1]!([suggestion('12 Oak Lane'), suggestion('PO Box 12')]));
  await act(async () => answers[0]!([suggestion('12 Main Street')]));
  expect(screen.getByText('12 Oak Lane')).toBeOnTheScreen();
  expect(screen.queryByText('PO Box 12')).toBeNull();
  expect(screen.queryByText('12 Main Street')).toBeNull();
});

it('opens a house with flats, hands on the chosen one, and says when the service is down', async () => {
  const onAddress = jest.fn();
  const address = { Line1: 'Tower, 1A', City: 'Jackson', Province: 'MS', ProvinceCode: 'MS', PostalCode: '39201' };
  // Only the question asked by pressing "Tower" carries a container, so it alone brings the flat.
  find.mockImplementation(async (_text, _country, container) =>
    container ? [suggestion('Tower, 1A')] : [suggestion('Tower', 'Container')],
  );
  // The first address chosen is delivered and the second fails, which the latter half of the test
  // relies on.
  jest.spyOn(lookup, 'retrieveAddress').mockResolvedValueOnce(address).mockRejectedValueOnce(new Error('down'));
  render(<Sample onAddress={onAddress} />);
  await type('tower');
  await act(async () => fireEvent.press(screen.getByText('Tower')));
  await act(async () => fireEvent.press(screen.getByText('Tower, 1A')));
  expect(onAddress).toHaveBeenCalledWith(address);

  await type('tower 1');
  await act(async () => fireEvent.press(screen.getByText('Tower')));
  await act(async () => fireEvent.press(screen.getByText('Tower, 1A')));
  expect(screen.getByText(/not available now/)).toBeOnTheScreen();
});
