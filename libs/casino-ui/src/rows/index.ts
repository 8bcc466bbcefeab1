/** The rows of the lobby: headings, trays and grids of game tiles. */
export { CasinoZoomCarousel } from './CasinoZoomCarousel';
export { DEFAULT_DESKTOP_MAX_WIDTH, HORIZONTAL_PADDING_TOTAL, useTileLayoutWidth } from './layout';
export {
  CasinoSectionComponent,
  CasinoSectionHeader,
  CasinoSectionRoot,
  CasinoSectionTitle,
  CasinoSectionViewAll,
  DesktopMaxWidthContainer,
  SeeMoreTile,
  TransparentSeeMoreTile,
} from './Section';
export {
  CasinoFeaturedTray,
  CasinoRectangularGrid,
  CasinoSliderTray,
  CasinoSmallRectangularSlider,
  CasinoTallCarousel,
  CasinoTopEight,
  fitPicture,
  sanitizeTile,
  type SmallTile,
} from './trays';
