export { default as RegistrationBlockedScreen } from './RegistrationBlockedScreen';
export { ResponsibleGamingFooter } from './ResponsibleGamingFooter';
