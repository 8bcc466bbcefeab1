/** The rows of the lobby: headings, trays and grids of game tiles. */
export { default as CasinoVideoSlider } from './CasinoVideoSlider';
export { CasinoZoomCarousel } from './CasinoZoomCarousel';
export { CasinoSectionComponent, CasinoSectionTitle, DesktopMaxWidthContainer, SeeMoreTile } from './Section';
export {
  CasinoFeaturedTray,
  CasinoRectangularGrid,
  CasinoSliderTray,
  CasinoSmallRectangularSlider,
  CasinoTallCarousel,
  CasinoTopEight,
  fitPicture,
  type SmallTile,
} from './trays';
