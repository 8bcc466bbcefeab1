import { PlayGate } from '@varantis/casino-ui/playGate';
import { ReturnTo } from '@varantis/core-deeplinking/ReturnTo';
import { messageBus } from '@varantis/core-data-stream';
import { useDominaraBuilderFlag, useFlagsKnown } from '@varantis/feature-flags';
import { onSystemBack } from '@varantis/platform';
import { ROUTES } from '@varantis/sportsbook-shared';
import { useValue } from '@varantis/state';
import { themeInMode, useVUITheme, VUITheme } from '@varantis/ui/theme';
import { useFocusEffect } from 'expo-router';
import { useCallback, useEffect } from 'react';
import { Platform } from 'react-native';

import { useDominaraBuilderConfig } from '../data/config';
import { pageBackToMainTopic, pageCloseTopic } from '../data/topics';
import { pageView$ } from '../navigation/pageView';
import { wantVendor } from '../vendor/connection';
import { PageRoot } from './PageRoot';
import { RcBoostInfoComponent } from './RcBoostInfo';
import { runPage } from './runPage';

const show = () => {
  pageView$.isShown.set(true);
  return () => pageView$.isShown.set(false);
};

const backToMain = () => void messageBus.emit(pageBackToMainTopic, {});

/** The phone's own back returns to the track. A browser's leaves the game, as its address is the same. */
function BoostInfoView() {
  useFocusEffect(useCallback(() => (Platform.OS === 'web' ? undefined : onSystemBack(backToMain)), []));
  return <RcBoostInfoComponent onClose={backToMain} />;
}

function Game() {
  const config = useDominaraBuilderConfig();
  const { theme } = useVUITheme();
  const view = useValue(pageView$.view);
  useEffect(() => runPage(config), [config]);
  useEffect(wantVendor, []);
  return (
    // Its own colours are dark, so what lies on them is too.
    <VUITheme theme={themeInMode(theme, 'dark')}>{view === 'rcb-info' ? <BoostInfoView /> : <PageRoot />}</VUITheme>
  );
}

const LEAVE = { text: 'Back', onPress: () => void messageBus.emit(pageCloseTopic, {}) };

/** The game itself, in a page or over one. */
export function TierGamePage() {
  // Also when a break from play begins over it: the way out must go on working.
  useEffect(show, []);
  return (
    <PlayGate action={LEAVE}>
      <Game />
    </PlayGate>
  );
}

export function DominaraBuilderScreen() {
  const isOffered = useDominaraBuilderFlag();
  const isKnown = useFlagsKnown();
  if (isOffered) return <TierGamePage />;
  return isKnown ? <ReturnTo href={ROUTES.PROMOS.path()} /> : null;
}
