/*
 * Describes QuickPick for the component gallery, with a base set of props and named states that
 * each give further ones. The card is shown through a wrapper that keeps the selection itself, so
 * that a press on the price toggles it.
 */
import { useState } from 'react';
import type { GalleryEntry } from '../../../gallery/types';
import { QuickPick } from './QuickPick';
import type { QuickPickProps } from './types';

/**
 * Six legs, twice the fold limit, with one text far longer than the others to show how a long leg
 * is laid out.
 */
const legs = [
  'Denver Altitude to win',
  'Over 164.5 total points',
  'Maya Okonkwo 20+ points',
  'Ines Valcourt 8+ rebounds and 4+ assists in the first three quarters',
  'Miami Riptide first to 10 points',
  'Tess Halloran 3+ threes',
].map((selectionDisplayName, index) => ({ selectionId: String(index), selectionDisplayName }));

function Toggling(props: QuickPickProps) {
  // The prop only seeds the state, so a later change of `selected` has no effect on a mounted
  // card.
  const [selected, setSelected] = useState(props.selected);
  return <QuickPick {...props} selected={selected} onClick={() => setSelected(!selected)} />;
}

/**
 * In cents: $10 staked and $75.50 paid out. The payout line needs both amounts.
 */
const payout = { potentialPayout: 7550, potentialPayoutStake: 1000 };

/**
 * The three base legs don't exceed the fold limit, so `expandable` folds nothing until a state
 * passes the full list.
 */
export const gallery: GalleryEntry = {
  name: 'QuickPick',
  component: Toggling,
  width: 340,
  props: { legs: legs.slice(0, 3), price: '+655', badge: 'qp', showBadge: true, height: 'expandable', maxHeight: 90 },
  states: {
    'one game': { legs, badge: 'sgp', editable: true, teams: ['Denver Altitude', 'Miami Riptide'], ...payout },
    'one team, selected': {
      title: 'Orbit Lift-Off',
      promo: { image: 'team###Houston Orbit###wnba' },
      selected: true,
      ...payout,
    },
    'flex, live': {
      title: 'Fourth-Quarter Flex for the Late Games',
      badge: 'flex',
      isLive: true,
      promo: { image: 'icon_ui_boost' },
      ...payout,
    },
    'with team marks': {
      legs: ['Boston Torches', 'Madison Swarm', 'Boise Gems'].map((team) => ({
        selectionDisplayName: `${team} to win`,
        legIcon: { team },
      })),
    },
    closed: { disabled: true, legs: legs.slice(0, 1), showBadge: false, maxHeight: 170 },
    minimal: { variant: 'minimal', legs, editable: true, ...payout },
    skeleton: { skeleton: true },
    'minimal skeleton': { skeleton: true, variant: 'minimal' },
  },
};
