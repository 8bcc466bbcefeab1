/**
 * Maps an animation name to its class, with an empty text for an unknown or absent name.
 */
export enum AnimationStyles {
  pulse,
  ping,
  spin,
  bounce,
}

export const AnimationStylesArr = ['pulse', 'ping', 'spin', 'bounce'] as const;

export const animationStyles = (name?: string): string =>
  (AnimationStylesArr as readonly (string | undefined)[]).includes(name) ? `vui-animate-${name}` : '';
