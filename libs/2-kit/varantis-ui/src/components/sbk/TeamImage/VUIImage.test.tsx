/*
 * Checks which name strings make VUIImage draw something and in what order a match-up's texts
 * appear, against a small soccer table set before each test.
 */
import { render, screen } from '@testing-library/react-native';
import { setTeamsMap } from '../../../setup/dataMaps';
import { indexTeams } from '../Teams/teamRecords';
import { VUIImage } from '.';

const soccer = indexTeams('soccer', [
  { name: 'Ashworth', abbreviation: 'ASH' },
  { name: 'Kingsmere', abbreviation: 'KIN' },
]);

beforeEach(() => setTeamsMap({ version: 1, data: { soccer } }));

// The last case has three parts: VUIImage pairs exactly two, so any other list draws nothing.
test.each([
  ['Ashworth', false],
  ['team###Ashworth###soccer', true],
  ['icon###icon_sports_soccer', true],
  ['team###Riverside@team###Harbour', false],
  ['team###Ashworth@team###Kingsmere@team###Ashworth', false],
])('"%s" draws something: %s', (name, draws) => {
  expect(render(<VUIImage name={name} />).toJSON() !== null).toBe(draws);
});

test('a match-up has the first team on top', () => {
  render(<VUIImage name="team###Kingsmere@team###Ashworth" size={48} />);
  const texts = screen.getAllByText(/./, { includeHiddenElements: true }).map(({ props }) => props.children);
  // Exact equality also fails on any extra text.
  expect(texts).toEqual(['KIN', 'ASH', 'vs']);
});
