/*
 * Describes the progress bar's gallery entry: every size and status, plus named states for zones,
 * ticks and steps. The extreme inputs are there on purpose, such as a percentage above 100 and a
 * current step beyond the last.
 */
import type { GalleryEntry } from '../../../gallery/types';
import { ProgressBar } from './ProgressBar';
import { progressBarColors, ProgressBarStyles } from './progressBarStyles';

/**
 * Taken from the style definition itself, so a size added there appears in the gallery too.
 */
const { size } = ProgressBarStyles.variants;

/**
 * With four steps, a `currentStep` of 5 stands one past the last. The percentage of 130 is held to
 * 100 before it reaches the fill.
 */
export const gallery: GalleryEntry = {
  name: 'ProgressBar',
  component: ProgressBar,
  variants: { size, status: progressBarColors.status },
  props: { percent: 60 },
  width: 320,
  states: {
    'zones and marker': {
      status: 'positive',
      marker: '27',
      thresholds: [{ startAtPercent: 75, color: 'fg-primary', colorType: 'subtle', label: '24.5' }],
    },
    'past the end': { percent: 130, marker: '41', status: 'negative' },
    ticks: { size: 'md', ticks: [{ value: 0 }, { value: 25 }, { value: 50, label: 'half' }, { value: 100 }] },
    'tier colour': { barColor: 'rewards-gold', size: 'md' },
    steps: { steps: ['Account', 'Details', 'Deposit'], currentStep: 2 },
    'steps without labels': { steps: [{ id: 'a' }, { id: 'b' }, { id: 'c' }, { id: 'd' }], currentStep: 5 },
  },
};
