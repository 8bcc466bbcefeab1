/*
 * Shows the slider plain and with marks, drawn as labelled lines or as dots.
 */
import type { GalleryEntry } from '../../../gallery/types';
import { Slider } from './Slider';
import { sliderStyles } from './sliderStyles';

/**
 * The keys are the slider's values and the texts only their labels, so a defaultValue of 2 stands
 * at 214.5, the middle one.
 */
const lines = { 0: '210.5', 1: '212.5', 2: '214.5', 3: '216.5', 4: '218.5' };

export const gallery: GalleryEntry = {
  name: 'Slider',
  component: Slider,
  variants: sliderStyles.variants,
  props: { defaultValue: 40 },
  states: {
    lines: {
      marks: lines,
      defaultValue: 2,
      origin: 'center',
      showCenterMark: true,
      withButtons: true,
      buttonType: 'minimal',
      showFirstAndLastMarks: true,
    },
    'one line': { marks: { 0: '210.5' }, defaultValue: 0, withButtons: true },
    dots: { marks: lines, defaultValue: 1, styleOptions: { markStyle: 'dot' } },
  },
  width: 320,
};
