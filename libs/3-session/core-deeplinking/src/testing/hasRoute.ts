/** "(tabs)/(home)/sport/[id]/index.tsx" as segments; null for layouts and the router's special files. */
function segmentsOf(file: string): string[] | null {
  const segments = file.replace(/\.(?:web|native|android|ios)?\.?tsx?$/, '').split('/');
  const name = segments.at(-1) ?? '';
  // What the root's catch-all takes has no screen of its own: that is the very thing to find out.
  const isCatchAll = segments.find((each) => !each.startsWith('('))?.startsWith('[...');
  if (name === '_layout' || name.startsWith('+') || isCatchAll) return null;
  return name === 'index' ? segments.slice(0, -1) : segments;
}

const groupsOf = (segment = ''): string[] | null =>
  segment.startsWith('(')
    ? segment
        .slice(1, -1)
        .split(',')
        .map((group) => `(${group.trim()})`)
    : null;

function leadsTo(file: string[], path: string[]): boolean {
  const [first, ...rest] = file;
  if (first === undefined) return path.length === 0;
  const groups = groupsOf(first);
  // A path may name the groups it goes through, or leave them out.
  if (groups) return leadsTo(rest, path) || (groups.includes(path[0] ?? '') && leadsTo(rest, path.slice(1)));
  if (path.length === 0) return false;
  if (first.startsWith('[...')) return true;
  return (first.startsWith('[') || first === path[0]) && leadsTo(rest, path.slice(1));
}

/** Whether one of the router's files, named as below "app/", shows a route. */
export function hasRoute(files: readonly string[], route: string): boolean {
  const path = (route.split(/[?#]/, 1)[0] ?? '').split('/').filter(Boolean);
  return files.some((file) => {
    const segments = segmentsOf(file);
    return segments !== null && leadsTo(segments, path);
  });
}
