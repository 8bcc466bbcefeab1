export { Shirt } from './Soccer';
export { logoPixels, TeamLogo, type TeamLogoProps } from './TeamLogo';
