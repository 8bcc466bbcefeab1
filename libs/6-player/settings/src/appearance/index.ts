export { followAppearance } from './applyStoredAppearance';
