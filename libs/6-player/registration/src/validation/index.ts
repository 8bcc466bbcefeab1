export type { EmailValidationSchema } from './checkLoqateEmail';
