import { observable } from '@varantis/state';

/** The page's own view, and whether the page is there at all: players also leave it by the system's back. */
export const pageView$ = observable({ view: 'main' as 'main' | 'rcb-info', isShown: false });
