export { ActionSilhouette } from './AthleteSilhouette';
