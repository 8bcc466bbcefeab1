export { ResponsibleGamingHistoryView } from './ResponsibleGamingHistoryView';
