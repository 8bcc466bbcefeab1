export { FindingOut } from './FindingOut';
export { carryOut, MAY_TAKE_MS, tellRefused, tellWhatHolds, unmadeChange$, useOpenRequest } from './outcomes';
