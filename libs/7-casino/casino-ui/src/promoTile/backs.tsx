/*
 * Composes the backs of promotion tiles from the shared blocks, one variant for each kind of
 * promotion. Opting in is the main switch: before it a back shows the offer and its buttons,
 * afterwards the games and, where there is any, the progress. The deposit, bet, earn and lossback
 * variants are thin wrappers that give one common component a label for its stage amount. That
 * component and the free-spin variant both fall back to the standard back when they lack what sets
 * them apart.
 */
import { Body } from '@varantis/ui/Typography';
import { View } from 'react-native';

import {
  CardHeader,
  CasinoPromoTileRevampedBack,
  CtaButtonGroup,
  GameTileRow,
  type GameTileRowProps,
  GoldProgressBar,
  PlayButton,
  WageringChips,
} from './blocks';
import { formatWageringValue } from './formatWageringValue';
import { PROTEST_STRIKE_FONT_FAMILY } from './measures';

interface PromoTileBackProps {
  testId?: string;
  bannerHeader?: string;
  bannerTitle?: string;
  optedIn?: boolean;
  /** As it is to be read. */
  expiresAt?: string;
  /**
   * Null, undefined and an empty list all mean that no games are drawn.
   */
  recommendedGames?: GameTileRowProps['recommendedGames'] | null;
  recommendedGamesTitle?: string | null;
  /** What the golden button says. */
  optInText?: string;
  onMoreInfo?: () => void;
  onOptIn?: () => void;
  onGamePress?: (gameId: string) => void;
}

interface WageredTileBackProps extends PromoTileBackProps {
  /** What is to be staked before the bonus comes, in dollars or in what `stageUnit` says. */
  stageAmount?: number | null;
  /**
   * Left out, it counts as dollars: only "tierCredits" switches to a plain number.
   */
  stageUnit?: 'dollars' | 'tierCredits';
  /** How often bonus money is wagered. */
  wageringMultiplier?: number | null;
  /**
   * Drawn only once the player has opted in; null or undefined leaves the bar out.
   */
  progress?: { text: string; percent: number } | null;
}

/**
 * An empty or missing text draws nothing, so no blank line is left in the layout.
 */
const Title = ({ text, lines }: { text?: string; lines: number }) =>
  text ? (
    <Body
      color="fg-global-white"
      numberOfLines={lines}
      className="text-left uppercase"
      style={{ fontFamily: PROTEST_STRIKE_FONT_FAMILY, fontSize: 18, lineHeight: 22 }}
    >
      {text}
    </Body>
  ) : null;

/**
 * The labels carry the banner's title because the visible texts are alike on each tile: "Opt In:
 * Lossback Weekend" says which offer is meant.
 */
const Offer = ({ onMoreInfo, onOptIn, optInText = 'Opt In', bannerTitle }: PromoTileBackProps) => (
  <CtaButtonGroup
    ctas={[
      {
        text: 'More Info',
        type: 'tertiary',
        accessibilityLabel: `More Info: ${bannerTitle}`,
        // The wrapper lets the callback be absent, in which case a press does nothing, and calls
        // it without arguments.
        onPress: () => onMoreInfo?.(),
      },
      {
        text: optInText,
        type: 'primary',
        accessibilityLabel: `${optInText}: ${bannerTitle}`,
        onPress: () => onOptIn?.(),
      },
    ]}
  />
);

function Games({ recommendedGames, recommendedGamesTitle, onGamePress }: PromoTileBackProps) {
  // One check for undefined, null and an empty list, so that no title stands over an empty row.
  if (!recommendedGames?.length) return null;
  return (
    <GameTileRow
      recommendedGames={recommendedGames}
      title={recommendedGamesTitle}
      onGamePress={(gameId) => onGamePress?.(gameId)}
    />
  );
}

/** For what has no further rules: its name until the player has opted in, its games from then on. */
export function CasinoPromoStandardTileBack(props: PromoTileBackProps) {
  // Made once because both states show it; before opting in it shares a flex-1 box with the title,
  // which pushes the buttons to the bottom.
  const header = <CardHeader bannerHeader={props.bannerHeader} expiresAt={props.expiresAt} />;
  return (
    <CasinoPromoTileRevampedBack testId={props.testId}>
      {props.optedIn ? (
        <>
          {header}
          <Games {...props} />
        </>
      ) : (
        <>
          <View className="flex-1">
            {header}
            <Title text={props.bannerTitle} lines={3} />
          </View>
          <Offer {...props} />
        </>
      )}
    </CasinoPromoTileRevampedBack>
  );
}

/**
 * The assertions on stageAmount hold because the one caller checks it first; a new caller must do
 * the same. 2500 tier credits become "2,500".
 */
const amountText = ({ stageAmount, stageUnit }: WageredTileBackProps) =>
  stageUnit === 'tierCredits'
    ? stageAmount!.toLocaleString('en-US')
    : formatWageringValue(1, 'monetary', undefined, stageAmount!);

/** What is asked for, in figures; once the player has opted in, how much of it is done. */
function WageredTileBack({ stageLabel, ...props }: WageredTileBackProps & { stageLabel?: string }) {
  // stageLabel was taken out of props above, so it doesn't travel on to the standard back or the
  // blocks.
  const { stageAmount, wageringMultiplier, progress } = props;
  // A chip needs a value other than null, undefined or 0. A bet tile with an amount of 50 and a
  // multiplier of 5 gets two, "Sports Bets" and "Wagering"; with a multiplier of 0 just the first.
  const chips = [
    ...(stageLabel && stageAmount ? [{ value: amountText(props), label: stageLabel }] : []),
    ...(wageringMultiplier ? [{ value: formatWageringValue(wageringMultiplier), label: 'Wagering' }] : []),
  ];
  // Without figures there would be a gap between title and buttons, so the standard back takes
  // over, which gives the title three lines instead of one. After opting in the chips aren't
  // shown, so their absence doesn't matter.
  if (!props.optedIn && chips.length === 0) return <CasinoPromoStandardTileBack {...props} />;
  return (
    <CasinoPromoTileRevampedBack testId={props.testId}>
      <CardHeader bannerHeader={props.bannerHeader} expiresAt={props.expiresAt} />
      {props.optedIn ? (
        <>
          {progress && <GoldProgressBar isInline progressText={progress.text} progressPercent={progress.percent} />}
          <Games {...props} />
        </>
      ) : (
        <>
          <Title text={props.bannerTitle} lines={1} />
          <WageringChips chips={chips} />
          <Offer {...props} />
        </>
      )}
    </CasinoPromoTileRevampedBack>
  );
}

/**
 * Passes no stageLabel, so a stageAmount is ignored here and "Wagering" is the one chip possible.
 */
export const CasinoPromoDepositTileBack = (props: WageredTileBackProps) => <WageredTileBack {...props} />;
export const CasinoPromoBetTileBack = (props: WageredTileBackProps) => (
  <WageredTileBack {...props} stageLabel="Sports Bets" />
);
/**
 * The label has to follow the same unit that amountText uses, or the figure and its name would
 * disagree.
 */
export const CasinoPromoEarnTileBack = (props: WageredTileBackProps) => (
  <WageredTileBack {...props} stageLabel={props.stageUnit === 'tierCredits' ? 'Tier Credits' : 'To Play'} />
);
/**
 * The null stands after the spread and so overrides any multiplier in props: a lossback tile shows
 * no "Wagering" chip. Before the spread it would have no effect.
 */
export const CasinoPromoLossbackTileBack = (props: WageredTileBackProps) => (
  <WageredTileBack {...props} wageringMultiplier={null} stageLabel="To Qualify" />
);

/** Free spins belong to one game, which is what there is to press. */
export function CasinoPromoFreeSpinTileBack(props: PromoTileBackProps) {
  // Only the first game counts, even if more are given.
  const game = props.recommendedGames?.[0];
  // Before opting in there is nothing to play yet, and without a game nothing to name on the
  // button. Past this line both the picture and the button lead to the same gameId.
  if (!props.optedIn || !game) return <CasinoPromoStandardTileBack {...props} />;
  return (
    <CasinoPromoTileRevampedBack testId={props.testId}>
      <CardHeader bannerHeader={props.bannerHeader} expiresAt={props.expiresAt} />
      <View className="flex-row items-end justify-between">
        <Games {...props} recommendedGames={[game]} recommendedGamesTitle={game.name} />
        <PlayButton accessibilityLabel={`Play ${game.name}`} onPress={() => props.onGamePress?.(game.gameId)} />
      </View>
    </CasinoPromoTileRevampedBack>
  );
}
