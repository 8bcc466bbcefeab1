import { readTypedAmount } from './typedAmount';

test.each([
  ['12,50', '12.50'],
  ['1.234,50', '1234.50'],
  ['1 234,50', '1234.50'],
  ['1\u00a0234,50', '1234.50'],
  ["1'234.50", '1234.50'],
  ['٢٠', '20'],
  ['٢٠٫٥', '20.5'],
  ['1,234.5', '1234.5'],
  ['1,234.56', '1234.56'],
  ['1,234', '1234'],
  ['1,234,567', '1234567'],
  ['1.234.567', '1234567'],
  ['0,500', '0.50'],
  [' 20 ', '20'],
  ['$20', '20'],
  ['20.', '20'],
  ['.5', '0.5'],
  ['19.999', '19.99'],
  ['12.34,56', '12.34'],
  ['1.2,50', '1.2'],
  ['USD 1,234.50', '1234.50'],
  ['Rs. 500', '500'],
  ['-5', '5'],
  ['.', ''],
  ['', ''],
  ['ten', ''],
])('%j means %j', (typed, amount) => expect(readTypedAmount(typed).amount).toBe(amount));

/** Types key by key into a field that shows what the reader gives back, or that groups its amount by itself. */
function type(keys: string, group = false): { text: string; amount: string } {
  let shown = '';
  let amount = '';
  for (const key of keys) {
    const read = readTypedAmount(shown + key, shown);
    ({ amount } = read);
    shown = group && !read.text.includes(',') ? read.text.replace(/\B(?=(\d{3})+(?!\d))/g, ',') : read.text;
  }
  return { text: shown, amount };
}

test.each([
  ['7,50', false, '7,50', '7.50'],
  ['7,', false, '7,', '7'],
  ['1,234', false, '1234', '1234'],
  ['1,234.56', false, '1234.56', '1234.56'],
  // The point is a decimal one from its second digit on, so the rest is too much.
  ['1.234,50', false, '1.23', '1.23'],
  ['12345', true, '12,345', '12345'],
  ['7,50', true, '7,50', '7.50'],
])('typed key by key, %j (a field that groups: %j) shows %j and means %j', (keys, group, text, amount) =>
  expect(type(keys, group)).toEqual({ text, amount }),
);

test.each([
  ['1,23', '1,234', '123'],
  ['1,2345', '1,234', '12345'],
  ['1,234,5', '1,234', '1234.5'],
])('%j after a field had written %j means %j', (typed, shown, amount) =>
  expect(readTypedAmount(typed, shown).amount).toBe(amount),
);
