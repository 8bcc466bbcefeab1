import { readFileSync } from 'node:fs';
import { join } from 'node:path';

// The operator's web host serves the very files the app's own drawings stand for, so both come
// from one table. It is read as data: the sandbox runs none of the app's code.
const TABLE = join(__dirname, '../../../libs/2-kit/varantis-ui/src/icons/drawings.json');
let paths: Record<string, string> | undefined;

const escape = (text: string) => text.replace(/[&<>"]/g, (sign) => `&#${sign.charCodeAt(0)};`);

const lettered = (name: string) => {
  const text = name
    .replace(/^(icon_sports_flag|icon_sports|brand|flag|logo)_+|_(color|onDark|onLight).*$/g, '')
    .replace(/[_-]+/g, ' ')
    .trim()
    .toUpperCase();
  const width = Math.max(24, text.length * 9);
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="24" viewBox="0 0 ${width} 24"><text x="${width / 2}" y="17.5" text-anchor="middle" font-family="sans-serif" font-weight="700" font-size="14" fill="${name.includes('_onDark') ? '#fff' : '#14181b'}">${escape(text)}</text></svg>`;
};

/** The file of an icon name; nothing for a name of the app's own set that doesn't exist. */
export function drawIcon(name: string, folder: string): string | undefined {
  paths ??= JSON.parse(readFileSync(TABLE, 'utf8')) as Record<string, string>;
  const path = paths[name.replace(/^icon_/, '').replaceAll('-', '_')];
  if (!path) return folder === 'ui-icons' ? undefined : lettered(name);
  const solid = path.startsWith('fill:');
  const paint = solid
    ? 'fill="#14181b"'
    : 'fill="none" stroke="#14181b" stroke-width="2" stroke-linecap="round" stroke-linejoin="round"';
  return `<svg xmlns="http://www.w3.org/2000/svg" width="24" height="24" viewBox="0 0 24 24" ${paint}><path d="${solid ? path.slice(5) : path}"/></svg>`;
}
