export { Competitor } from './Competitor';
