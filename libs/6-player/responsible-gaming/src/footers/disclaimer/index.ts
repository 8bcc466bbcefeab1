export { InformationView } from './InformationView';
export { ResponsibleGamingDisclaimer } from './ResponsibleGamingDisclaimer';
