import { execFileSync, spawn } from 'node:child_process';
import { join } from 'node:path';
import { ensureInstalled } from './lib/install.mjs';
import { root } from './lib/run.mjs';
import { startSettings } from './lib/startSettings.mjs';

/** The app with reload: the sandbox answers calls on its port, the development server has its own. */
const settings = startSettings(process.argv.slice(2));
await ensureInstalled();
const node = (args, env) =>
  spawn(process.execPath, args, { cwd: root, stdio: 'inherit', env: { ...process.env, ...env } });
const tsx = join(root, 'node_modules/tsx/dist/cli.mjs');
const sandbox = node([tsx, 'watch', 'sandbox/main.ts'], {
  SANDBOX_SETTINGS: JSON.stringify(settings),
});
const origin = `http://localhost:${settings.port}`;
const print = `console.log(JSON.stringify(require('./sandbox/pages/localSettings').localSettings('${origin}')))`;
const expo = node([join(root, 'node_modules/expo/bin/cli'), 'start', '--web'], {
  EXPO_PUBLIC_SETTINGS: execFileSync(process.execPath, [tsx, '-e', print], { cwd: root, encoding: 'utf8' }).trim(),
  EXPO_PUBLIC_EDITION: settings.edition,
});
const end = () => {
  sandbox.kill();
  expo.kill();
};
expo.on('exit', end);
sandbox.on('exit', end);
