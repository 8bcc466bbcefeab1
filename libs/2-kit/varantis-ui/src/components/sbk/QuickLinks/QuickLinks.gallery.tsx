/*
 * Gallery entry that shows QuickLinks in four sizes and as a skeleton. The items go through the
 * ways to name a picture: an icon, a bare team name, a marked pair joined by @, a team field and a
 * marked icon.
 */
import type { GalleryEntry } from '../../../gallery/types';
import { QuickLinks } from './QuickLinks';

const items = [
  { id: 'live', label: 'Live', leadingIcon: 'icon_ui_live', badge: 12 },
  { id: 'team', leadingIcon: 'Houston Orbit' },
  { id: 'game', leadingIcon: 'team###Denver Altitude###wnba@team###Miami Riptide###wnba' },
  { id: 'live-team', label: 'Swarm', team: 'Madison Swarm', isLive: true },
  { id: 'boosts', label: 'Boosts', leadingIcon: 'ui###icon_ui_boost###' },
];

export const gallery: GalleryEntry = {
  name: 'QuickLinks',
  component: QuickLinks,
  width: 350,
  variants: { size: { xs: '', sm: '', md: '', lg: '' } },
  props: { items, type: 'minimal', itemSpacing: 4, allowReselect: true },
  states: { skeleton: { skeleton: true } },
};
