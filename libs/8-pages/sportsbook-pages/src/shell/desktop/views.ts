// One download for all that only the desktop site shows.
export { BetslipPanel } from './BetslipPanel';
export { Sidebar } from './Sidebar';
export { SiteFooter } from './SiteFooter';
