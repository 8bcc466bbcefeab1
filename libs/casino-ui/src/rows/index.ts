/** The rows of the lobby: headings, trays and grids of game tiles. */
export { default as CasinoVideoSlider, VIDEO_SLIDER_FIXED_ASPECT_RATIO } from './CasinoVideoSlider';
export { CasinoZoomCarousel } from './CasinoZoomCarousel';
export {
  DEFAULT_DESKTOP_MAX_WIDTH,
  HORIZONTAL_PADDING_TOTAL,
  MOBILE_SLIDES_TO_SHOW,
  useTileLayoutWidth,
} from './layout';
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
export { useCarouselLoop, useDeferredMount, useSliderMute } from './sliderHooks';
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
