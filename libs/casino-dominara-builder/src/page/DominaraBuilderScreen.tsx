/*
 * Decides whether the page may be seen, and marks it as shown for as long as it is mounted. The
 * flag leads through the play gate to the page, which starts its run with the config and draws one
 * of two views from shared state.
 */
import { PlayGate } from '@varantis/casino-ui/playGate';
import { ReturnTo } from '@varantis/core-deeplinking/ReturnTo';
import { useDominaraBuilderFlag, useFlagsKnown } from '@varantis/feature-flags';
import { useValue } from '@varantis/state';
import { themeInMode, useVUITheme, VUITheme } from '@varantis/ui/theme';
import { useEffect } from 'react';

import { useDominaraBuilderConfig } from '../data/config';
import { pageView$ } from '../navigation/pageView';
import { wantVendor } from '../vendor/connection';
import { PageRoot } from './PageRoot';
import { RcBoostInfo } from './RcBoostInfo';
import { runPage } from './runPage';

const show = () => {
  pageView$.isShown.set(true);
  wantVendor();
  return () => pageView$.isShown.set(false);
};

function Page() {
  const config = useDominaraBuilderConfig();
  const { theme } = useVUITheme();
  const view = useValue(pageView$.view);
  // What runPage returns is the effect's cleanup, so a new config ends the old run before the next
  // begins.
  useEffect(() => runPage(config), [config]);
  useEffect(show, []);
  return (
    // Its own colours are dark, so what lies on them is too.
    <VUITheme theme={themeInMode(theme, 'dark')}>{view === 'rcb-info' ? <RcBoostInfo /> : <PageRoot />}</VUITheme>
  );
}

export function DominaraBuilderScreen() {
  const isOffered = useDominaraBuilderFlag();
  const isKnown = useFlagsKnown();
  if (isOffered) {
    return (
      <PlayGate>
        <Page />
      </PlayGate>
    );
  }
  // An unset flag sends the player away only once the flags are known; until then nothing is
  // drawn.
  return isKnown ? <ReturnTo href="/promos" /> : null;
}
