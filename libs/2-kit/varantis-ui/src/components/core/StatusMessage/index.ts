export { StatusMessage } from './StatusMessage';
export { StatusMessageValidation } from './StatusMessageValidation';
