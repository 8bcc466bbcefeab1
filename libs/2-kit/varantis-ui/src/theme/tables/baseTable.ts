/** Values that are the same in every theme. */
export const baseTable = {
  colors: {
    '--color-fg-global-white': '#FFFFFF',
    '--color-fg-global-black': '#000000',
    '--color-neutrals-white': '#FFFFFF',
    '--color-neutrals-black': '#000000',
    '--color-neutrals-transparent': 'rgba(0, 0, 0, 0)',
    '--color-neutrals-opacity-20': 'rgba(255, 255, 255, 0.2)',
    '--color-neutrals-opacity-30': 'rgba(255, 255, 255, 0.3)',
    '--color-neutrals-opacity-40': 'rgba(255, 255, 255, 0.4)',
    '--color-neutrals-opacity-dark-10': 'rgba(0, 0, 0, 0.1)',
    '--color-neutrals-opacity-dark-30': 'rgba(0, 0, 0, 0.3)',
    '--color-neutrals-opacity-dark-40': 'rgba(0, 0, 0, 0.4)',
    '--color-silver-dark-300': '#7D8A86',
    '--color-silver-dark-500': '#3B4643',
    '--color-blue-dark-900': '#0A1730',
    // The tiers are light enough for black text in both modes. The last one carries white, and stands
    // as text on the one before.
    '--color-rewards-gold': '#DDB650',
    '--color-rewards-platinum': '#C4CCD4',
    '--color-rewards-diamond': '#A5DBEE',
    '--color-rewards-auren': '#EDB58E',
    '--color-rewards-virelle': '#DCD2FA',
    '--color-rewards-zenith-crest': '#6D28D9',
    '--color-rewards-background': '#14181B',
  },
} as const;
