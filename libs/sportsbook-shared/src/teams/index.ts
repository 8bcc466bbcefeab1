export { getTeamsFromEvent, getCompetitorsFromEvent } from './eventTeams';
export {
  getSportIconName,
  getFallbackColor,
  INPLAY_BACKGROUND_COLORS,
  TEAM_COLOR_CENTER_FADE,
  TEAM_COLOR_CENTER_BOTTOM_FADE,
  SKELETON_NAV_ITEMS,
} from './appearance';
