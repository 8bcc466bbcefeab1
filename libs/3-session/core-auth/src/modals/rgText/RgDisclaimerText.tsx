/*
 * Renders an entry as one Body, with the parser's strings and links as children in the order of
 * the text.
 */
import { Body } from '@varantis/ui/Body';
import { cx } from '@varantis/ui/styling';
import type { TextStyle } from 'react-native';
import { AddressLink } from './AddressLink';
import { parseRgTextSegments } from './parseRgTextSegments';
import type { RgEntry } from './types';

interface RgDisclaimerTextProps {
  entry: RgEntry;
  /**
   * Goes to the links as well as the Body, in place of AddressLink's own 'md-bold', so both have
   * one size.
   */
  size?: 'xs' | 'sm';
  className?: string;
  linkClassName?: string;
  /**
   * Reaches the link as its style, beside the fixed color 'fg-text-link'.
   */
  linkColorStyle?: TextStyle;
}

/** A text of responsible gaming with its numbers and pages to tap. */
export const RgDisclaimerText = ({
  entry,
  size = 'xs',
  className,
  linkClassName,
  linkColorStyle,
}: RgDisclaimerTextProps) => (
  <Body size={size} color="fg-default" className={className}>
    {parseRgTextSegments(entry).map((segment, at) =>
      segment.type === 'text' ? (
        segment.content
      ) : (
        <AddressLink
          key={at}
          address={segment.link.link}
          size={size}
          color="fg-text-link"
          className={cx('font-medium', linkClassName)}
          style={linkColorStyle}
        >
          {segment.link.linkText}
        </AddressLink>
      ),
    )}
  </Body>
);
