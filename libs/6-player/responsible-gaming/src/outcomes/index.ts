export { FindingOut } from './FindingOut';
export { carryOut, MAY_TAKE_MS, tellUnmade, unmadeChange$, useOpenRequest } from './outcomes';
