/*
 * Draws a ready-made parlay as a card, or as a skeleton while `skeleton` is set. `useQuickPick`
 * works out the title, colours, classes and fold state, and its bundle is handed down whole to the
 * layout and most of its pieces. The default layout has a coloured header with a picture, the
 * minimal one is a plain row, and both share the title, legs and price button. The fold state
 * lives below the skeleton switch, so it starts folded each time content replaces a skeleton.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { getReadableColor, parseColor } from '../../../theme/colorMath';
import { resolveRawColor } from '../../../theme/resolveRawColor';
import { themeInMode } from '../../../theme/themeKeys';
import { useVUITheme } from '../../../theme/useVUITheme';
import { Avatar } from '../../core/Avatar';
import { Background, processColor } from '../../core/Background';
import { Icon } from '../../core/Icon';
import { parseIconString } from '../../core/Image/iconStrings';
import { Display } from '../../core/Typography/Typography';
import { LegBadge } from '../BetLeg/Legs';
import { MarketButton } from '../MarketButton/MarketButton';
import { TeamMatchup } from '../TeamMatchup';
import { TeamLogo } from '../TeamLogo';
import { useWithTeams } from '../Teams';
import {
  payoutTexts,
  QuickPickBody,
  QuickPickEditButton,
  QuickPickExpandButton,
  QuickPickPayout,
  QuickPickSkeleton,
} from './QuickPickParts';
import { toKebabCase } from './quickPickRules';
import type { QuickPickBadge, QuickPickProps } from './types';
import { type QuickPickBundle, useQuickPick } from './useQuickPick';

const PICTURE_SIZE = 40;
/**
 * The upper bound on the least height that `maxHeight` can ask for: 170 gives 90, while 60 stays
 * 60.
 */
const THREE_LEGS_HEIGHT = 90;

const badges: Record<QuickPickBadge, { name: string; accessibilityLabel: string }> = {
  qp: { name: 'icon_ui_parlay', accessibilityLabel: 'Parlay' },
  sgp: { name: 'icon_ui_sgp', accessibilityLabel: 'Same game parlay' },
  flex: { name: 'icon_ui_flex_logo', accessibilityLabel: 'Flex parlay' },
};

/**
 * Returns a fragment so that the badge and the text are direct children of the caller's row and
 * take its gap.
 */
function Title({ _props, className }: QuickPickBundle & { className: string }) {
  return (
    <>
      {_props.showBadge && <LegBadge {...badges[_props.badge]} size={14} />}
      <Display className={className} numberOfLines={2}>
        {_props._title}
      </Display>
    </>
  );
}

/**
 * The first match wins: two teams, a picture at a URL, one team, an icon, and otherwise nothing.
 * The teams may come from the `team` and `teams` props, but a URL or an icon comes only from
 * `promo`.
 */
function Picture({ _props }: QuickPickBundle) {
  const { promo, _teamInfo, isLive } = _props;
  const parsed = useWithTeams(() => parseIconString(promo?.image));
  const [first, second] = _teamInfo.foundTeams;
  if (first && second) {
    return (
      <TeamMatchup firstTeam={first} secondTeam={second} width={PICTURE_SIZE} height={PICTURE_SIZE} isLive={isLive} />
    );
  }
  // A pair with only one side found has no `foundTeam` of its own, so its remaining team stands
  // in.
  const team = _teamInfo.foundTeam ?? first;
  // A pair has no single name to draw, so the URL and icon cases are closed to it.
  const part = Array.isArray(parsed) ? undefined : parsed;
  const disc = { size: PICTURE_SIZE, bgColor: 'neutrals-opacity-20', border: 'none' } as const;
  if (part?.isUrl) return <Avatar {...disc} src={part.name} />;
  if (team) return <Avatar {...disc} icon={<TeamLogo name={team.name} size={28} mode="dark" />} />;
  if (!part?.isIcon) return null;
  return <Avatar {...disc} icon={<Icon name={part.name} size={24} mode="dark" color="fg-global-white" decorative />} />;
}

/**
 * A colour is pale when black is the readable text on it. One that can't be parsed counts as not
 * pale and is used as it stands.
 */
function isPale(color: string) {
  const parsed = parseColor(color);
  return !!parsed && getReadableColor(parsed) === '#000';
}

/** The title is white in every theme: a pale first colour is darkened, and a pale second one, which would turn grey, left out. */
function HeaderBackground({ primaryColor, secondaryColor }: QuickPickBundle['_props']['_colors']) {
  // Resolving in the light mode of the theme keeps the header's colours the same when the app is
  // dark, in line with the title's fixed white.
  const theme = themeInMode(useVUITheme().theme, 'light');
  const primary = resolveRawColor(primaryColor, 'bg-primary', theme);
  const secondary = resolveRawColor(secondaryColor, '', theme);
  // Serves both ends of the gradient: it replaces a pale first colour, and also a second one that
  // is absent or pale. A team with a white second colour thus fades from its primary into the
  // darkened primary, and if both colours are pale the header is one flat tone.
  const darkened = processColor('dark', primary);
  return (
    <Background
      position="absolute"
      inset
      gradient="horizontal"
      colorMode="both"
      primaryColor={isPale(primary) ? darkened : primary}
      secondaryColor={secondary && !isPale(secondary) ? secondary : darkened}
    />
  );
}

/**
 * `isExpandable` depends on the number of legs and not on the fold state, so the button stays
 * after opening and can fold the list again.
 */
function FoldedLegs({ _props, minHeight }: QuickPickBundle & { minHeight?: number }) {
  const { legs, isExpanded, isExpandable, _classes } = _props;
  return (
    <>
      <QuickPickBody
        legs={legs}
        isExpanded={isExpanded}
        isExpandable={isExpandable}
        className={_classes.body()}
        minHeight={minHeight}
      />
      {isExpandable && (
        <View className={_classes.preFooter()}>
          <QuickPickExpandButton isExpanded={isExpanded} totalLegs={legs.length} onClick={_props.onExpand} />
        </View>
      )}
    </>
  );
}

function PriceButton({ _props }: QuickPickBundle) {
  const { potentialPayout, potentialPayoutStake, isFlex, selected } = _props;
  // Zero counts as absent here, just like null: either amount missing drops the whole payout line.
  const payout =
    potentialPayout && potentialPayoutStake ? { potentialPayout, potentialPayoutStake, isFlex } : undefined;
  // `promoText` is a rendered node, so the same words are built again as plain text for the spoken
  // name. That name ends in a comma because the button's own wording of the price follows it, as
  // in "$5 Bet Wins Up To $12.75, promotional odds at +155".
  const texts = payout && payoutTexts(payout);
  return (
    <MarketButton
      id={_props.id ?? ''}
      odds={_props.price}
      variant="promo"
      fluid
      promoText={payout && <QuickPickPayout {...payout} selected={selected} />}
      spokenName={texts ? `${_props._ariaLabel}, ${texts.lead} ${texts.amount},` : `${_props._ariaLabel},`}
      isSelected={selected}
      isDisabled={_props.disabled}
      dataQa={{ marketButton: `quick-pick-${toKebabCase(_props._title)}` }}
      onClick={_props.onClick}
    />
  );
}

/**
 * The background comes first in the header and is placed absolutely, so the title and picture lie
 * over it. The picture is hidden from screen readers, as the group's label already describes the
 * card. Without `maxHeight` the least height of the legs comes to 0.
 */
function QuickPickDefault(bundle: QuickPickBundle) {
  const { _classes, _ariaLabel, _colors, testID, editable, disabled, onEditClick } = bundle._props;
  return (
    <View role="group" aria-label={_ariaLabel} testID={testID} className={_classes.base()}>
      <View className={_classes.header()}>
        <HeaderBackground {..._colors} />
        <View className={_classes.headerContent()}>
          <View className={_classes.headerTitle()}>
            <Title {...bundle} className={_classes.headerTitleText()} />
          </View>
        </View>
        <View aria-hidden className={_classes.avatarContainer()}>
          <Picture {...bundle} />
        </View>
      </View>
      <FoldedLegs {...bundle} minHeight={Math.min(bundle._props.maxHeight ?? 0, THREE_LEGS_HEIGHT)} />
      <View className={_classes.footer()}>
        <View className={_classes.footerActions()}>
          {editable && !disabled && <QuickPickEditButton onClick={onEditClick} />}
          <View className={_classes.footerMarketButtonWrapper()}>
            <PriceButton {...bundle} />
          </View>
        </View>
      </View>
    </View>
  );
}

/**
 * Neither the picture nor the header colours are drawn here, so team hints and `promo` change
 * nothing in this layout. No least height is passed either, and the legs alone set the height.
 */
function QuickPickMinimal(bundle: QuickPickBundle) {
  const { _classes, _ariaLabel, testID, editable, disabled, onEditClick } = bundle._props;
  return (
    <View role="group" aria-label={_ariaLabel} testID={testID} className={_classes.minimalBase()}>
      <View className={_classes.minimalLegs()}>
        <View className={_classes.minimalTitleWrapper()}>
          <Title {...bundle} className={_classes.minimalTitleText()} />
        </View>
        <FoldedLegs {...bundle} />
      </View>
      <View className={_classes.minimalActions()}>
        <PriceButton {...bundle} />
        {editable && !disabled && <QuickPickEditButton onClick={onEditClick} />}
      </View>
    </View>
  );
}

/**
 * A component of its own, so that the hook runs only for real content without being called
 * conditionally inside `QuickPick`.
 */
function QuickPickContent(props: QuickPickProps) {
  const bundle = useQuickPick(props);
  return bundle._props.variant === 'minimal' ? <QuickPickMinimal {...bundle} /> : <QuickPickDefault {...bundle} />;
}

/** A ready-made parlay: its legs, and one price that puts them all into the betslip. */
export const QuickPick = memo(function QuickPick(props: QuickPickProps) {
  // `memo` compares props shallowly, so a `legs` array or a handler created inline by the caller
  // makes the card render every time.
  const { skeleton, variant, animation, fluid } = props;
  return skeleton ? (
    <QuickPickSkeleton variant={variant} animation={animation} fluid={fluid} />
  ) : (
    <QuickPickContent {...props} />
  );
});
