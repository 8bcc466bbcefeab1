/*
 * Turns the state of a requirement into colours, an icon name and a spoken label. Text colour
 * comes out as a class, icon colour as a bare token.
 */
import { semanticTextColorClasses } from '../../../theme/semanticClasses';

export type DetailState = 'default' | 'success' | 'failure';

const colors: Record<DetailState, { text: string; icon: string }> = {
  default: { text: 'fg-moderate', icon: 'fg-moderate' },
  success: { text: 'status-positive', icon: 'status-positive-strong' },
  failure: { text: 'status-negative', icon: 'status-negative-strong' },
};

export const detailStateIconMap: Record<DetailState, string> = {
  default: 'icon_ui_close_circle',
  success: 'icon_ui_checkmark-circle',
  failure: 'icon_ui_error',
};

/**
 * For `success` the token is `status-positive`; if the theme table has no class for it, the result
 * is `text-status-positive`.
 */
export const resolveDetailTextColorClass = (state: DetailState): string => {
  const token = colors[state].text;
  return (semanticTextColorClasses as Record<string, string>)[token] ?? `text-${token}`;
};

export const resolveDetailIconColor = (state: DetailState): string => colors[state].icon;

/**
 * Puts into words what colour and icon show: `Number` with `success` reads "Number — met".
 */
export const detailAccessibilityLabel = (label: string, state: DetailState): string => {
  if (state === 'success') return `${label} — met`;
  if (state === 'failure') return `${label} — not met`;
  return `${label} — requirement not completed`;
};
