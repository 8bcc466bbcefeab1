export {
  loginFailure$,
  loginPrefillUsername$,
  loginRouteMounted$,
  unfinishedLoginUsername$,
} from './login/loginObservables';
