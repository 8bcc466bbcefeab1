export { applyStoredAppearance } from './applyStoredAppearance';
