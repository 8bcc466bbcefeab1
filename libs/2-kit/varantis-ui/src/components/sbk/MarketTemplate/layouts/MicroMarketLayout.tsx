/*
 * Draws each market as a card with a picture, a question, its selections and an optional footer.
 * The card's variant sets the sizes and classes, and the picture is chosen from the athlete, the
 * pairing or the team. When the question on a mounted card changes, the picture slides in and a
 * highlight behind the text fades out. Click handling, price format and the animation switch come
 * from the template's context.
 */
import { memo, useEffect, useRef, useState } from 'react';
import { Animated, Platform, StyleSheet, View } from 'react-native';
import { Avatar, type AvatarProps } from '../../../core/Avatar';
import { type ColorStop, TokenBackground } from '../../../core/Background';
import { Icon } from '../../../core/Icon';
import { Body, Heading } from '../../../core/Typography';
import { TeamGradient } from '../../Market';
import { type MarketRecord, pairOf, SELECTION_ROW_MAX_COLUMNS } from '../../MarketData';
import { chunk, SelectionRow } from '../../MarketRow';
import { microMarketStyles } from '../../MarketTemplateSkeleton';
import { TeamLogo } from '../../TeamLogo';
import { TeamMatchup } from '../../TeamMatchup';
import { useTeamColors } from '../../Teams';
import { useMarketTemplateContext } from '../context';

/**
 * The keys match the two variants that MicroMarketItem allows, so the lookup there cannot miss.
 */
const sizes = {
  standard: { avatarSize: '3xl', titleSize: 'md-bold', descriptionSize: 'sm', detailsTextSize: 'sm' },
  condensed: { avatarSize: '2xl', titleSize: 'sm-bold', descriptionSize: 'xs', detailsTextSize: 'xs' },
} as const;

/** Sets the cards, whose questions change, off from the markets around them. */
const CARD_STOPS: ColorStop[] = [{ color: 'bg-primary-minimal' }, { color: 'bg-default', position: 60 }];

interface MicroMarketAvatarProps extends Pick<
  MarketRecord,
  'athleteImageUrl' | 'team' | 'competitors' | 'competitionType'
> {
  sport?: string;
  size: '2xl' | '3xl';
  isLoading?: boolean;
}

/**
 * Picks the picture in a fixed order: loading circle, two teams, athlete, neutral circle, team
 * logo. The hook stands before all the returns because it must run at every draw, and an absent
 * team is passed to it as an empty name.
 */
function MicroMarketAvatar(props: MicroMarketAvatarProps) {
  const { athleteImageUrl, team = '', competitionType, size } = props;
  const { colors, abbreviation, league } = useTeamColors(
    team,
    competitionType ? { limitTo: [competitionType] } : undefined,
  );
  const pair = pairOf(props);
  if (props.isLoading) return <Avatar size={size} bgColor="bg-layer-two" border="none" />;
  // An athlete's picture goes before the pairing, so a card about one player shows that player
  // even when both teams are known.
  if (pair && !athleteImageUrl)
    return (
      <TeamMatchup
        size={size}
        firstTeam={pair[0].team ?? ''}
        secondTeam={pair[1].team ?? ''}
        competitionType={competitionType}
      />
    );

  // Shared by the athlete and the logo, so both get the same gradient and border. A team without
  // colours falls back to a subtle border.
  const inTeamColors: AvatarProps = {
    size,
    mode: 'dark',
    borderColor: colors[0] ?? 'fg-subtle',
    bgElement: <TeamGradient colors={colors} />,
  };
  if (athleteImageUrl) return <Avatar {...inTeamColors} src={athleteImageUrl} />;
  // Without an abbreviation there is no known team to draw a logo for, so a plain circle takes its
  // place.
  if (!abbreviation) return <Avatar size={size} mode="dark" bgColor="neutral" borderColor="fg-subtle" />;
  // The logo is one size smaller than its circle: '2xl' in a '3xl' avatar, 'xl' otherwise. The
  // league found with the team goes before the sport of the template.
  const logo = (
    <TeamLogo
      name={team}
      size={size === '3xl' ? '2xl' : 'xl'}
      sport={league ?? props.sport}
      competitionType={competitionType}
      mode="dark"
    />
  );
  return <Avatar {...inTeamColors} icon={logo} />;
}

/** A card's question is replaced in place every few seconds; the player must notice before picking a price. */
function useNewQuestionCue(question: string, isAnimated: boolean) {
  // State with an initialiser keeps one animated value and its styles for the card's whole life;
  // made at every draw, a redraw would cut off a running animation.
  const [cue] = useState(() => {
    // 1 is the state of rest, so a card's first question appears in place with no highlight.
    const arrival = new Animated.Value(1);
    const between = (from: number, to: number) => arrival.interpolate({ inputRange: [0, 1], outputRange: [from, to] });
    // One value drives both styles. Halfway, at 0.5, the picture is half opaque and 6 points below
    // its place, and the highlight has half faded.
    return {
      arrival,
      avatarStyle: { opacity: arrival, transform: [{ translateY: between(12, 0) }] },
      highlightStyle: { opacity: between(1, 0) },
    };
  });
  const shown = useRef(question);
  useEffect(() => {
    // Redraws with the same question, such as price changes, stop here and set nothing off.
    if (shown.current === question) return;
    // Noted before the animation check, so that switching animation on later does not replay a
    // question already on show.
    shown.current = question;
    if (!isAnimated) return;
    // Setting the value also stops a run still under way, so a quick second question starts its
    // cue from the beginning.
    cue.arrival.setValue(0);
    // The native driver is used off the web only. It can animate opacity and transform, the two
    // things the styles change; a layout property added there would not work with it.
    Animated.timing(cue.arrival, { toValue: 1, duration: 600, useNativeDriver: Platform.OS !== 'web' }).start();
  }, [question, isAnimated, cue]);
  return cue;
}

const MicroMarketItem = memo(function MicroMarketItem({ market, index }: { market: MarketRecord; index: number }) {
  const context = useMarketTemplateContext();
  const { onSelectionClick, isSelectedBuilder, priceDisplayFormatter } = context;
  const { marketHeader, marketDescription, marketContext, selections = [] } = market;
  // Any other variant, or none, counts as standard, which keeps the sizes lookup valid.
  const variant = market.variant === 'condensed' ? 'condensed' : 'standard';
  const { avatarSize, titleSize, descriptionSize, detailsTextSize } = sizes[variant];
  const classes = microMarketStyles({ variant });
  // The first selection's id is part of the key, so a question repeated word for word still
  // triggers the cue once its selections are new. Only an explicit false turns the animation off.
  const { avatarStyle, highlightStyle } = useNewQuestionCue(
    // The next question often has the same words, and a card's id is only its place.
    `${marketHeader?.title} ${marketDescription} ${selections[0]?.id}`,
    context.animation !== false,
  );
  // The picture counts as loading only when there are selections and all of them are loading; the
  // length check is needed because every() is true for an empty list. The template's competition
  // type goes before the market's own.
  return (
    <View
      testID="micro-market"
      className={classes.item({ class: index > 0 && variant === 'condensed' && 'border-t border-fg-minimal' })}
    >
      {/* A condensed card lies on its event's own colours. */}
      {variant === 'standard' && <TokenBackground stops={CARD_STOPS} />}
      <View className={classes.headerRow()}>
        <View className={classes.avatarWrapper()} aria-hidden>
          <Animated.View style={avatarStyle}>
            <MicroMarketAvatar
              {...market}
              sport={context.sport}
              competitionType={context.competitionType ?? market.competitionType}
              size={avatarSize}
              isLoading={selections.length > 0 && selections.every(({ isLoading }) => isLoading)}
            />
          </Animated.View>
        </View>
        <View className={classes.headerContent()}>
          <Animated.View testID="micro-market-highlight" style={[StyleSheet.absoluteFill, highlightStyle]}>
            <View className="flex-1 rounded-sm bg-bg-primary-minimal" />
          </Animated.View>
          <Heading size={titleSize} numberOfLines={2}>
            {marketHeader?.title}
          </Heading>
          {marketDescription ? (
            <Body size={descriptionSize} color="fg-moderate" numberOfLines={2}>
              {marketDescription}
            </Body>
          ) : null}
        </View>
      </View>
      <View className={classes.selectionsGrid({ class: 'gap-2xs' })}>
        {chunk(selections, SELECTION_ROW_MAX_COLUMNS).map((line, row) => (
          <SelectionRow
            key={row}
            {...{ onSelectionClick, isSelectedBuilder, priceDisplayFormatter }}
            selections={line}
            columns={selections.length}
            compact={variant === 'condensed'}
            updateMarket={market.updateMarket}
            metadata={{ marketTemplateTitle: marketHeader?.title, marketName: marketDescription }}
          />
        ))}
      </View>
      {marketContext || marketHeader?.hasSGP ? (
        <View className={classes.footer()}>
          {marketHeader?.hasSGP && (
            <Icon name="ui_sgp" size="lg" color="fg-primary-strong" accessibilityLabel="Same game parlay" />
          )}
          <Heading size={detailsTextSize} color="fg-moderate" className="shrink">
            {marketContext}
          </Heading>
        </View>
      ) : null}
    </View>
  );
});

/** Bets on the next play, each a small card with its question. */
export function MicroMarketLayout() {
  // A market without an id is keyed by its place. That keeps the card mounted when its question is
  // replaced, and the cue depends on it: a new key would mount a new card, which starts at rest.
  const { markets } = useMarketTemplateContext();
  return (
    <View className={microMarketStyles().layout()}>
      {markets.map((market, index) => (
        <MicroMarketItem key={market.id ?? `mm-${index}`} market={market} index={index} />
      ))}
    </View>
  );
}
