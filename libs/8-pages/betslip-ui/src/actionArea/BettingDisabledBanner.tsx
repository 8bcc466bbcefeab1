/*
 * Shows a one-line notice that betting isn't open yet, with a press that opens a modal on how to
 * get ready. The banner owns the open flag, while the modal keeps no state and reports back
 * through its two callbacks. Each of them lowers the flag, and only "Learn More" goes on to the
 * caller's handler.
 */
import { useEffectiveJurisdiction } from '@varantis/core-jurisdiction';
import { Overlay } from '@varantis/ui/Overlay';
import { Pressable } from '@varantis/ui/Pressable';
import { Body } from '@varantis/ui/Typography';
import { useState } from 'react';
import { View } from 'react-native';

interface BettingComingSoonModalProps {
  open: boolean;
  stateAbbr: string;
  onLearnMore: () => void;
  onDismiss: () => void;
}

const HOW_TO_BE_READY =
  'Make sure you are registered and have deposited to be ready for betting! Opt in to marketing and push messages to get offers and promotions when betting goes live.';

/**
 * Each change that the overlay reports goes to onDismiss, whatever value comes with it, so the
 * caller need only lower its flag there.
 */
function BettingComingSoonModal({ open, stateAbbr, onLearnMore, onDismiss }: BettingComingSoonModalProps) {
  return (
    <Overlay
      open={open}
      onOpenChange={onDismiss}
      type="modal"
      maxWidth="85%"
      zIndex="top"
      // Only a control closes it, so that a stray touch doesn't.
      canInteractWithBackground={false}
      ctaInline={false}
      content={{
        title: `Betting coming soon, ${stateAbbr}!`,
        body: (
          <Body size="sm" color="fg-moderate" className="text-center">
            {HOW_TO_BE_READY}
          </Body>
        ),
        primaryCta: 'Learn More',
        primaryButton: { size: 'md', accessibilityLabel: 'Learn more about betting', onPress: onLearnMore },
        secondaryCta: 'Dismiss',
        secondaryButton: { onPress: onDismiss },
      }}
    />
  );
}

/** For the time before a state opens, when players can already fill a slip but not place it. */
export function BettingDisabledBanner({ onLearnMore }: { onLearnMore?: () => void }) {
  // Upper-cased because it is read as text, in the notice and in the modal's title: "nj" gives
  // "Betting coming soon, NJ!".
  const stateAbbr = useEffectiveJurisdiction().jurisdictionCode.toUpperCase();
  const [isOpen, setIsOpen] = useState(false);
  return (
    <View className="flex-row items-center justify-between gap-sm">
      <Body size="sm-bold" color="fg-status-negative" className="shrink">
        Betting goes live in {stateAbbr} soon!
      </Body>
      <Pressable
        role="button"
        accessibilityLabel="View betting details"
        className="min-h-11 min-w-11 items-end justify-center"
        onPress={() => setIsOpen(true)}
      >
        <Body size="sm-bold" color="fg-primary">
          View details
        </Body>
      </Pressable>
      <BettingComingSoonModal
        open={isOpen}
        stateAbbr={stateAbbr}
        onDismiss={() => setIsOpen(false)}
        onLearnMore={() => {
          // The overlay follows the flag, so it has to be lowered here too. Without a handler, the
          // press does the same as "Dismiss".
          setIsOpen(false);
          onLearnMore?.();
        }}
      />
    </View>
  );
}
