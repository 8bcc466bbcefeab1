/*
 * Shows the gallery three states of Link, drawn through a wrapper that puts an inline link into a
 * sentence.
 */
import type { GalleryEntry } from '../../../gallery/types';
import { Body } from '../Typography/Typography';
import { Link, type LinkProps } from './Link';

/**
 * Link draws `inline` as a span of text, so it needs words around it; the others stand alone as
 * boxes.
 */
const Sample = (props: LinkProps) =>
  props.inline ? (
    <Body>
      Gambling problem? Call <Link {...props} /> at any time.
    </Body>
  ) : (
    <Link {...props} />
  );

export const gallery: GalleryEntry = {
  name: 'Link',
  component: Sample,
  props: { children: 'Need help logging in?', onPress: () => {} },
  states: {
    plain: {},
    bold: { children: 'Create an account', size: 'md-bold' },
    inline: { children: '1-800-522-4700', url: 'tel:18005224700', inline: true, className: 'underline' },
  },
};
