/*
 * Tells a player which tier a locked board needs and how far their credits go towards it. Both
 * editions share one overlay and differ in the picture and the button texts. The dialog is open as
 * long as the store holds a tier modal, and it is closed by a message: the list machine hears it
 * and sets the modal to null, which closes the overlay on the next render. Without a running list
 * machine the dialog would stay open.
 */
import { TierBadgeDisplay } from '@varantis/casino-ui/leaderboards';
import { getSettings } from '@varantis/core-buildtime-config';
import { messageBus } from '@varantis/core-data-stream';
import { openUrl } from '@varantis/platform';
import { Icon } from '@varantis/ui/Icon';
import { Overlay } from '@varantis/ui/Overlay';
import { ProgressBar } from '@varantis/ui/ProgressBar';
import { useVUITheme } from '@varantis/ui/theme';
import { Body } from '@varantis/ui/Typography';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';

import { listTierModalClosed } from '../topics';
import { getListStore, type TierModal } from './store';
import { getLockedMessage, getTierLabel, getTierProgressPercent, shouldShowTierProgress } from './tiers';

/**
 * A function, so that the settings are read at the press and not when the module loads.
 */
const getRewardsUrl = () => `${getSettings().mainWebOrigin}/myrewards/earn-and-redeem`;
const close = () => messageBus.emit(listTierModalClosed, {});

/**
 * Drawn for the 400 by 200 viewBox below, as two halves mirrored about x = 200: the left stem
 * starts at x = 150 and the right one at x = 250. The short strokes are the leaves and pair up the
 * same way, so a change on one side needs its counterpart on the other.
 */
const LAUREL =
  'M150 190C70 170 40 100 70 20M250 190c80-20 110-90 80-170M74 60L40 40M66 95L28 88M76 130L40 138M100 160l-28 24M326 60l34-20M334 95l38-7M324 130l36 8M300 160l28 24';

/** A wreath behind the text. */
function Drawing() {
  // The drawing lies over its whole parent, so it lets presses through, is hidden from screen
  // readers and is kept faint by a stroke opacity of 0.12.
  const isDark = useVUITheme().mode === 'dark';
  return (
    <View pointerEvents="none" aria-hidden style={StyleSheet.absoluteFill}>
      <Svg width="100%" height="100%" viewBox="0 0 400 200">
        <Path
          d={LAUREL}
          fill="none"
          stroke={isDark ? '#FFFFFF' : '#0B5A41'}
          strokeOpacity={0.12}
          strokeWidth={6}
          strokeLinecap="round"
        />
      </Svg>
    </View>
  );
}

/**
 * The two texts may be left out; the overlay then uses its own longer wording.
 */
interface TierOverlayProps {
  modal: TierModal | null;
  picture: ReactNode;
  learnText?: string;
  returnText?: string;
}

function TierOverlay(props: TierOverlayProps) {
  const { modal, picture } = props;
  // The overlay stays mounted while closed. With a null modal the three fields are undefined, so
  // the tier helpers called here must cope with that.
  const { targetTier, currentCredits, creditsNeeded } = modal ?? {};
  const percent = getTierProgressPercent(currentCredits, creditsNeeded);
  // Just the wish to close is passed on, since opening is decided by the modal in the store. The
  // bar gets the exact percentage and its label the rounded one: 62.4 is read out as "62% of the
  // credits".
  return (
    <Overlay
      open={modal !== null}
      onOpenChange={(open) => !open && close()}
      size="sm"
      textAlign="center"
      ctaInline={false}
      content={{
        title: `Must be ${getTierLabel(targetTier)} Tier`,
        slot: (
          <View className="w-full items-center gap-sm">
            {picture}
            <Body size="sm-bold" className="text-center">
              {getLockedMessage(targetTier, creditsNeeded)}
            </Body>
            {shouldShowTierProgress(targetTier) && (
              <ProgressBar percent={percent} size="sm" accessibilityLabel={`${Math.round(percent)}% of the credits`} />
            )}
          </View>
        ),
        body: 'You need additional tier credits to enter this leaderboard. Earn more Tier Credits through Varantis Rewards® to participate.',
        primaryCta: props.learnText ?? 'Learn How To Earn Tier Credits',
        primaryButton: {
          // The dialog is closed first, so it is gone when the player comes back from the rewards
          // page.
          onPress: () => {
            close();
            void openUrl(getRewardsUrl());
          },
        },
        secondaryCta: props.returnText ?? 'Return To Leaderboard Selection',
        secondaryButton: { onPress: close },
      }}
    />
  );
}

/** What it takes to play on a board for members of a tier. */
export const LeaderboardTierModal = () => (
  <TierOverlay
    modal={getListStore().useTierModal()}
    picture={
      <>
        <Drawing />
        <Icon name="icon_ui_locked" size={28} />
      </>
    }
  />
);

/** The same in the casino editions, with the tier's crest. Their letters are wider. */
export function LeaderboardTierModalUnified() {
  // Kept in a variable because the badge needs the tier as well as the overlay. The badge is built
  // while the dialog is closed too, hence the optional access.
  const modal = getListStore().useTierModal();
  return (
    <TierOverlay
      modal={modal}
      picture={<TierBadgeDisplay targetTier={modal?.targetTier} size={64} />}
      learnText="Earn Tier Credits"
      returnText="Back To Leaderboards"
    />
  );
}
