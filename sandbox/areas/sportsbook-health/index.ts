import type { Area } from '../../operator';

/**
 * Says whether a temporary sportsbook back-end exists: "<namespace>-<gpt or usc>-<jurisdiction>".
 * Every well-formed one does, except those whose namespace begins with "gone".
 */
export const area: Area = {
  name: 'sportsbook-health',
  routes(app) {
    app.get('/regions/:country/locations/:universe/brands/:brand/sb/health', (context) => {
      const universe = context.req.param('universe');
      const exists = /^[a-z0-9][a-z0-9-]+-(gpt|usc)-[a-z-]{2,}$/i.test(universe) && !universe.startsWith('gone');
      return exists ? context.json({ status: 'UP' }) : context.json({ status: 'DOWN' }, 404);
    });
  },
};
