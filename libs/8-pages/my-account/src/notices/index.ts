export { ResponsibleGamingModals } from './ResponsibleGamingModals';
export { CoolOffInfoBar } from './CoolOffInfoBar';
