export { CasinoTabsLayout as default } from '../../CasinoTabsLayout';
