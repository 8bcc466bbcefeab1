export {
  BaseballSilhouette,
  FootballSilhouette,
  FootballSilhouetteOptimized,
  hasHockeySilhouette,
  HockeySilhouette,
  NHL_SILHOUETTE_TEAMS,
} from './Silhouettes';
