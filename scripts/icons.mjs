// Writes the kit's drawings from its icon table: node scripts/icons.mjs
// The table maps each name the app asks for to an icon of the open set, "d:" and a path of our own,
// or a drawing of another group ("ui:horse"); "fill:" in front draws it solid.
import { readFileSync, writeFileSync } from 'node:fs';

const folder = new URL('../libs/2-kit/varantis-ui/src/icons/', import.meta.url);
const table = JSON.parse(readFileSync(new URL('iconTable.json', folder), 'utf8')).drawings;
const nodes = JSON.parse(
  readFileSync(new URL('../node_modules/lucide-static/icon-nodes.json', import.meta.url), 'utf8'),
);

const number = (value) => Number(value ?? 0);

// Everything becomes one path, so that a drawing is one text.
const toPath = {
  path: ({ d }) => startAbsolute(d),
  circle: ({ cx, cy, r }) => ellipse(number(cx), number(cy), number(r), number(r)),
  ellipse: ({ cx, cy, rx, ry }) => ellipse(number(cx), number(cy), number(rx), number(ry)),
  line: ({ x1, y1, x2, y2 }) => `M${x1} ${y1}L${x2} ${y2}`,
  polyline: ({ points }) => `M${points.trim()}`,
  polygon: ({ points }) => `M${points.trim()}z`,
  rect: ({ x, y, width, height, rx, ry }) => {
    const [left, top, w, h] = [x, y, width, height].map(number);
    const r = number(rx ?? ry);
    if (!r) return `M${left} ${top}h${w}v${h}h${-w}z`;
    const corner = (dx, dy) => `a${r} ${r} 0 0 1 ${dx} ${dy}`;
    return `M${left + r} ${top}h${w - 2 * r}${corner(r, r)}v${h - 2 * r}${corner(-r, r)}h${2 * r - w}${corner(-r, -r)}v${2 * r - h}${corner(r, -r)}z`;
  },
};

// A path that begins with "m" starts at the origin; behind another one it would start where that ended.
function startAbsolute(d) {
  const found = /^m\s*(-?[\d.]+)[\s,]*(-?\d*\.?\d+)(.*)$/s.exec(d);
  if (!found) return d;
  const [, x, y, rest] = found;
  return `M${x} ${y}${/^[\s,]*[-\d.]/.test(rest) ? `l${rest.trim()}` : rest}`;
}

function ellipse(x, y, rx, ry) {
  return `M${x - rx} ${y}a${rx} ${ry} 0 1 0 ${2 * rx} 0a${rx} ${ry} 0 1 0 ${-2 * rx} 0`;
}

function draw(source, name) {
  if (source.startsWith('d:')) return source.slice(2);
  if (source.includes(':')) {
    const [group, key] = source.split(':');
    return draw(table[group][key], name);
  }
  const icon = nodes[source];
  if (!icon) throw new Error(`"${name}": the icon set has no "${source}"`);
  return icon.map(([element, attributes]) => toPath[element](attributes)).join('');
}

const drawings = {};
for (const [group, names] of Object.entries(table)) {
  for (const [name, source] of Object.entries(names)) {
    const solid = source.startsWith('fill:');
    drawings[`${group}_${name}`] = (solid ? 'fill:' : '') + draw(solid ? source.slice(5) : source, name);
  }
}

const lines = Object.keys(drawings)
  .sort()
  .map((name) => `  ${JSON.stringify(name)}: ${JSON.stringify(drawings[name])}`);
writeFileSync(new URL('drawings.json', folder), `{\n${lines.join(',\n')}\n}\n`);
