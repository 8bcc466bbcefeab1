/*
 * Keeps the player here until the internet can be reached. A connection noticed by the device and
 * a press of the button both check with canAccessInternet and then call goOn, which asks the
 * operator and puts forcedUpdate next if the answer is yes. Skipping goes on without asking.
 */
import { useBrandedAssets } from '@varantis/branded';
import { useEffect, useState } from 'react';
import type { OnboardingConfig } from '../gate/useOnboardingConfig';
import { askOperator } from '../network/askOperator';
import { canAccessInternet } from '../network/canAccessInternet';
import { useNetworkStatus } from '../network/useNetworkStatus';
import { Emblem } from '../components/Emblem';
import { finishStep } from '../store/onboardingStore';
import { StepLayout } from './StepLayout';

/** The start could ask nobody. */
async function goOn(): Promise<void> {
  // If both ways get here, the later call finds another step at hand and does nothing.
  finishStep('network', (await askOperator()) ? 'forcedUpdate' : undefined);
}

export function NetworkScreen({ config }: { config: OnboardingConfig }) {
  const { OnboardingHeader } = useBrandedAssets();
  const { isConnected } = useNetworkStatus();
  const [attempt, setAttempt] = useState<'none' | 'running' | 'failed'>('none');
  const { network } = config.content;

  // The device notices first when the connection is back.
  useEffect(() => {
    // A connected device may still not reach the internet, hence the check. Its failure stays
    // silent, as the player asked for nothing.
    if (isConnected) void canAccessInternet().then((isOnline) => (isOnline ? goOn() : undefined));
  }, [isConnected]);

  async function tryAgain() {
    setAttempt('running');
    if (await canAccessInternet()) await goOn();
    else setAttempt('failed');
  }

  return (
    <StepLayout
      content={network}
      picture={OnboardingHeader}
      hero={<Emblem iconName="icon_ui_wifi" />}
      notice={attempt === 'failed' ? network.stillOffline : undefined}
      isBusy={attempt === 'running'}
      onAction={() => void tryAgain()}
      onSkip={() => finishStep('network')}
    />
  );
}
