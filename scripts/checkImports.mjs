/*
 * Reads the project's sources and package.json files into a map from path to text, and has
 * findImportProblems hold it against the import rules. Each problem is printed, and a single one
 * makes the exit code 1.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import * as rules from './importRules.mjs';
import { findImportProblems, isSourceFile } from './lib/findImportProblems.mjs';
import { root } from './lib/run.mjs';

function filesBelow(folder) {
  return readdirSync(join(root, folder), { withFileTypes: true }).flatMap((entry) => {
    // Joined with a slash whatever the system, because the rules match paths with forward slashes.
    const path = `${folder}/${entry.name}`;
    if (entry.isDirectory()) return entry.name === 'node_modules' ? [] : filesBelow(path);
    return isSourceFile(path) || entry.name === 'package.json' ? [path] : [];
  });
}

const folders = ['libs', 'app', 'sandbox', 'e2e', 'bench', 'scripts', 'modules'];
const paths = [...readdirSync(root).filter(isSourceFile), 'package.json', ...folders.flatMap(filesBelow)];
const files = new Map(paths.map((path) => [path, readFileSync(join(root, path), 'utf8')]));
const problems = findImportProblems(files, rules);

for (const problem of problems) console.error(problem);
console.log(
  problems.length === 0 ? `Imports are in order: ${files.size} files.` : `${problems.length} things to put in order.`,
);
process.exitCode = problems.length === 0 ? 0 : 1;
