export { Header, useHeader } from './Header';
