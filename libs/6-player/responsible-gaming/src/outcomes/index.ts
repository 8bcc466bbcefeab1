export { FindingOut } from './FindingOut';
export { carryOut, MAY_TAKE_MS, tellWhatHolds, unmadeChange$, useOpenRequest } from './outcomes';
