export { PagePrimaryNav, PageSecondaryNav } from './pageBars';
export { StickyPageNav } from './StickyPageNav';
