import { existsSync, readFileSync } from 'node:fs';
import { createServer } from 'node:net';
import { networkInterfaces } from 'node:os';
import { join } from 'node:path';
import { parseArgs } from 'node:util';
import { root } from './run.mjs';
import { stop } from './say.mjs';

const environments = ['test', 'cert', 'prod', 'internalprod', 'uat'];
const file = 'sandbox.settings.json';

function fromFile() {
  const path = join(root, file);
  if (!existsSync(path)) return {};
  try {
    const read = JSON.parse(readFileSync(path, 'utf8'));
    if (typeof read === 'object' && read !== null && !Array.isArray(read)) return read;
  } catch {
    // Told below, in the same words as a file that holds something else.
  }
  return stop(`${file} can't be read: it must hold one JSON record, such as {"port": 4600}. Mend or remove it.`);
}

const canListenOn = (host) =>
  new Promise((resolve) => {
    const server = createServer().once('error', () => resolve(false));
    server.listen(0, host, () => server.close(() => resolve(true)));
  });

/** The name under which another device reaches a sandbox that listens on `host`. */
async function publicHostOf(host) {
  const ownAddress = Object.values(networkInterfaces())
    .flat()
    .find(({ family, internal }) => family === 'IPv4' && !internal)?.address;
  if (!/^[\w.-]+$/.test(host) || !(await canListenOn(host))) {
    stop(
      `The host "${host}" is no name or IPv4 address of this machine. Choose one, such as --host ${ownAddress ?? 'localhost'}.`,
    );
  }
  return host === '0.0.0.0' ? ownAddress : host;
}

/** The settings of `npm start`, from its arguments and the settings file; a wrong one ends it with one sentence. */
export async function startSettings(args) {
  let values;
  try {
    const text = { type: 'string' };
    ({ values } = parseArgs({
      args,
      options: { edition: text, port: text, host: text, runtimeEnv: text, registrationSite: { type: 'boolean' } },
    }));
  } catch (error) {
    stop(`${error.message.split('.')[0]}. Known are --edition, --runtimeEnv, --port, --host and --registrationSite.`);
  }
  const settings = { edition: 'varantis-mississippi', runtimeEnv: 'prod', port: 4600, ...fromFile(), ...values };
  const port = Number(settings.port);
  if (!environments.includes(settings.runtimeEnv)) {
    stop(`There is no environment "${settings.runtimeEnv}". Choose one of ${environments.join(', ')}.`);
  }
  if (!Number.isInteger(port) || port < 1 || port > 65535) {
    stop(`The port "${settings.port}" is out of range. Choose a whole number from 1 to 65535, such as --port 4600.`);
  }
  return { ...settings, port, publicHost: settings.host === undefined ? undefined : await publicHostOf(settings.host) };
}

/** Ends with one sentence for an edition that can't be opened. After the installation: the table is TypeScript. */
export async function checkEdition(name) {
  const tsx = await import('tsx/cjs/api');
  const { editions } = tsx.require(
    '../../libs/1-foundation/core-buildtime-config/src/edition/editions.ts',
    import.meta.url,
  );
  const offered = Object.entries(editions).filter(([, edition]) => !edition.isOnlyPlanned);
  if (offered.some(([id]) => id === name)) return;
  const problem = Object.hasOwn(editions, name) ? `Nothing of "${name}" is built yet` : `There is no edition "${name}"`;
  stop(
    `${problem}. Choose one of these:\n${offered.map(([id, { about }]) => `  ${id.padEnd(30)} ${about}`).join('\n')}`,
  );
}
