export { YearEndSummaryView } from './YearEndSummaryView';
export { YearEndSummaryReportSchema } from './yearEndSummaryApi';
