/*
 * Checks how the readers treat what services send: times in several forms, null fields, and lists
 * with unreadable entries. What can't be read becomes null or is left out, except where an empty
 * result would be misleading.
 */
import { z } from 'zod';
import { historyOf, listOf, TimeSchema, withoutNulls } from '.';

const AnswerSchema = z.object({ at: TimeSchema });
const NOON = '2026-12-29T12:00:00.000Z';

// Seconds for this date are about 1.8 billion, below the reader's lower limit of 100 billion. 1e20
// is above that limit but beyond what a Date can hold, so it is null as well.
test.each([
  ['ISO text', NOON, NOON],
  ['ISO text with an offset', '2026-12-29T07:00:00-05:00', '2026-12-29T07:00:00-05:00'],
  ['ISO text that names its zone again', `${NOON}[America/New_York]`, NOON],
  ['a day', '2026-12-29', '2026-12-29'],
  ['milliseconds', Date.parse(NOON), NOON],
  ['milliseconds as text', String(Date.parse(NOON)), NOON],
  ['seconds, which would read as 1970', Date.parse(NOON) / 1000, null],
  ['zero, which stands for none', 0, null],
  ['text that is no time', 'tomorrow', null],
  ['a number beyond all dates', 1e20, null],
  ['empty text', '', null],
  ['null', null, null],
  ['a record', {}, null],
])('a time that comes as %s', (_, at, expected) => {
  expect(AnswerSchema.parse({ at })).toEqual({ at: expected });
});

test('a time may be missing', () => {
  expect(AnswerSchema.parse({})).toEqual({ at: null });
});

test('a field that is null is a missing one, and an empty place in a list stays', () => {
  const json = { id: 'a', line: null, cells: ['b', null, { price: null }], at: { end: null } };
  // Compared as text, because toEqual would also accept a field that is still there with the value
  // undefined.
  expect(JSON.stringify(withoutNulls(json))).toBe('{"id":"a","cells":["b",null,{}],"at":{}}');
});

test('a page without any is not copied', () => {
  const page = { events: [{ id: 'a' }, null] };
  // The same object must come back, not an equal one. The null here is an entry of a list, not a
  // field, so it causes no copy.
  expect(withoutNulls(page)).toBe(page);
});

test('a list loses only the entry that cannot be read', () => {
  expect(listOf(z.object({ id: z.string() })).parse([{ id: 'a' }, null, { id: 7 }, { id: 'b' }])).toEqual([
    { id: 'a' },
    { id: 'b' },
  ]);
});

// A refused history has no data, hence undefined, which differs from the empty list that [] and
// null give. In the last row the history check lets undefined pass, and the list reader behind it
// refuses it.
test.each([
  ['loses only the row that cannot be read', [null, { id: 7 }, { id: 'b' }], [{ id: 'b' }]],
  ['may be empty', [], []],
  ['may be null', null, []],
  ['is no empty one when no row can be read', [{ id: 7 }], undefined],
  ['is a list', undefined, undefined],
])('a history %s', (_, rows, expected) => {
  expect(historyOf(z.object({ id: z.string() })).safeParse(rows).data).toEqual(expected);
});
