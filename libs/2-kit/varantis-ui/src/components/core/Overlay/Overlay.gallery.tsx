/*
 * Presents the overlay in the gallery behind a button, with variants read from its styles and a
 * few fixed states. The wrapper keeps the open state itself, and the overlay changes it through
 * `onOpenChange`.
 */
import { useState } from 'react';
import type { GalleryEntry } from '../../../gallery/types';
import { Button } from '../Button/Button';
import { Overlay } from './Overlay';
import { overlayStyles } from './overlayStyles';
import type { OverlayProps } from './types';

/** An overlay covers the page, so the gallery shows the button that opens it. */
function OpenOverlay(props: Omit<OverlayProps, 'open'>) {
  // Starts closed. In the markup below `open` follows the spread props, so this state has the last
  // word.
  const [open, setOpen] = useState(false);
  return (
    <>
      <Button size="sm" text="Open" onPress={() => setOpen(true)} />
      <Overlay {...props} open={open} onOpenChange={setOpen} />
    </>
  );
}

/**
 * Read from the styles, so the gallery's choices follow the variants defined there.
 */
const { type, textAlign, ctaInline } = overlayStyles.variants;

export const gallery: GalleryEntry = {
  name: 'Overlay',
  component: OpenOverlay,
  variants: { type, textAlign, ctaInline },
  props: {
    content: { title: 'Keep your bet?', body: 'The odds have changed.', primaryCta: 'Keep', secondaryCta: 'Remove' },
  },
  states: {
    'half-sheet, stacked': { type: 'half-sheet', ctaInline: false },
    large: { size: 'lg' },
    list: { type: 'half-sheet', content: { title: 'Documents', list: ['Passport', 'State ID'] } },
  },
};
