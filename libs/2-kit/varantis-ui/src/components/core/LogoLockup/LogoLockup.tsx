/*
 * Lays out logos in a row and fills the gaps between them. `useLogoLockup` settles the mode, the
 * classes and the divider functions; the component then draws either placeholders or the slots. In
 * bisect mode each gap holds a short text, otherwise the line that `resolveDividerAt` gives for
 * it, if there is one. Placeholders get the same divider functions.
 */
import { Fragment } from 'react';
import { View } from 'react-native';
import { Body, Display, Heading } from '../Typography/Typography';
import { LogoLockupDivider } from './LogoLockupDivider';
import { LogoLockupSkeleton } from './LogoLockupSkeleton';
import { LogoLockupSlot } from './LogoLockupSlot';
import type { BisectConfig, LogoLockupProps } from './types';
import { useLogoLockup } from './useLogoLockup';

const texts = { body: Body, heading: Heading, display: Display };

/**
 * Purely visual, so it is hidden from screen readers on each platform: `aria-hidden` and, for
 * Android, the setting that covers its descendants too.
 */
function Bisect({ bisect, className }: { bisect: BisectConfig; className: string }) {
  const { text, variant = 'body', size = 'sm', color = 'fg-moderate' } = bisect;
  const Text = texts[variant];
  return (
    <View className={className} aria-hidden importantForAccessibility="no-hide-descendants">
      <Text size={size} color={color}>
        {text}
      </Text>
    </View>
  );
}

/** Logos in a row, with lines or a short text between them. */
export function LogoLockup(props: LogoLockupProps) {
  const { id, testID, slots, mode, bisect, skeleton, className, slotWrapperClass, ...dividers } =
    useLogoLockup(props)._props;

  // Gap `index` lies after slot `index`, so the last slot has none: with three slots, 0 and 1 get
  // a separator and 2 gets null.
  const renderBetween = (index: number) => {
    if (index === slots.length - 1) return null;
    if (mode === 'bisect') return bisect && <Bisect bisect={bisect} className={slotWrapperClass} />;
    const config = dividers.resolveDividerAt(index);
    return config && <LogoLockupDivider config={config} getDividerProps={dividers.getDividerProps} />;
  };

  return (
    <View id={id} testID={testID} className={className}>
      {mode === 'skeleton' && skeleton ? (
        <LogoLockupSkeleton slots={skeleton} slotWrapperClass={slotWrapperClass} {...dividers} />
      ) : (
        slots.map((slot, index) => (
          <Fragment key={index}>
            <LogoLockupSlot slot={slot} className={slotWrapperClass} />
            {renderBetween(index)}
          </Fragment>
        ))
      )}
    </View>
  );
}
