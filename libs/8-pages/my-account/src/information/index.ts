export { MyInformationView } from './MyInformationView';
export { PlayerEarningsSchema } from './playerEarningsApi';
