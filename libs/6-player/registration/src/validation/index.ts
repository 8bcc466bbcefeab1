export { EmailValidationSchema } from './checkLoqateEmail';
