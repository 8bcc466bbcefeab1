import type { Context } from 'hono';
import type { Area } from '../../operator';
import { drawBanner } from './drawBanner';
import { drawIcon } from './drawIcon';

/** Drawn by the areas of responsible gaming, promotions and loyalty. */
const DRAWN_ELSEWHERE = /(responsible-gaming-video|maHelplineLogo|my-promos|varantis-rewards)/;
const PICTURE = /\.(png|jpe?g|webp|svg|gif|avif)$/;

const picture = (c: Context, svg: string) =>
  c.body(svg, 200, { 'content-type': 'image/svg+xml', 'cache-control': 'public, max-age=3600' });

/** Icons, logos and promotion pictures of the operator's web host, all of them drawn here. */
export const area: Area = {
  name: 'assets',
  routes(app) {
    app.get('/us/build/:brand/assets/vui/icons/:folder/*', (c) => {
      const file = c.req.path.split('/').pop() ?? '';
      // "name__md.png" is the middle size of a bitmap; a drawing serves every size.
      const name = decodeURIComponent(file).replace(/(__(sm|md|lg))?\.\w+$/, '');
      const svg = drawIcon(name, c.req.param('folder'));
      return svg ? picture(c, svg) : c.notFound();
    });
    for (const path of ['/sites/*', '/us/build/*']) {
      app.get(path, (c, next) =>
        PICTURE.test(c.req.path) && !DRAWN_ELSEWHERE.test(c.req.path)
          ? Promise.resolve(picture(c, drawBanner(c.req.path)))
          : next(),
      );
    }
  },
};
