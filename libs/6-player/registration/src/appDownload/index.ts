export { generateOneLink } from '../kyc/webExits';
