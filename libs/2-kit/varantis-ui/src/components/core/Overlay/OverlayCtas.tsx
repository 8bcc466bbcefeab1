/*
 * Draws one or two buttons below the content, on a background of the caller's choice. The labels
 * decide which buttons appear; the props in primaryButton and secondaryButton only shape them.
 * When the overlay must be read, NewButtons takes the place of the plain View around them.
 */
import { View } from 'react-native';
import { cx } from '../../../styling/cx';
import { isRawCSSColor } from '../../../theme/cssValues';
import { semanticBgColorClasses } from '../../../theme/semanticClasses';
import { Button } from '../Button/Button';
import { NewButtons } from '../Button/NewButtons';
import { useOverlayContext } from './OverlayContext';

/** A raw colour becomes a style, a token a class. */
function resolveCtaBackground(color?: string): { className?: string; style?: { backgroundColor: string } } {
  if (!color) return {};
  if (isRawCSSColor(color)) return { style: { backgroundColor: color } };
  // `bg-x` and `x` both look up `bg-x`; a token the table lacks is used as a class itself.
  const token = color.startsWith('bg-') ? color : `bg-${color}`;
  return { className: semanticBgColorClasses[token] ?? token };
}

export function OverlayCtas() {
  const { content, mustBeRead, ctaInline, ctaFooterBgColor, _classes, _computedIds } = useOverlayContext();
  const { primaryCta, primaryButton, secondaryCta, secondaryButton } = content;
  if (!primaryCta && !secondaryCta) return null;
  const background = resolveCtaBackground(ctaFooterBgColor);
  const Row = mustBeRead ? NewButtons : View;
  const cell = ctaInline ? 'min-w-0 flex-1' : 'w-full';
  // Later props win: the identifiers over the caller's button props, and the label and full width
  // over both.
  return (
    <Row className={cx(_classes.ctaContainer, background.className)} style={background.style}>
      {primaryCta ? (
        <View className={cell}>
          <Button {...primaryButton} {..._computedIds.primaryCtaId} fluid text={primaryCta} />
        </View>
      ) : null}
      {secondaryCta ? (
        <View className={cell}>
          <Button
            {...secondaryButton}
            type={secondaryButton?.type ?? 'minimal'}
            {..._computedIds.secondaryCtaId}
            fluid
            text={secondaryCta}
          />
        </View>
      ) : null}
    </Row>
  );
}
