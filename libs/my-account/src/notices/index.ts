export { ResponsibleGamingModals } from './ResponsibleGamingModals';
