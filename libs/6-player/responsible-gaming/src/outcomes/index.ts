export { FindingOut } from './FindingOut';
export {
  carryOut,
  MAY_TAKE_MS,
  readSoon,
  refusalCheck,
  tellRefused,
  tellWhatHolds,
  unmadeChange$,
  useOpenRequest,
} from './outcomes';
