/*
 * Draws one market as a card. The competitor decides what the upper part shows: a photo or the
 * team's logo, perhaps over the team's colours, with a jersey number, a title and a line of
 * details. Below it the selections are split into rows of equal column count, and their buttons
 * share one set of props. Only the selection and its metadata differ from button to button. The
 * card keeps no state of its own and is memoized, so a parent that passes the same props does not
 * redraw it.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { tv } from '../../../styling/tv';
import { Avatar } from '../../core/Avatar';
import { processColor } from '../../core/Background';
import { Body, Heading } from '../../core/Typography';
import { createMetaData, type MarketRecord, SELECTION_ROW_MAX_COLUMNS, type SelectionWiring } from '../MarketData';
import { chunk, marketClasses, SelectionButton, sharedButtonProps } from '../MarketRow';
import { TeamLogo } from '../TeamLogo';
import { useTeamColors } from '../Teams';
import { TeamGradient } from './TeamGradient';

/**
 * `mt-auto` pushes the buttons to the bottom, so they line up across cards stretched to one
 * height. The description moves up 2px towards a title, and without a title it gets the top
 * padding that the title would have brought.
 */
const marketCardStyles = tv({
  slots: {
    wrapper: 'flex-col overflow-hidden rounded-md border border-fg-minimal bg-bg-default',
    photoArea: 'relative h-20 items-center justify-center overflow-hidden bg-bg-layer-three',
    photoHeader: 'absolute top-0 right-0 left-0 z-10 flex-row items-start justify-between p-2xs',
    jerseyChip: 'flex-row items-center gap-2xs rounded-sm bg-bg-default px-2xs',
    nameArea: 'items-center px-xs pt-xs',
    cardDescriptionArea: 'items-center px-xs',
    selectionsArea: 'mt-auto flex-col gap-2xs p-xs',
    selectionRow: 'flex-row gap-2xs',
  },
  variants: {
    hasPlayerName: { true: { cardDescriptionArea: '-mt-[2px]' }, false: { cardDescriptionArea: 'pt-xs' } },
    fluid: { true: { wrapper: 'w-full grow' }, false: { wrapper: 'w-44' } },
  },
  defaultVariants: { hasPlayerName: true, fluid: false },
});

interface MarketProps extends MarketRecord, SelectionWiring {
  type: 'card';
  /** Fills its cell, in height too, so that the cards of a row end level. */
  fluid?: boolean;
  sport?: string;
  league?: string;
  /** The group's title, which a screen reader hears before the card's name. */
  marketTemplateTitle?: string;
}

/** Over this much area a fade between two team colours turns muddy, so the second is only a stripe. */
const CardBackdrop = ({ primary, secondary }: { primary: string; secondary?: string }) => (
  <>
    <TeamGradient colors={[primary, processColor('dark', primary)]} />
    <View className="absolute inset-x-0 bottom-0 h-[3px]" style={{ backgroundColor: secondary }} />
  </>
);

/** One market as a card: the player or team above, the buttons below. */
export const Market = memo(function Market(props: MarketProps) {
  // A market without selections still draws its card, with no buttons.
  const { competitor, competitors, name, sport, competitionType, marketTemplateTitle, selections = [] } = props;
  const shared = sharedButtonProps(props);
  const team = competitor?.team ?? undefined;
  // Called without a team as well, since a hook has to run on every render.
  const { colors } = useTeamColors(team, competitionType ? { limitTo: [competitionType] } : undefined);
  // With `||` an empty name falls through to the next one: display name, team, then the market's
  // own name.
  const title = competitor?.displayName || team || name;
  // A card image type of "team" wins over the competitor's photo. Without a picture the avatar
  // shows the team's logo.
  const picture = competitor?.useAvatar && props.cardImageType !== 'team' ? competitor.avatar?.src : undefined;
  // With `??` an empty `cardDescription` hides the competitor's description, and the filter then
  // drops it. "Anytime scorer" and "+150" become "Anytime scorer · +150", and one part alone gets
  // no dot.
  const details = [props.cardDescription ?? competitor?.description, props.cardOdds].filter(Boolean).join(' · ');
  const classes = marketCardStyles({ fluid: props.fluid, hasPlayerName: Boolean(title) });
  // At least 1, so that an empty list does not ask for chunks of size 0. The metadata's `i` is
  // counted with the same number: with three columns, the second button of the second row gets 1 *
  // 3 + 1 = 4, its index in `selections`. Both uses must stay in step, or the metadata would point
  // to the wrong place.
  const columns = Math.min(selections.length, SELECTION_ROW_MAX_COLUMNS) || 1;

  // The photo area is drawn only with a picture or a team, and is hidden from screen readers
  // because the title already names them. The jersey number is tested against undefined and not
  // for truth, so 0 is shown as "#0". Cells share the width evenly, so a last row with fewer
  // buttons has wider ones.
  return (
    <View testID="market-card" className={classes.wrapper({ class: marketClasses.wrapper })}>
      {picture || team ? (
        <View className={classes.photoArea()} aria-hidden>
          {competitor?.useTeamColor && colors[0] ? <CardBackdrop primary={colors[0]} secondary={colors[1]} /> : null}
          {competitor?.jerseyNumber === undefined ? null : (
            <View className={classes.photoHeader()}>
              <View className={classes.jerseyChip()}>
                <Body size="xs-bold">{`#${competitor.jerseyNumber}`}</Body>
              </View>
            </View>
          )}
          <Avatar
            size="4xl"
            bgColor="bg-default"
            src={picture}
            icon={
              picture ? undefined : <TeamLogo name={team} size="3xl" sport={sport} competitionType={competitionType} />
            }
          />
        </View>
      ) : null}
      {title ? (
        <View className={classes.nameArea()}>
          <Heading size="sm-bold" numberOfLines={2} className="text-center">
            {title}
          </Heading>
        </View>
      ) : null}
      {details ? (
        <View className={classes.cardDescriptionArea()}>
          <Body size="xs" color="fg-moderate" numberOfLines={2} className="text-center">
            {details}
          </Body>
        </View>
      ) : null}
      <View className={classes.selectionsArea()}>
        {chunk(selections, columns).map((line, row) => (
          <View key={row} className={classes.selectionRow()}>
            {line.map((selection, column) => (
              <View key={column} className="min-w-0 flex-1">
                <SelectionButton
                  {...shared}
                  selection={selection}
                  metadata={createMetaData({
                    ...{ competitor, competitors, name, sport, marketTemplateTitle },
                    i: row * columns + column,
                  })}
                />
              </View>
            ))}
          </View>
        ))}
      </View>
    </View>
  );
});
