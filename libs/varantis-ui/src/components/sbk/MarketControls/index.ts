export { eventHeaderStyles, EventNameRow } from './EventNameRow';
export { buildFilterNavItems, FilterBar, ShowMoreButton, ViewToggle } from './groupControls';
export { PressShield, TemplateClickArea } from './TemplateClickArea';
