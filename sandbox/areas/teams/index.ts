/*
 * Serves one JSON file of all teams that clients can revalidate, lets a sandbox request replace
 * it, and draws portraits on demand. The current edition lives in one variable as a pair of body
 * and headers; publish builds both together, and the PUT route and a world reset swap the pair.
 * The GET route only compares validators and sends what is there.
 */
import { z } from 'zod';
import { checkedBody } from '../../controls/checkedBody';
import type { Area } from '../../operator';
import { httpDate } from '../../world/clock';
import { findAthlete, PORTRAITS_PATH, type Team, TEAMS } from '../../world/leagues';
import { drawPortrait } from './drawPortrait';

/**
 * The fields of a change are optional, and one that is left out keeps the team's own value.
 * Without changes the teams go out as they stand in TEAMS.
 */
const edition = z.object({
  version: z.number(),
  /** By team id: what this version says differently. */
  changes: z
    .record(z.string(), z.object({ abbreviation: z.string(), shortName: z.string(), nickName: z.string() }).partial())
    .default({}),
});

const color = (value: string) => ({ type: 'color', value });

const toRecord = ({ id, type, name, shortName, nickName, city, abbreviation, colors, jerseyType, image }: Team) => ({
  cid: id,
  name,
  shortName,
  nickName,
  abbreviation,
  city,
  // The app asks for a national rugby side under this name.
  ...(type === 'countries' && { alternateNames: [`rugby-${name}`] }),
  metadata: {
    colors: { primary: color(colors[0]), secondary: color(colors[1]), tertiary: color(colors[2]) },
    attributes: { jerseyType },
    ...(image && { images: { primary: { name: image } } }),
  },
});

/** The teams file with its validators, and the athletes' portraits. */
export const area: Area = {
  name: 'teams',
  routes(app, { world, on }) {
    let published = 0;
    const publish = ({ version, changes }: z.infer<typeof edition>) => {
      const teams: Record<string, Record<string, object>> = {};
      // Goes through TEAMS rather than the changes, so a change for an id that no team has is
      // ignored. A team without changes spreads undefined, which adds nothing.
      for (const team of TEAMS) (teams[team.type] ??= {})[team.id] = toRecord({ ...team, ...changes[team.id] });
      const headers = {
        etag: `"teams-${++published}"`,
        'last-modified': httpDate(world.clock.now()),
        'cache-control': 'no-cache',
      };
      return { body: { version, teams }, headers };
    };
    const first = { version: 1, changes: {} };
    let file = publish(first);
    // The counter behind the ETag runs on through a reset. The first edition thus gets a new tag,
    // and a client that kept an edition from before the reset doesn't get a 304 for it.
    on('world.reset', () => void (file = publish(first)));

    app.get('/varantis-ui-assets/json/teams.json', (c) => {
      // A compressed file has a weak one.
      const etag = c.req.header('if-none-match')?.replace('W/', '');
      const { body, headers } = file;
      // The date counts only when no tag was sent, as HTTP asks. It is compared as text, so only
      // the exact date that was handed out gives a 304; with neither header the whole file is
      // sent.
      const isCurrent = etag ? etag === headers.etag : c.req.header('if-modified-since') === headers['last-modified'];
      return isCurrent ? c.body(null, 304, headers) : c.json(body, 200, headers);
    });

    app.put('/sandbox/teams/file', async (c) => {
      // Each edition starts from TEAMS, not from the one before: a name changed in version 2 is
      // back to its own in version 3 unless that changes it again.
      file = publish(await checkedBody(c, edition));
      return c.body(null, 204);
    });

    app.get(`${PORTRAITS_PATH}/:file`, (c) => {
      const athlete = findAthlete(c.req.param('file').replace(/\.svg$/, ''));
      if (!athlete) return c.notFound();
      return c.body(drawPortrait(athlete), 200, {
        'content-type': 'image/svg+xml',
        'cache-control': 'public, max-age=3600',
      });
    });
  },
};
