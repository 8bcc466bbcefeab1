export { EventOpenBets } from './EventOpenBets';
export { MyBets } from './MyBets';
