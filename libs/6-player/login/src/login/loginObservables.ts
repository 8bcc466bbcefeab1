import { observable } from '@varantis/state';

/** The login screen is showing, or the last one closed after a successful login. */
export const loginScreenVisible$ = observable(false);
/** An activation in another state waits until the login route is gone. */
export const loginRouteMounted$ = observable(false);
/** The login is to close at once, without its animation. Every opening takes it back. */
export const suppressLoginExitAnimation$ = observable(false);
/** Keeps the screen after a successful login, for whoever must finish something over it first. */
export const holdLoginNavigateAway$ = observable(false);
/** The password was reset: what stands in an open login form is the old one. */
export const loginPasswordOutdated$ = observable(false);
/** A user name that the recovery flows found or confirmed, for the e-mail field. */
export const loginPrefillUsername$ = observable<string | null>(null);
/** Who gave the right password and got no session here: their name, should they have to log in again. */
export const unfinishedLoginUsername$ = observable<string | null>(null);
/** Why a login failed that went on after its screen had closed. The next screen shows it. */
export const loginFailure$ = observable<{ title: string; subtext: string } | null>(null);
