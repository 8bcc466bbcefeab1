/*
 * Takes a player through joining the loyalty programme: an invitation, a waiting view and a
 * welcome. OptInSteps picks the view from the status of one opt-in mutation, and any status but
 * pending and success leads to the invitation. RewardsOptInContent makes that mutation for use
 * within a page. RewardsOptIn makes it outside its overlay, because the overlay's close control
 * depends on it as well.
 */
import { PlayGate } from '@varantis/casino-ui/playGate';
import { useUser } from '@varantis/core-auth';
import { openUrl } from '@varantis/platform';
import { operatorPage } from '@varantis/reward-center-data/routes';
import { Button } from '@varantis/ui/Button';
import { Icon } from '@varantis/ui/Icon';
import { Link } from '@varantis/ui/Link';
import { Loading } from '@varantis/ui/Loading';
import { Overlay } from '@varantis/ui/Overlay';
import { Body, Heading } from '@varantis/ui/Typography';
import { type ReactNode, useState } from 'react';
import { ScrollView, View } from 'react-native';

import { TierCard } from './TierCard';
import { useRewardsOptIn } from './useRewardsOptIn';

/**
 * The texts are also the list keys, so no two may be the same.
 */
const BENEFITS = [
  'Earn rewards on all qualifying bets, dining & hotel stays.',
  'Bet with Reward Credits on all sports.',
  'Use Reward Credits for casino free play.',
];

/** Three cards, fanned out. */
const Cards = () => (
  <View
    accessible
    role="img"
    accessibilityLabel="Varantis Rewards cards"
    className="items-center justify-center"
    style={{ width: 200, height: 140 }}
  >
    {(['DIAMOND', 'PLATINUM', 'GOLD'] as const).map((tier, index) => (
      <View
        key={tier}
        className="absolute"
        style={{ transform: [{ translateY: index * 16 - 16 }, { rotate: `${12 - index * 10}deg` }] }}
      >
        <TierCard tier={tier} width={138} height={88} />
      </View>
    ))}
  </View>
);

interface StepProps {
  children: ReactNode;
  /**
   * The label is what a screen reader speaks, and may say more than the text: "Join Now" is spoken
   * as "Join Varantis Rewards".
   */
  action: { text: string; label: string; onPress: () => void };
  onDismiss: () => void;
}

/**
 * The frame shared by invitation and welcome. In both, the dismiss button leads to the same close
 * function.
 */
const Step = ({ children, action, onDismiss }: StepProps) => (
  <ScrollView contentContainerClassName="items-center gap-md pb-lg pt-md">
    {children}
    <View className="w-full gap-xs pt-sm">
      <Button fluid size="lg" text={action.text} accessibilityLabel={action.label} onPress={action.onPress} />
      <Button fluid size="lg" type="minimal" text="Maybe later" accessibilityLabel="Dismiss" onPress={onDismiss} />
    </View>
  </ScrollView>
);

const openRules = () => void openUrl(operatorPage('/myrewards/varantis-rewards-rules-regs'), { browser: 'system' });

interface RewardsOptInContentProps {
  /** From then on the player may be a member at any time, and the welcome is still to be read. */
  onJoin?: () => void;
  onComplete?: () => void;
}

interface OptInStepsProps extends RewardsOptInContentProps {
  /**
   * Handed in and not made here, so that the overlay and the steps act on the same mutation.
   */
  optIn: ReturnType<typeof useRewardsOptIn>;
}

function OptInSteps({ optIn, onJoin, onComplete }: OptInStepsProps) {
  const { mutate: join, reset, status } = optIn;
  const firstName = useUser().user?.firstName;
  // Closed and opened again, it begins with the invitation.
  const [isClosed, setIsClosed] = useState(false);
  // The flag holds back the welcome by itself, so the view does not depend on when the status
  // changes after reset. The parent is told last.
  const close = () => {
    setIsClosed(true);
    reset();
    onComplete?.();
  };

  // Offers no buttons, since the request is already on its way; the overlay hides its close
  // control for the same time.
  if (status === 'pending') {
    return (
      <View className="flex-1 items-center justify-center gap-md p-lg">
        <Loading size="lg" />
        <Body size="md" className="text-center">
          Creating your Varantis Rewards® account
        </Body>
      </View>
    );
  }
  // Without a first name the heading is "Welcome to Varantis Rewards!", and with "Sam" it is
  // "Welcome to Varantis Rewards, Sam!".
  if (status === 'success' && !isClosed) {
    const action = { text: 'View My Varantis Rewards', label: 'View My Varantis Rewards', onPress: close };
    return (
      <Step action={action} onDismiss={close}>
        <View accessible role="img" accessibilityLabel="Varantis Rewards Gold card" className="py-md">
          <TierCard tier="GOLD" width={200} height={128} />
        </View>
        <Heading size="xl-bold" role="heading" className="text-center">
          {`Welcome to Varantis Rewards${firstName ? `, ${firstName}` : ''}!`}
        </Heading>
        <Body size="md" className="text-center">
          {'You are '}
          <Body size="md-bold">Gold Status</Body>
          {'. You can now earn rewards online or in person in our sportsbooks, casinos, and more.'}
        </Body>
      </Step>
    );
  }
  const action = {
    text: 'Join Now',
    label: 'Join Varantis Rewards',
    onPress: () => {
      // After an earlier dismissal the flag is still true while this component stays mounted, and
      // would hide the welcome that follows.
      setIsClosed(false);
      // Called before the request starts, so the parent knows of it before the player can become a
      // member.
      onJoin?.();
      join();
    },
  };
  // Only the invitation lies behind PlayGate. The waiting view and the welcome return earlier, so
  // the gate can't cover them once the player has joined.
  return (
    <PlayGate>
      <Step action={action} onDismiss={close}>
        <Cards />
        <Heading size="xl-bold" role="heading" className="text-center">
          Get more with Varantis Rewards®
        </Heading>
        <View role="list" className="w-full gap-sm">
          {BENEFITS.map((benefit) => (
            <View key={benefit} role="listitem" className="flex-row gap-sm">
              <Icon name="icon_ui_checkmark" size="sm" color="status-positive" decorative />
              <Body size="md" className="flex-1">
                {benefit}
              </Body>
            </View>
          ))}
        </View>
        <Body size="sm" color="fg-moderate" className="self-start">
          {'Terms & conditions apply. '}
          <Link inline size="sm-bold" onPress={openRules}>
            Learn more
          </Link>
        </Body>
      </Step>
    </PlayGate>
  );
}

/** Invites a player into the loyalty programme, and welcomes them. */
export const RewardsOptInContent = (props: RewardsOptInContentProps) => (
  <OptInSteps optIn={useRewardsOptIn()} {...props} />
);

/** The same over a page. */
export function RewardsOptIn({ open, onClose }: { open: boolean; onClose: () => void }) {
  const optIn = useRewardsOptIn();
  // For dismissal by the overlay itself. The buttons inside reset the mutation in OptInSteps,
  // which is why they are given onClose and not this function.
  function close(): void {
    optIn.reset();
    onClose();
  }
  return (
    <Overlay
      open={open}
      type="half-sheet"
      size="lg"
      textAlign="center"
      dataQa="rewards-opt-in-overlay"
      accessibilityLabel="Varantis Rewards"
      scrollable={false}
      showClose={!optIn.isPending}
      onOpenChange={(isOpen) => !isOpen && close()}
    >
      <OptInSteps optIn={optIn} onComplete={onClose} />
    </Overlay>
  );
}
