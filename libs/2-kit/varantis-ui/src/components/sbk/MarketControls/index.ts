export { EventNameRow } from './EventNameRow';
export { FilterBar, ShowMoreButton, ViewToggle } from './groupControls';
export { PressShield, TemplateClickArea } from './TemplateClickArea';
