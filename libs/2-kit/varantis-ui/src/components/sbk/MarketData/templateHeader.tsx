/*
 * Gathers a group's title, badge and detail icons into one object for the card head. The header
 * record supplies the texts and may override the defaults, while the group's promotion flags add
 * the badge in front and the icons behind. Details are pushed in the order in which they are
 * drawn, so moving a block moves its icon.
 */
import type { ReactElement } from 'react';
import { View } from 'react-native';
import { tv } from '../../../styling/tv';
import type { DetailItem } from '../../core/Details';
import { Icon } from '../../core/Icon';
import type { MarketTemplateProps, TemplateHeaderRecord } from './types';

const leadingIconStyles = tv({
  slots: { boostBadge: 'mr-2xs h-5 flex-row items-center justify-center rounded-sm bg-highlight-five px-2xs' },
  variants: { compact: { true: { boostBadge: 'rounded-xs' } } },
});

export interface PreparedTemplateHeader extends TemplateHeaderRecord {
  hasHeader: true;
  collapsible: boolean;
  headerDetails: DetailItem[];
  paddingClasses: string;
}

type TemplateHeaderInput = Pick<
  MarketTemplateProps,
  'header' | 'hasSGP' | 'hasFirebets' | 'isOddsBoost' | 'boostLogoType' | 'injuryProtectionEligible'
>;

/**
 * An odds boost hides the other badge: `hasFirebets` is looked at only when there is no boost.
 */
function badgeOf({ isOddsBoost, boostLogoType, hasFirebets }: TemplateHeaderInput): ReactElement | undefined {
  if (!isOddsBoost) return hasFirebets ? <Icon name="ui_fire_bets_color" size="lg" className="mr-xs" /> : undefined;
  const compact = boostLogoType === 'compact';
  return (
    <View className={leadingIconStyles({ compact }).boostBadge()}>
      <Icon name={compact ? 'icon_ui_boost' : 'brand_boost_logo'} size={compact ? 'sm' : '3xl'} color="fg-inverse" />
    </View>
  );
}

/** What `CardHead` draws above a group, or null for a group without a header. */
export function prepareTemplateHeader(input: TemplateHeaderInput): PreparedTemplateHeader | null {
  const { header, hasSGP, injuryProtectionEligible } = input;
  // The flags alone make no header: an empty object gives null even when a badge or detail is due.
  if (typeof header !== 'object' || header === null || Object.keys(header).length === 0) return null;

  const headerDetails: DetailItem[] = [];
  if (header.trailingIcon?.name) {
    // Size and colour stand before the spread, so the header's icon can replace them.
    headerDetails.push({ leftIcon: { size: 'lg', color: 'fg-default', ...header.trailingIcon } });
  }
  if (injuryProtectionEligible) {
    headerDetails.push({
      leftIcon: {
        size: 'sm',
        name: 'icon_ui_injury_protection',
        color: 'highlight-brand',
        accessibilityLabel: 'Injury Protection eligible',
      },
    });
  }
  // The divider is dropped when the injury protection icon has just been added, which keeps those
  // two together.
  if (hasSGP) {
    headerDetails.push({
      leftIcon: { size: 'lg', name: 'ui_sgp', color: 'fg-primary-strong' },
      showDivider: !injuryProtectionEligible,
    });
  }
  // The defaults use `??`, so an explicit `collapsible: false` or an empty padding string is kept.
  // A leading icon from the header takes the place of the badge.
  return {
    hasHeader: true,
    title: header.title,
    description: header.description,
    collapsible: header.collapsible ?? true,
    headerDetails,
    leadingIcon: header.leadingIcon ?? badgeOf(input),
    paddingClasses: header.paddingClasses ?? 'pt-sm pb-sm',
    trailingIcon: header.trailingIcon,
    showActiveAndHoverState: header.showActiveAndHoverState,
  };
}
