export { PageFailedScreen as ErrorBoundary } from '../../root/PageFailedScreen';
export { RegistrationLayoutStandAloneWeb as default } from '../RegistrationLayoutStandAloneWeb';
