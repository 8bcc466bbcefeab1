export { getTeamsFromEvent, getCompetitorsFromEvent } from './eventTeams';
export { getSportIconName, INPLAY_BACKGROUND_COLORS, TEAM_COLOR_CENTER_FADE, SKELETON_NAV_ITEMS } from './appearance';
