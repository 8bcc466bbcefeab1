import { supportConfig } from '@varantis/core-buildtime-config';
import { useCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { openUrl } from '@varantis/platform';
import { useValue } from '@varantis/state';
import { getHelpline, helpline } from '@varantis/ui/Disclaimer';
import { getDefaultOutageConfig } from './outageConfig';
import { OutageLoading } from './OutageLoading';
import { completeOutageConfig } from './outageTexts';
import { OutageView } from './OutageView';
import { splashOutageConfig } from './splashOutageConfig';
import { splashOutageStore } from './splashOutageStore';
import { useOutageWatch } from './useOutageWatch';

interface OutageScreenProps {
  /** Leads to the choice of a state, where there is one: the player may have money in another. */
  onOtherState?: () => void;
}

/** Takes the app's place while the player's region is down, and gives it back by itself. */
export function OutageScreen({ onOtherState }: OutageScreenProps) {
  const { region, kind, details } = useValue(splashOutageStore);
  const { jurisdictionCode } = useCurrentJurisdiction();
  const watch = useOutageWatch(region);
  const { style } = splashOutageConfig;

  if (details.state === 'loading') return <OutageLoading kind={kind} style={style} />;

  // The operator's own words could not be had: the built-in ones do.
  const published = details.state === 'ready' ? details.config : getDefaultOutageConfig(kind);
  const helpAddress = `${supportConfig.helpBaseUrl}/${jurisdictionCode ?? region}/support`;
  const completed = completeOutageConfig(published, kind, helpAddress);
  // Whoever has a problem with gambling has it during an outage too.
  const gamblersHotline = completed.gamblersHotline || getHelpline(jurisdictionCode ?? region).display;
  const config = { ...completed, gamblersHotline };
  return (
    <OutageView
      kind={kind}
      config={config}
      style={style}
      isLooking={watch.isLooking}
      isStillDown={watch.isStillDown}
      onLook={() => void watch.lookNow()}
      onOtherState={onOtherState}
      onSupport={() => void openUrl(config.supportLink)}
      onCall={(number) => void openUrl(helpline(number).phone)}
    />
  );
}
