/*
 * Checks the builders of structured data together with the text that is written for them. The
 * event cases go from the fewest usable fields to a fuller record, and the others cover optional
 * keys, getters and escaping. JsonLd comes from the file without ".web", so it is the variant for
 * phones.
 */
import { JsonLd } from '../tags/JsonLd';
import { toJsonLdText } from '../tags/toJsonLdText';
import { buildBreadcrumbListSchema } from './buildBreadcrumbListSchema';
import { buildSportsEventSchema } from './buildSportsEventSchema';
import { getWebSiteSchema } from './getWebSiteSchema';
import { orvanicLocalBusinessSchema } from './orvanicLocalBusinessSchema';

/**
 * Has marks and doubled blanks to clean, and a sport id without a label.
 */
const event = { eventName: ' |Owls|  at  |Foxes| ', startTime: '2026-01-02T03:04:05Z', sportId: 'football' };

it('describes an event by what is known of it', () => {
  // An empty start counts like a missing one.
  expect(buildSportsEventSchema({ ...event, startTime: '' })).toBeNull();
  // One team and a blank venue are too little, so neither competitor nor location may appear.
  expect(buildSportsEventSchema({ ...event, teams: ['Owls'], venue: '  ' })).toEqual({
    '@type': 'SportsEvent',
    name: 'Owls at Foxes',
    startDate: event.startTime,
    sport: 'football',
    eventStatus: 'https://schema.org/EventScheduled',
    organizer: { '@type': 'Organization', name: 'Varantis Sportsbook', url: 'https://sportsbook.varantis.example' },
  });
  const full = buildSportsEventSchema({
    ...event,
    sportId: 'americanfootball',
    teams: ['|Owls|', 'Foxes'],
    eventUrl: 'https://e',
  });
  // Compares only the keys listed here; the record holds more, such as the name.
  expect(full).toMatchObject({
    sport: 'American Football',
    url: 'https://e',
    competitor: [{ name: 'Owls' }, { name: 'Foxes' }],
    offers: { priceCurrency: 'USD' },
  });
});

it('writes the other records', () => {
  expect(buildBreadcrumbListSchema([{ name: 'A', url: 'U' }, { name: 'B' }]).itemListElement).toEqual([
    { '@type': 'ListItem', position: 1, name: 'A', item: 'U' },
    { '@type': 'ListItem', position: 2, name: 'B' },
  ]);
  expect(getWebSiteSchema('https://s')).not.toHaveProperty('potentialAction');
  expect(getWebSiteSchema('https://s', 'S', true).name).toBe('S');
  // The address comes from a getter, so this also shows that the spread in toJsonLdText reads it.
  expect(toJsonLdText(orvanicLocalBusinessSchema)).toContain('https://sportsbook.varantis.example/us/wa-ov/bet');
});

it('lets no name close the script element', () => {
  const text = toJsonLdText({ name: '</script><script>alert(1)' });
  // Each "<" is written as a JSON escape, so the text has none, yet parsing gives the name back
  // unchanged.
  expect(text).not.toContain('<');
  expect(JSON.parse(text)).toEqual({ '@context': 'https://schema.org', name: '</script><script>alert(1)' });
});

it('writes no record on a phone, which has no document', () => {
  // Can be called as a plain function because it uses no hooks.
  expect(JsonLd({ data: orvanicLocalBusinessSchema })).toBeNull();
});
