import { execFileSync, spawn } from 'node:child_process';
import { join } from 'node:path';
import { findAndroidSdk, forwardPort, generateAndroidProject } from './lib/android.mjs';
import { bundles } from './lib/build.mjs';
import { ensureInstalled } from './lib/install.mjs';
import { root } from './lib/run.mjs';
import { signComponents } from './lib/signComponents.mjs';
import { checkEdition, startSettings } from './lib/startSettings.mjs';

/** The app with reload: the sandbox answers calls on its port, the development server has its own. */
const args = process.argv.slice(2);
const settings = await startSettings(args.filter((arg) => arg !== '--android'));
const sdk = args.includes('--android') ? findAndroidSdk() : null;
if (sdk) await forwardPort(sdk, settings.port);
await ensureInstalled();
await checkEdition(settings.edition);

const tsx = join(root, 'node_modules/tsx/dist/cli.mjs');
const origin = `http://${settings.publicHost ?? 'localhost'}:${settings.port}`;
const print = `console.log(JSON.stringify(require('./sandbox/pages/localSettings').localSettings('${origin}')))`;
const addresses = JSON.parse(execFileSync(process.execPath, [tsx, '-e', print], { cwd: root, encoding: 'utf8' }));
const isRegistrationSite = !sdk && settings.registrationSite === true;
const appEnv = {
  ...(isRegistrationSite && bundles.registrationSite.extraEnv),
  EXPO_PUBLIC_SETTINGS: JSON.stringify({ ...addresses, runtimeEnv: settings.runtimeEnv, isRegistrationSite }),
  EXPO_PUBLIC_EDITION: settings.edition,
  EXPO_PUBLIC_INTEGRITY_SIGNATURES: JSON.stringify(signComponents()),
};
if (sdk) await generateAndroidProject(appEnv);

const node = (args, env, input) =>
  spawn(process.execPath, args, { cwd: root, stdio: [input, 'inherit', 'inherit'], env: { ...process.env, ...env } });
// The keyboard belongs to Expo: the watcher would restart the sandbox at each key.
const sandbox = node(
  [tsx, 'watch', 'sandbox/main.ts'],
  { SANDBOX_SETTINGS: JSON.stringify({ ...settings, servesApp: false }) },
  'ignore',
);
// It serves the source code, so only this machine reaches it unless --host says otherwise. A phone has to.
const reach = settings.publicHost ? ['--lan'] : ['--localhost'];
const names = ['localhost', ...(settings.publicHost ? [settings.publicHost] : [])];
const expo = node(
  [join(root, 'node_modules/expo/bin/cli'), ...(sdk ? ['run:android'] : ['start', '--web', ...reach])],
  { ...appEnv, DEV_SERVER_HOSTS: names.join(' '), ...(sdk && { ANDROID_HOME: sdk }) },
  'inherit',
);
const end = (code) => {
  process.exitCode ??= code ?? 0;
  sandbox.kill();
  expo.kill();
};
expo.on('exit', end);
sandbox.on('exit', end);
for (const signal of ['SIGTERM', 'SIGINT', 'SIGHUP']) process.on(signal, () => end());
