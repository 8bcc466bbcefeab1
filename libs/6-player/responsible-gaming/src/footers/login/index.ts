export { TemporaryResponsibleGamingFooter } from './TemporaryResponsibleGamingFooter';
