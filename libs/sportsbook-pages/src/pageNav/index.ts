export { PageScrollProvider, usePageScroll } from '@varantis/sportsbook-shared';
export { PagePrimaryNav, PageSecondaryNav } from './pageBars';
export { StickyPageNav, useSnapToStickyNavOnChange } from './StickyPageNav';
