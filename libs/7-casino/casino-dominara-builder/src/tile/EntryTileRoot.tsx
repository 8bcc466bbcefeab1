/*
 * Draws the entry tile from entryTile$ and sends presses to the bus, without changing the store
 * itself. The status picks the content: an invitation, a stage with its progress, a reward to
 * claim, or the finished city. The content lies over a button that covers the whole tile, so
 * whatever is not to be pressed by itself must let touches through. The machine behind the tile
 * answers the two topics and writes the store, which brings the next content.
 */
import { AdaptiveHtmlContent, hasUnsupportedTags } from '@varantis/casino-ui/html';
import { messageBus } from '@varantis/core-data-stream';
import { useValue } from '@varantis/state';
import { Pressable } from '@varantis/ui/Pressable';
import { Body, Display } from '@varantis/ui/Typography';
import { LinearGradient } from 'expo-linear-gradient';
import { type ReactNode, useId } from 'react';
import { View } from 'react-native';
import Svg, { LinearGradient as SvgGradient, Path, Stop } from 'react-native-svg';

import { entryTileClaimRequestedTopic, entryTileTapRequestedTopic } from '../data/topics';
import { GOLD_FILL, VRDB_GRADIENT } from '../look/palette';
import { RewardIcon } from '../look/RewardIcon';
import { Skyline } from '../look/Skyline';
import { entryTile$, type StageDisplay } from './entryTile';

/**
 * Fixed, so that the button keeps its size while its text changes from "Claim" to "Claiming…" and
 * "Claimed!".
 */
const CLAIM_BUTTON_WIDTH = 96;

/** The words of `Body` "sm-bold". */
const htmlBaseStyle = {
  color: '#FFFFFF',
  fontFamily: 'RobotoCondensedSemiBold',
  fontSize: 14,
  lineHeight: 16,
} as const;

/**
 * The bare text is required even beside html, since it takes over when the html can't be shown.
 */
interface RowProps {
  icon?: string;
  label: string;
  text: string;
  /** In place of the bare text. */
  html?: string;
}

/**
 * Shows the html only if it is not empty and has no unsupported tags, and otherwise the bare text
 * in at most two lines. It takes no touches, so a press on it reaches the tile's button below.
 */
function Row({ icon, label, text, html }: RowProps) {
  return (
    <View pointerEvents="none" className="flex-1 flex-row items-center gap-sm">
      <RewardIcon iconLink={icon} />
      <View className="flex-1">
        <Body size="sm" color="fg-global-white">
          {label}
        </Body>
        {html && !hasUnsupportedTags(html) ? (
          <AdaptiveHtmlContent html={html} baseStyle={htmlBaseStyle} />
        ) : (
          <Body size="sm-bold" color="fg-global-white" numberOfLines={2}>
            {text}
          </Body>
        )}
      </View>
    </View>
  );
}

/**
 * The key is the bold word and the value the rest of its sentence. The order of the keys is the
 * order on the tile.
 */
const SENTENCES = { Play: 'Online.', Earn: 'Rewards.', Build: 'Your Dominara.' };

/**
 * "Start Now" only looks like a button: it takes no touches, and the press goes to the tile as a
 * whole.
 */
function NotOptinContent() {
  return (
    <>
      {/* A line ends between the sentences, and inside one only where it has no room by itself. */}
      <View pointerEvents="none" className="flex-1 flex-row flex-wrap gap-x-2xs">
        {Object.entries(SENTENCES).map(([verb, others]) => (
          <Display key={verb} size="sm" color="fg-global-white" className="normal-case">
            <Display size="sm-bold" color="fg-global-white">
              {verb}
            </Display>
            {` ${others}`}
          </Display>
        ))}
      </View>
      <View pointerEvents="none" className="rounded-full border border-fg-global-white px-md py-2xs">
        <Body size="sm-bold" color="fg-global-white">
          Start Now
        </Body>
      </View>
    </>
  );
}

/** The city that stands once the whole track is done. */
function FinishedCity() {
  // The gradient needs an id of its own for each city on the page, and React's ids may hold
  // characters such as colons that don't belong in "url(#…)". ":r1:" becomes "city_r1".
  const id = `city_${useId().replace(/\W/g, '')}`;
  return (
    <View aria-hidden pointerEvents="none">
      <Svg width={72} height={44} viewBox="0 0 72 44">
        <SvgGradient id={id} x1="0" y1="0" x2="0" y2="1">
          <Stop offset="0" stopColor="#FFEB85" />
          <Stop offset="1" stopColor="#A5671E" />
        </SvgGradient>
        <Path
          fill={`url(#${id})`}
          d="M2 42V26h10v16zM14 42V18l6-5 6 5v24zM28 42V12h4V8h8v4h4v30zM46 42V20l6-5 6 5v22zM60 42V28h10v14z"
        />
        <Path fill="#FFEB85" d="M36 0l1.2 2.6 2.8.3-2.1 1.9.6 2.8L36 6.2l-2.5 1.4.6-2.8L32 2.9l2.8-.3z" />
        <Path
          fill="#431019"
          d="M5 30h4v3H5zM5 36h4v3H5zM18 22h4v3h-4zM18 28h4v3h-4zM18 34h4v3h-4zM34 16h4v3h-4zM34 22h4v3h-4zM34 28h4v3h-4zM34 34h4v8h-4zM50 24h4v3h-4zM50 30h4v3h-4zM50 36h4v3h-4zM63 32h4v3h-4z"
        />
      </Svg>
    </View>
  );
}

/** Counts the whole track, so that the bar never falls back to nothing. */
function describeProgress({ points, target, accumulatedTotal }: StageDisplay) {
  // What lies before this stage plus the points in it. With a total of 300, a target of 200 and 50
  // points, 100 + 50 = 150 are done, which gives 50% and "150 / 300".
  const done = Math.max(0, accumulatedTotal - target + points);
  // Rounds each part down by itself, so the label holds whole numbers while the bar keeps the
  // fractions: 50.9 points in the same example still read "150", with the bar at 50.3%.
  const label = Math.max(0, Math.floor(accumulatedTotal) - Math.floor(target) + Math.floor(points));
  // A total of zero would divide by zero, so the bar is empty then. The cap at 100 keeps the gold
  // inside its frame.
  return {
    percentage: accumulatedTotal > 0 ? Math.min(100, (done / accumulatedTotal) * 100) : 0,
    label: `${label} / ${Math.floor(accumulatedTotal)}`,
  };
}

function EntryTileProgressBar({ stage }: { stage: StageDisplay }) {
  const { percentage, label } = describeProgress(stage);
  return (
    <View
      pointerEvents="none"
      className="h-[26px] justify-center overflow-hidden rounded-xs border border-[#444] bg-[#2a2a2a]"
      style={{ width: 96 }}
    >
      <LinearGradient
        {...GOLD_FILL}
        style={{ position: 'absolute', top: 0, bottom: 0, left: 0, width: `${percentage}%` }}
      />
      <Body size="xs-bold" color="fg-global-white" className="text-center" style={GLOW}>
        {label}
      </Body>
    </View>
  );
}

/**
 * Read only while the bar renders, when the module has long been loaded, so it can stand below its
 * use.
 */
const GLOW = { textShadowColor: '#000', textShadowRadius: 6, textShadowOffset: { width: 0, height: 0 } };

/**
 * Asks for the claim on the bus and shows how it goes from the three flags in the store. Without
 * an award id there is nothing to claim, and the button stays disabled.
 */
function ClaimButton({ awardId }: { awardId: string | undefined }) {
  const { isClaiming, justClaimed, claimError } = useValue(() => ({
    isClaiming: entryTile$.isClaiming.get(),
    justClaimed: entryTile$.justClaimed.get(),
    claimError: entryTile$.claimError.get(),
  }));
  // The order matters where flags overlap: success wins over a running claim, and a running claim
  // over an earlier error. After an error the button can be pressed again.
  const text = justClaimed ? 'Claimed!' : isClaiming ? 'Claiming…' : claimError ? 'Try Again' : 'Claim';
  return (
    <Pressable
      role="button"
      accessibilityLabel={text}
      disabled={isClaiming || justClaimed || !awardId}
      hitSlop={8}
      onPress={() => awardId && messageBus.emit(entryTileClaimRequestedTopic, { awardId })}
      className="h-9 items-center justify-center overflow-hidden rounded-full active:opacity-80"
      style={{ width: CLAIM_BUTTON_WIDTH }}
    >
      <LinearGradient {...GOLD_FILL} style={{ position: 'absolute', inset: 0 }} />
      <Body size="sm-bold" color="fg-global-black">
        {text}
      </Body>
    </Pressable>
  );
}

const CLAIM_LABELS = { ready: 'Your reward is ready:', failed: 'We couldn’t confirm it yet:' };

/**
 * Picks the content by status. The order of the checks counts, since "completed" comes with no
 * stage and would otherwise end as the invitation.
 */
function Content(): ReactNode {
  const status = useValue(entryTile$.status);
  const stage = useValue(entryTile$.currentStage);
  const rcBoost = useValue(entryTile$.rcBoost);
  const boostIcon = useValue(entryTile$.rcBoostIconLink);
  const hasFailed = useValue(entryTile$.claimError);
  if (status === 'completed') {
    return (
      <>
        <Row icon={boostIcon} label="Active Bonus:" text={`${rcBoost} Reward Credit Boost`} />
        <FinishedCity />
      </>
    );
  }
  // Also narrows the stage for the code below, which reads its fields without further checks.
  if (!stage || status === 'notOptin') return <NotOptinContent />;
  if (status === 'processing') {
    return (
      <>
        <Row icon={stage.iconLink} label="Next Reward:" text={stage.description} html={stage.html} />
        <EntryTileProgressBar stage={stage} />
      </>
    );
  }
  // What remains is "claimable". A failed claim keeps the same row and button and changes only the
  // label, so the player can try again in place.
  return (
    <>
      <Row
        icon={stage.iconLink}
        label={hasFailed ? CLAIM_LABELS.failed : CLAIM_LABELS.ready}
        text={stage.description}
      />
      <ClaimButton awardId={stage.awardId} />
    </>
  );
}

/** The tile is one button, and the claim another on top of it: neither lies inside the other. */
export function EntryTileRoot() {
  // Later siblings lie on top. The content layer is "box-none": it takes no touches itself but
  // lets its children do so. A press on the claim button therefore claims without opening the
  // game, and a press anywhere else falls through to the button that fills the tile.
  return (
    <View className="overflow-hidden rounded-md border border-[#A57D24]" testID="tier-game-tile">
      <LinearGradient {...VRDB_GRADIENT} style={{ position: 'absolute', inset: 0 }} />
      <Skyline height={64} />
      <Pressable
        role="button"
        accessibilityLabel="Open Dominara Builder"
        onPress={() => messageBus.emit(entryTileTapRequestedTopic, {})}
        className="vui-focus-inset absolute inset-0 active:bg-fg-global-white/10"
      />
      <View pointerEvents="box-none" className="min-h-16 flex-row items-center justify-between gap-sm px-sm py-xs">
        <Content />
      </View>
    </View>
  );
}
