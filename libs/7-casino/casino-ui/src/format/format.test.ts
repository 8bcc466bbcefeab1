import { formatMinBet } from './amounts';
import { formatMinMaxBetLimits, stripParenthesizedText } from './texts';

it.each([
  ['', '$0'],
  ['$0.00', '0¢'],
  ['$0.10', '10¢'],
  ['0.07', '7¢'],
  ['$0.55', '55¢'],
  ['$0.125', '12.5¢'],
  ['$1,000.00', '$1,000'],
  ['5.00', '5'],
  ['$2.50', '$2.50'],
  ['abc', 'abc'],
])('writes the lowest bet %p as %p', (text, result) => expect(formatMinBet(text)).toBe(result));

it('takes ".00" off limits, and parentheses off names', () => {
  expect(formatMinMaxBetLimits({ max: '500.00' })).toEqual({ min: '0', max: '500' });
  expect(formatMinMaxBetLimits({ min: '0.50', max: '100.000' })).toEqual({ min: '0.50', max: '100.000' });
  expect(['Blackjack (EU) (VIP) Table', '(New) Slots', 'Game ((x))', 'Game (beta'].map(stripParenthesizedText)).toEqual(
    ['Blackjack Table', 'Slots', 'Game)', 'Game (beta'],
  );
});
