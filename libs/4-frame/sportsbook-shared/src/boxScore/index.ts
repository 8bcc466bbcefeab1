export { BoxScoreContainer, type BoxScoreContainerProps } from './BoxScoreContainer';
