/*
 * Checks how many tax form buttons the day screen draws for casino prizes of various statuses. The
 * hooks for the page and the day are replaced, so each case differs only in the statuses that it
 * sets before it renders.
 */
import { render, screen } from '@testing-library/react-native';
import { TaxReportableWinningsDetailsScreen } from './TaxReportableWinningsDetailsScreen';

/**
 * Jest lifts the mock factories above this line and lets them use an outer variable only if its
 * name begins with "mock". It is called when the screen renders, by which time it has its value.
 */
const mockPrizes = jest.fn<string[], []>();
jest.mock('./useTaxPage', () => ({ useTaxPage: () => ({ isAuthenticated: true, jurisdictionCode: 'nj' }) }));
jest.mock('./useTaxDay', () => ({
  useTaxDay: () => ({
    date: '2025-03-05',
    localDay: new Date(2025, 2, 5),
    day: {
      sportsbookTRWs: [],
      igamingTRWs: mockPrizes().map((status, index) => ({
        id: `${index}`,
        timestamp: { time: '7:05 PM' },
        gameName: 'Lucky Sevens',
        walletTransactionId: `t${index}`,
        winnings: { gross: 700_000 },
        withholdings: {},
        status,
      })),
    },
  }),
}));
jest.mock('../openDocument/openPdf', () => ({}));

it.each([
  [['VOID', 'Paid'], 1],
  [['Paid', 'Paid'], 1],
  [['VOID', 'VOID'], 0],
])('a day whose casino prizes are %j has %d tax forms', (statuses, forms) => {
  mockPrizes.mockReturnValue(statuses);
  render(<TaxReportableWinningsDetailsScreen />);
  expect(screen.getAllByText('Lucky Sevens')).toHaveLength(2);
  // The query form gives an empty list where the get form would throw, which the case with 0 forms
  // needs.
  expect(screen.queryAllByRole('button', { name: 'View W-2 G' })).toHaveLength(forms);
});
