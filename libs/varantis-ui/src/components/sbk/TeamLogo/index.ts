export { FootballHelmet as CollegeFootball, HockeyHelmet as CollegeHockey } from './Helmet';
export { Shirt, Soccer, type SoccerProps } from './Soccer';
export { startCase, TeamAbbrev, type TeamAbbrevProps } from './TeamAbbrev';
export { logoPixels, TeamLogo, type TeamLogoProps, TeamLogoStyles } from './TeamLogo';
