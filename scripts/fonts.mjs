// Writes the kit's fonts for browsers: node scripts/fonts.mjs
// They hold the Latin letters alone, compressed: a fifth of the whole fonts, which phones take.
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import subsetFont from 'subset-font';

const packages = new URL('../node_modules/@expo-google-fonts/', import.meta.url);
const folder = new URL('../libs/2-kit/varantis-ui/src/components/core/Typography/latin/', import.meta.url);
const fonts = {
  'albert-sans': ['AlbertSans_400Regular', 'AlbertSans_700Bold'],
  oswald: ['Oswald_400Regular', 'Oswald_600SemiBold'],
  'roboto-condensed': [
    'RobotoCondensed_400Regular',
    'RobotoCondensed_500Medium',
    'RobotoCondensed_600SemiBold',
    'RobotoCondensed_700Bold',
  ],
  'tilt-neon': ['TiltNeon_400Regular'],
};

// Letters with accents, and every sign from the dashes on. U+180 to U+1FFF are left out: useAppFonts.web.ts names
// the whole font for them.
const ranges = [
  [0x20, 0x17f],
  [0x2000, 0xd7ff],
  [0xe000, 0xfffd],
];
const letters = ranges
  .map(([from, to]) => String.fromCodePoint(...Array.from({ length: to - from + 1 }, (_, index) => from + index)))
  .join('');
// What browsers do without being told, and figures of one width.
const keepFeatures = ['calt', 'ccmp', 'clig', 'kern', 'liga', 'locl', 'mark', 'mkmk', 'rlig', 'tnum'];

mkdirSync(folder, { recursive: true });
for (const [name, faces] of Object.entries(fonts)) {
  writeFileSync(new URL(`LICENSE.${name}.txt`, folder), readFileSync(new URL(`${name}/LICENSE_FONT`, packages)));
  for (const face of faces) {
    const whole = readFileSync(new URL(`${name}/${face.split('_')[1]}/${face}.ttf`, packages));
    const latin = await subsetFont(whole, letters, { targetFormat: 'woff2', keepFeatures });
    writeFileSync(new URL(`${face}.woff2`, folder), latin);
  }
}
