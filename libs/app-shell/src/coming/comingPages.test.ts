/*
 * Reads the route files as text and compares the pages they show as unfinished with the keys of
 * comingPages. A missing key, a leftover key or a page name that differs from its file's address
 * fails the test.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { join, relative } from 'node:path';
import { comingPages } from './comingPages';

const routes = join(__dirname, '..', '..', '..', '..', 'app');

const filesBelow = (folder: string): string[] =>
  readdirSync(folder, { withFileTypes: true }).flatMap((entry) =>
    entry.isDirectory() ? filesBelow(join(folder, entry.name)) : [join(folder, entry.name)],
  );

/** "(tabs)/promos/refer.tsx" is "promos/refer" in the address. */
const addressOf = (file: string): string =>
  relative(routes, file)
    .replace(/\.tsx$/, '')
    .split('/')
    .filter((part) => !part.startsWith('(') && part !== 'index')
    .join('/');

it('holds exactly the pages whose route shows no screen of its own yet', () => {
  const shown = filesBelow(routes).flatMap((file) => {
    // Only a literal page directly after the component's name is found; a computed value would be
    // passed over.
    const page = /<ComingScreen page="([^"]*)"/.exec(readFileSync(file, 'utf8'))?.[1];
    // The file is part of both objects so that a failure names it.
    if (page !== undefined) expect({ file, page }).toEqual({ file, page: addressOf(file) });
    return page === undefined ? [] : [page];
  });
  // The set is needed because files in different groups can have the same address.
  expect([...new Set(shown)].sort()).toEqual(Object.keys(comingPages).sort());
});
