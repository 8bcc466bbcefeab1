// Writes the kit's stylesheet from its theme tables: npx tsx scripts/themes.ts
import { writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { buildThemeCss } from '../libs/2-kit/varantis-ui/src/theme/themeCss';

writeFileSync(join(__dirname, '../libs/2-kit/varantis-ui/src/theme/themes.css'), buildThemeCss());
