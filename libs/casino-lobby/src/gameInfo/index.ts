/** What there is to know of one game, over the casino's pages, and the ways to play it. */
export { GameInfoComponentMap } from './componentMap';
export {
  CloseButtonDefault,
  CloseButtonQmk,
  CloseButtonVog,
  DemoButtonDefault,
  DemoButtonQmk,
  DemoButtonVog,
  GameImageWrapperCasino,
  GameImageWrapperDefault,
  PlayButtonDefault,
  PlayButtonQmk,
  PlayButtonVog,
} from './controls';
export { createGameInfoFeature } from './feature';
export { GameInfoOverlay } from './GameInfoOverlay';
export { GameInfoPage } from './GameInfoPage';
export { HttpGameInfoService } from './HttpGameInfoService';
export { closeRequestedTopic, gameLoadedEvent, launchRequestedEvent, openRequestedTopic } from './topics';
export { loadSimilarGamesRequestedTopic, retrySimilarGamesRequestedTopic } from '../similarGames/topics';
