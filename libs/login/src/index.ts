export * from './analytics/loginAnalytics';
export {
  holdLoginNavigateAway$,
  loginPrefillUsername$,
  loginRouteMounted$,
  loginScreenVisible$,
  suppressLoginExitAnimation$,
} from './login/loginObservables';
export { registerLoginParts, type LoginParts } from './login/loginParts';
