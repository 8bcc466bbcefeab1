import { GameError as GameErrorView } from '@varantis/casino-ui/badges';
import { stripParenthesizedText } from '@varantis/casino-ui/format';
import { gameCloseRequestedTopic, messageBus } from '@varantis/core-data-stream';

import type { ComponentMap } from '../feature/componentMap';
import type { LauncherModule } from '../feature/config';
import { LauncherError } from '../guard/errors';
import type { GameLauncherStore } from '../launcher/launcherStore';
import type { PagePosts } from '../launcher/pagePosts';
import { DefaultGameLaunch } from './DefaultGameLaunch';
import { GameLoader } from './GameLoader';

const TITLE = 'Our Apologies. The casino has failed to load.';
const REFUSED = 'You can’t play right now';
const GO_BACK = 'There was an error loading your game. Please go back and relaunch the game.';

interface GameErrorProps {
  /** What stopped the game. */
  message?: unknown;
  /** Where the surrounding view has a way out of its own. */
  hideClose?: boolean;
}

function GameError({ message, hideClose }: GameErrorProps) {
  // A refusal in words, such as during a break from play, is no reason to try again.
  const reason = message instanceof LauncherError ? message.errorMessage : undefined;
  const wayOut = hideClose
    ? { hideClose }
    : { showBack: true, closeButtonClick: () => messageBus.emit(gameCloseRequestedTopic, {}) };
  return (
    <GameErrorView title={reason ? REFUSED : TITLE} description={reason || GO_BACK} isGeolocationVerified {...wayOut} />
  );
}

/** The views of a launcher: the wait for a game, the game, and what shows when it can't be played. */
export const UIModuleFactory =
  (store: GameLauncherStore, componentMap: ComponentMap, posts: PagePosts): LauncherModule =>
  async ({ featureConfiguration }) => {
    const { noAnimation, withLoadingText, hideHeader, preventFullscreen, timeBarBgColor, bareContent } =
      featureConfiguration;
    const view = { hideHeader, preventFullscreen, timeBarBgColor, bareContent, componentMap, posts };
    componentMap.GameView = (props) => <DefaultGameLaunch {...props} {...view} />;
    componentMap.Error = ({ message }) => <GameError message={message} hideClose />;
    componentMap.Loader = function Loader() {
      return (
        <GameLoader
          title={stripParenthesizedText(store.useGameName())}
          noAnimation={noAnimation}
          withLoadingText={withLoadingText}
          promoAssetUrl={store.useGameAssets()?.gameLoad}
          hideClose={hideHeader}
        />
      );
    };
  };
