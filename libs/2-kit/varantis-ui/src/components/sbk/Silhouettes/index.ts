export { BaseballSilhouette, FootballSilhouette, HockeySilhouette } from './Silhouettes';
