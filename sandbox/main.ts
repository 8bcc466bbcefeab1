import { existsSync } from 'node:fs';
import { join } from 'node:path';
import { siteUrl } from './pages/siteAddresses';
import { describePlayers, FIRST_TO_TRY } from './players';
import { startSandbox } from './server';

/** Started by `npm start`, which has checked the settings and built the app. */
async function main() {
  const settings = JSON.parse(process.env.SANDBOX_SETTINGS ?? '{}') as {
    port?: number;
    host?: string;
    publicHost?: string;
    /** False beside the development server: an earlier build here would pass for the code being edited. */
    servesApp?: boolean;
    /** Whether the sign-up is also served as a site of its own. */
    registrationSite?: boolean;
    edition?: string;
    runtimeEnv?: string;
  };
  const { port = 4600, host, publicHost, servesApp = true, registrationSite = false, ...page } = settings;
  const exported = (name: string, isWanted: boolean) => {
    const folder = join(__dirname, '..', 'dist', name);
    return isWanted && existsSync(folder) ? folder : undefined;
  };
  const sandbox = await startSandbox({
    port,
    host,
    page,
    webFolder: exported('sandbox-web', servesApp),
    registrationSiteFolder: exported('registration-site', servesApp && registrationSite),
  });

  const forOthers = host === '0.0.0.0' && publicHost ? `, and for other devices at http://${publicHost}:${port}` : '';
  const signUp = registrationSite ? `The sign-up alone is at ${siteUrl(sandbox.origin, 'join')}\n` : '';
  const where = servesApp
    ? `${signUp}The app is at ${sandbox.origin}${forOthers}`
    : `The sandbox answers at ${sandbox.origin}; Expo starts the app.`;
  // The address comes last, where it is seen.
  console.log(
    `\n${describePlayers(sandbox.operator.world.players, FIRST_TO_TRY)}\nMore of them: npm start -- --players\n\nCtrl+C ends it.\n${where}`,
  );
}

main().catch((error: NodeJS.ErrnoException) => {
  const taken = error.code === 'EADDRINUSE';
  console.error(taken ? 'That port is in use. Choose another one: npm start -- --port 4601' : error.message);
  process.exit(1);
});
