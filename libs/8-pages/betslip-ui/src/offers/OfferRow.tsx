/*
 * Draws one bonus or free bet as a row: icon, title, a line of limits, and a button that applies
 * it or takes it off. Whether it is applied comes from the parent, so a press shows here only
 * after the bet has changed and the parent renders again. The row itself keeps just whether its
 * terms are unfolded.
 */
import { Button } from '@varantis/ui/Button';
import { Icon } from '@varantis/ui/Icon';
import { Pressable } from '@varantis/ui/Pressable';
import { cx } from '@varantis/ui/styling';
import { Body } from '@varantis/ui/Typography';
import { useState } from 'react';
import { View } from 'react-native';
import type { Offer } from './offers';

interface OfferRowProps {
  offer: Offer;
  /**
   * Counts only together with `onApply`: without that there is no button to turn into "Remove".
   */
  isApplied?: boolean;
  /** Without it the offer is for other bets, and only stands there to be read. */
  onApply?: () => void;
  /**
   * Takes the place of `onApply` on the button while `isApplied` is true, so the two are never
   * both within reach.
   */
  onRemove?: () => void;
}

export function OfferRow({ offer, isApplied = false, onApply, onRemove }: OfferRowProps) {
  const [isOpen, setIsOpen] = useState(false);
  const { title, iconName, expirationText, maxWagerText, usesText, moreInfoText } = offer;
  // Missing parts drop out along with their separator; with neither, the text is empty and its
  // line is not drawn.
  const meta = [expirationText, maxWagerText].filter(Boolean).join(' | ');
  return (
    <View
      className={cx(
        'min-h-16 flex-row items-center gap-sm border-b border-border-subtle py-sm',
        onApply ? undefined : 'opacity-60',
      )}
    >
      <Icon name={iconName} size="md" color="fg-primary" decorative />
      <View className="min-w-0 flex-1 gap-2xs">
        <View className="flex-row items-center gap-2xs">
          <Body size="md-bold" className="shrink">
            {title}
          </Body>
          {moreInfoText ? (
            <Pressable
              role="button"
              aria-label={`Terms of ${title}`}
              aria-expanded={isOpen}
              hitSlop={12}
              onPress={() => setIsOpen(!isOpen)}
            >
              <Icon name="icon_ui_info_outline" size="sm" color="fg-moderate" decorative />
            </Pressable>
          ) : null}
          {usesText ? (
            <Body size="sm-bold" color="fg-primary" numberOfLines={1} className="shrink-0">
              {usesText}
            </Body>
          ) : null}
        </View>
        {meta ? (
          <Body size="sm" color="fg-moderate" numberOfLines={2}>
            {meta}
          </Body>
        ) : null}
        {isOpen ? <Body size="sm">{moreInfoText}</Body> : null}
      </View>
      {onApply ? (
        <Button
          text={isApplied ? 'Remove' : 'Apply'}
          aria-label={`${isApplied ? 'Remove' : 'Apply'} ${title}`}
          type={isApplied ? 'secondary' : 'primary'}
          size="sm"
          className="self-center"
          testID="betslip-bonus-apply"
          onPress={isApplied ? onRemove : onApply}
        />
      ) : null}
    </View>
  );
}
