/*
 * Renders the completed view with a zero, a known, an absent and a null total, and checks that
 * only the two unknown ones become dashes.
 */
import { render, screen } from '@testing-library/react-native';
import { DocumentCompletedView } from './views';

jest.mock('./yearEndSummaryApi', () => ({}));

it('tells a total that nobody knows from an empty one', () => {
  const statement = { amount_deposited: 0, amount_withdrawn: 1250, amount_won: null };
  render(<DocumentCompletedView year={2025} stateName="Mississippi" report={{ status: 'completed', statement }} />);
  expect(screen.getAllByText(/^(–|-?\$[\d.]+)$/).map(({ props }) => props.children)).toEqual([
    '$0.00',
    '$12.50',
    '–',
    '–',
  ]);
});
