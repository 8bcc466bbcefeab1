import { observable } from '@varantis/state';

/** The page's own view, and whether the page is there at all: players also leave it by the system's back. */
export const pageView$ = observable({ view: 'main' as 'main' | 'rcb-info', isShown: false });

/** In a wide browser window the game lies over the page below. Only the web's overlay offers that. */
export const pageOverlay$ = observable({ isOpen: false, isOffered: false });
