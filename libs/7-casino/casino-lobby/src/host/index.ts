/** Mounted once beside the casino's pages. */
export { CasinoHost } from './CasinoHost';
