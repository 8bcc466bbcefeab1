import type { BrandId } from '@varantis/core-buildtime-config';

interface TriggerStyle {
  /** Above 90 degrees the ring runs from its light end to its dark one. */
  ringAngle: number;
  /** One colour all around, in place of the gradient. */
  ringSolidCssVar?: string;
  fillClassName: string;
  /** What lies behind the trigger shines through: the fill must not hide it. */
  translucentFill?: boolean;
  labelClassName: string;
  iconColor: string;
}

const defaultTrigger: TriggerStyle = {
  ringAngle: 90,
  fillClassName: 'bg-bg-layer-one',
  labelClassName: 'text-fg-default',
  iconColor: 'fg-default',
};

const triggerStyles: Partial<Record<BrandId, TriggerStyle>> = {
  'varantis-orlenza-online': {
    ringAngle: 135,
    fillClassName: 'bg-bg-layer-two',
    labelClassName: 'text-fg-moderate',
    iconColor: 'fg-moderate',
  },
  'quenmark-online-casino': {
    ringAngle: 90,
    ringSolidCssVar: '--color-blue-dark-900',
    fillClassName: 'bg-bg-default/60',
    translucentFill: true,
    labelClassName: 'text-fg-default',
    iconColor: 'fg-default',
  },
};

export const getTriggerStyle = (brand: BrandId): TriggerStyle => triggerStyles[brand] ?? defaultTrigger;

/** The picked row of the compact list. */
export const getSelectedRowClass = (brand: BrandId): string =>
  triggerStyles[brand] ? 'bg-fg-global-white' : 'bg-bg-primary';
