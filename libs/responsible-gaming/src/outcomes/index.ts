export { FindingOut } from './FindingOut';
export { carryOut, MAY_TAKE_MS, ownerOfRequest, useOpenRequest } from './outcomes';
