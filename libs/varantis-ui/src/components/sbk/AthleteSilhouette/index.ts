export { actionSilhouetteBundle, getActionAssets } from './poses';
export {
  ActionSilhouette,
  type ActionSilhouetteProps,
  AthleteSilhouette,
  type AthleteSilhouetteProps,
} from './AthleteSilhouette';
