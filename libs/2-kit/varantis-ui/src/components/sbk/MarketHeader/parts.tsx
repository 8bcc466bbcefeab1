/*
 * Draws the pieces of a market header: the meta row, the caption, a single column label and the
 * whole compact layout. They take their slots from the _classes that useMarketHeader built, so
 * background and border are settled before they run. A piece without content returns null, except
 * the meta row, which relies on its caller to leave it out.
 */
import { View } from 'react-native';
import { BareView } from '../../core/Bare';
import { type DetailItem, Details } from '../../core/Details';
import { Icon } from '../../core/Icon';
import { Body, Heading, type TypographySize } from '../../core/Typography';
import { labelText, type MarketLabelEntry } from '../MarketData';
import type { MarketHeaderClasses, MarketHeaderProps } from './useMarketHeader';

interface Styled {
  _classes: MarketHeaderClasses;
}

export const SGP_ICON = { name: 'icon_ui_sgp', color: 'fg-primary-strong', accessibilityLabel: 'Same game parlay' };
const SGP_PREFIX = '[SGP]';

type MetaDataProps = Styled & Pick<MarketHeaderProps, 'title' | 'details' | 'hasSGP'> & { hasDetails?: boolean };

/**
 * A title wins over everything else: with a title and two details, only the title is drawn. The
 * caller works out hasDetails, so this function does not check the array again.
 */
export function MetaData({ hasDetails, title, details, hasSGP, _classes }: MetaDataProps) {
  if (title) {
    return (
      <View className={_classes.metaData({ hasTitle: true })}>
        <Heading size="sm" color="fg-moderate" className="shrink">
          {title}
        </Heading>
      </View>
    );
  }
  // The parlay mark goes in as the first detail, so that it shares one line and one spacing with
  // the details after it.
  const list: DetailItem[] = [
    ...(hasSGP ? [{ leftIcon: { ...SGP_ICON, size: 'lg' } }] : []),
    ...(hasDetails ? (details ?? []) : []),
  ];
  return (
    <View className={_classes.metaData({ hasSGPOnly: hasSGP && !hasDetails })}>
      {list.length > 0 && <Details list={list} noPad noMinHeight />}
    </View>
  );
}

export function Caption({ caption, _classes }: Styled & { caption?: string }) {
  if (!caption) return null;
  return (
    <View className={_classes.caption()}>
      <Heading size="xs-bold" color="fg-primary-strong" className="text-center" numberOfLines={2}>
        {caption}
      </Heading>
    </View>
  );
}

interface MarketLabelProps extends Styled {
  label?: MarketLabelEntry;
  isCompact?: boolean;
  textSize?: TypographySize;
  textColor?: string;
}

export function MarketLabel({
  label,
  isCompact,
  textSize = 'xs',
  textColor = 'fg-moderate',
  _classes,
}: MarketLabelProps) {
  // A plain string carries its mark in the text, a record carries it in hasSGP. For "[SGP] Total"
  // the prefix matches, five characters are cut and the trim leaves "Total". This relies on
  // labelText returning a string label unchanged.
  const hasPrefix = typeof label === 'string' && label.startsWith(SGP_PREFIX);
  const text = labelText(label)
    .slice(hasPrefix ? SGP_PREFIX.length : 0)
    .trim();
  // A label that is nothing but the prefix ends up empty here and is dropped together with its
  // mark.
  if (!text) return null;
  return (
    <BareView className={isCompact ? _classes.labelCompact() : _classes.label()}>
      {(hasPrefix || (typeof label === 'object' && label.hasSGP)) && (
        <Icon {...SGP_ICON} size="sm" className={_classes.sgpIconSpacing()} />
      )}
      <Heading size={textSize} color={textColor} className="shrink text-center" numberOfLines={2}>
        {text}
      </Heading>
    </BareView>
  );
}

type CompactProps = Styled & Pick<MarketHeaderProps, 'labels' | 'details' | 'description' | 'hasSGP'>;

export function MarketHeaderCompact({ labels = [], details, description, hasSGP, _classes }: CompactProps) {
  const hasDetails = Array.isArray(details) && details.length > 0;
  // Any string counts, even an empty one, which then holds a row of the minimum height open. The
  // default layout goes by truthiness instead.
  const hasDescription = typeof description === 'string';
  if (labels.length === 0 && !hasDescription && !hasDetails && !hasSGP) return null;
  // The two halves take equal shares of the width, and so do the label cells within theirs. A mark
  // or details push the description out; it appears only when both are absent.
  return (
    <View className={_classes.compact()}>
      <View className={_classes.compactHeader()}>
        {hasSGP || hasDetails ? (
          <View className={_classes.compactDetails()}>
            {hasSGP && <Icon {...SGP_ICON} size="lg" className={_classes.sgpIconCompactSpacing()} />}
            {hasDetails && <Details list={details} noPad noMinHeight />}
          </View>
        ) : (
          hasDescription && (
            <View className={_classes.compactDescriptionRow()}>
              <Body size="xs" color="fg-moderate">
                {description}
              </Body>
            </View>
          )
        )}
      </View>
      <View className={_classes.compactLabels()}>
        {labels.map((label, index) => (
          <View key={`mh-compact-${index}`} className={_classes.compactLabelCell()}>
            <MarketLabel label={label} isCompact _classes={_classes} />
          </View>
        ))}
      </View>
    </View>
  );
}
