/*
 * Checks the label and picture that useQuickLinks works out for a single item. The cases run from
 * known teams, alone or in pairs, through unknown ones to plain icons, and cover both the marked
 * strings and bare names.
 */
import { renderHook } from '@testing-library/react-native';
import { View } from 'react-native';
import { Avatar } from '../../core/Avatar';
import { TeamMatchup } from '../TeamMatchup';
import { useQuickLinks } from './QuickLinks';
import type { QuickLinkItem } from './types';

/**
 * The marked form of a team: a kind, a name and a league, parted by ###. Two of them joined by @
 * make a matchup.
 */
const [ORBIT, DRIVE] = ['team###Houston Orbit###wnba', 'team###Detroit Drive###wnba'];

// A label of the item's own wins over the team's short name. A live team gets the accent border in
// place of its own colour, and an unknown team gives way to the leadingIcon.
it.each<[QuickLinkItem, string | undefined, object]>([
  [{ leadingIcon: ORBIT }, 'HOU', { type: Avatar, props: { borderColor: '#CE2333' } }],
  [{ leadingIcon: 'Houston Orbit', label: 'Orbit' }, 'Orbit', { type: Avatar }],
  [{ team: 'Houston Orbit', isLive: true }, 'HOU', { type: Avatar, props: { borderColor: 'highlight-accent' } }],
  [{ leadingIcon: `${ORBIT}@${DRIVE}` }, 'HOU at DET', { type: TeamMatchup }],
  [{ teams: ['Houston Orbit', 'Nobody'] }, '---', { type: TeamMatchup }],
  [{ leadingIcon: `${ORBIT}@team###Nobody###wnba` }, undefined, { name: `${ORBIT}@team###Nobody###wnba` }],
  [{ leadingIcon: 'sports_basketball' }, undefined, { name: 'sports_basketball' }],
  // Before the teams file: these must not be asked for as picture files.
  [{ leadingIcon: 'Seattle Evergreens' }, undefined, { type: View }],
  [{ leadingIcon: 'team###Nobody###nfl@team###No One###nfl' }, undefined, { type: View }],
  [{ team: 'Nobody', leadingIcon: 'ui###icon_ui_boost###' }, undefined, { name: 'icon_ui_boost' }],
  [{ leadingIcon: { name: 'ui###icon_ui_live###', color: 'red' } }, undefined, { name: 'icon_ui_live', color: 'red' }],
])('gives %j the label %j and its picture', (item, label, icon) => {
  // One item goes in, so the first processed item is the one to check.
  const [link] = renderHook(() => useQuickLinks({ items: [item] })).result.current._props.processedItems;
  expect(link?.label).toBe(label);
  // Matches a subset, so a case lists just the element type or the props it cares about.
  expect(link?.leadingIcon).toMatchObject(icon);
});
