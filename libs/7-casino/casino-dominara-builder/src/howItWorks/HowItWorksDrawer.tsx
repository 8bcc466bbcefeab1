/*
 * Draws the how-it-works sheet, which shows either the slides with the opt-in button or the terms.
 * What is open, which view shows and how the opt-in stands are read from howItWorks$, and the
 * terms from the game's store. Presses only emit messages; the how-it-works machine answers them
 * by changing that state, which then comes back here. The number of the current slide is the one
 * thing kept locally.
 */
import { messageBus } from '@varantis/core-data-stream';
import { useValue } from '@varantis/state';
import { Icon } from '@varantis/ui/Icon';
import { Link } from '@varantis/ui/Link';
import { Pressable } from '@varantis/ui/Pressable';
import { StatusMessage } from '@varantis/ui/StatusMessage';
import { useState } from 'react';
import { View } from 'react-native';

import { dominaraBuilder$ } from '../data/store';
import {
  howItWorksCloseRequestedTopic,
  howItWorksOptInRequestedTopic,
  howItWorksTermsBackTopic,
  howItWorksTermsRequestedTopic,
} from '../data/topics';
import { CtaButton } from '../look/CtaButton';
import { GameDrawer } from '../look/GameDrawer';
import { type CtaStatus, howItWorks$ } from './howItWorks';
import { HowItWorksSlide } from './HowItWorksSlide';
import { HowItWorksTerms } from './HowItWorksTerms';
import { SlideContent } from './slides';

/**
 * Being a Record over CtaStatus, this fails to compile when a new status has no text.
 */
const CTA_TEXTS: Record<CtaStatus, string> = {
  checking: 'One Moment…',
  guest: 'Log In to Opt In',
  ready: 'Opt In',
  joining: 'Opting In…',
  failed: 'Try Again',
  joined: 'Got It',
};

/**
 * Neither this nor leaveTerms touches the state, so the sheet stays as it is unless the machine is
 * running to hear them.
 */
const close = () => messageBus.emit(howItWorksCloseRequestedTopic, {});
const leaveTerms = () => messageBus.emit(howItWorksTermsBackTopic, {});

/**
 * A missing onPress is what marks the end of the row: it both disables the button and dims it.
 */
function Step({ icon, label, onPress }: { icon: string; label: string; onPress: (() => void) | undefined }) {
  return (
    <Pressable
      role="button"
      accessibilityLabel={label}
      disabled={!onPress}
      onPress={onPress}
      className={`h-11 w-11 items-center justify-center active:opacity-80 ${onPress ? '' : 'opacity-30'}`}
    >
      <Icon name={icon} size={20} color="fg-global-white" decorative />
    </Pressable>
  );
}

function Slides() {
  // Lives only as long as the slides are mounted, so a player who returns from the terms starts at
  // the first slide again.
  const [index, setIndex] = useState(0);
  const last = SlideContent.length - 1;
  // The key mounts a new slide at each step; otherwise the old animation would stay under the new
  // header until the next one had loaded. With four slides "last" is 3, so at index 3 the label
  // reads "4 of 4" and Next gets no handler.
  return (
    <View>
      <HowItWorksSlide key={index} slide={SlideContent[index]!} />
      <View className="flex-row items-center justify-between">
        <Step icon="ui_chevron_left" label="Previous" onPress={index > 0 ? () => setIndex(index - 1) : undefined} />
        <View className="flex-row gap-xs" role="img" accessibilityLabel={`${index + 1} of ${last + 1}`}>
          {SlideContent.map(({ header }, dot) => (
            <View
              key={header}
              className={`h-2 w-2 rounded-full ${dot === index ? 'bg-[#F1DD80]' : 'bg-fg-global-white/30'}`}
            />
          ))}
        </View>
        <Step icon="ui_chevron_right" label="Next" onPress={index < last ? () => setIndex(index + 1) : undefined} />
      </View>
    </View>
  );
}

function Footer() {
  const status = useValue(howItWorks$.ctaStatus);
  const hasTerms = useValue(() => dominaraBuilder$.terms.get() !== null);
  // One button serves every status: it waits during "checking" and "joining", closes the sheet
  // once "joined", and otherwise asks to opt in. That includes "guest", for whom the machine asks
  // for a login instead.
  return (
    <View className="gap-xs px-md pt-xs pb-md">
      {status === 'failed' && (
        <StatusMessage
          status="negative"
          text="We couldn’t opt you in. Please try again."
          textColor="fg-global-white"
          className="self-center"
        />
      )}
      <CtaButton
        text={CTA_TEXTS[status]}
        disabled={status === 'checking' || status === 'joining'}
        onPress={status === 'joined' ? close : () => messageBus.emit(howItWorksOptInRequestedTopic, {})}
      />
      {hasTerms && (
        <Link
          size="sm"
          color="fg-global-white"
          className="self-center"
          textClassName="underline"
          onPress={() => messageBus.emit(howItWorksTermsRequestedTopic, {})}
        >
          Terms & Conditions
        </Link>
      )}
    </View>
  );
}

export function HowItWorksDrawer() {
  const open = useValue(() => howItWorks$.drawerState.get() === 'open');
  const view = useValue(howItWorks$.view);
  const terms = useValue(dominaraBuilder$.terms);
  // The view can still say "terms" after a reset of the store has set them to null; the slides
  // then show instead of an empty sheet.
  const isTerms = view === 'terms' && terms !== null;
  return (
    <GameDrawer
      open={open}
      onOpenChange={close}
      onSystemBack={isTerms ? leaveTerms : undefined}
      title="How It Works"
      showClose
      className="bg-[#2B0A10]"
      footer={isTerms ? undefined : <Footer />}
    >
      <View className="px-md pt-sm pb-sm">{isTerms ? <HowItWorksTerms terms={terms} /> : <Slides />}</View>
    </GameDrawer>
  );
}
