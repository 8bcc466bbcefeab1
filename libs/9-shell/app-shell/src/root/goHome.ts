import { ROUTES } from '@varantis/sportsbook-shared';
import type { Href } from 'expo-router';

/** Closes whatever lies over the home page. */
export const goHome = (router: { dismissTo(href: Href): void }): void => router.dismissTo(ROUTES.HOME.path());
