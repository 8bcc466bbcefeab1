export { ChangesUnderWay } from './ChangesUnderWay';
