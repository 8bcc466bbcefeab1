import { existsSync } from 'node:fs';
import { join } from 'node:path';
import { startSandbox } from './server';

/** Started by `npm start`, which has checked the settings and built the app. */
async function main() {
  const settings = JSON.parse(process.env.SANDBOX_SETTINGS ?? '{}') as {
    port?: number;
    host?: string;
    publicHost?: string;
    /** False beside the development server: an earlier build here would pass for the code being edited. */
    servesApp?: boolean;
    edition?: string;
    runtimeEnv?: string;
  };
  const webFolder = join(__dirname, '..', 'dist', 'sandbox-web');
  const { port = 4600, host, publicHost, servesApp = true, ...page } = settings;
  const sandbox = await startSandbox({
    port,
    host,
    page,
    webFolder: servesApp && existsSync(webFolder) ? webFolder : undefined,
  });

  const players = sandbox.operator.world.players.map(
    ({ username, password, about }) => `  ${username.padEnd(24)} ${password}   ${about}`,
  );
  const forOthers = host === '0.0.0.0' && publicHost ? `, and for other devices at http://${publicHost}:${port}` : '';
  const where = servesApp
    ? `The app is at ${sandbox.origin}${forOthers}`
    : `The sandbox answers at ${sandbox.origin}; Expo starts the app.`;
  console.log(`\n${where}\n\nPlayers to log in as:\n${players.join('\n')}\n\nCtrl+C ends it.`);
}

main().catch((error: NodeJS.ErrnoException) => {
  const taken = error.code === 'EADDRINUSE';
  console.error(taken ? 'That port is in use. Choose another one: npm start -- --port 4601' : error.message);
  process.exit(1);
});
