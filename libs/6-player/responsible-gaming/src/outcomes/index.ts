export { FindingOut } from './FindingOut';
export { carryOut, MAY_TAKE_MS, ownerOfRequest, tellUnmade, unmadeChange$, useOpenRequest } from './outcomes';
