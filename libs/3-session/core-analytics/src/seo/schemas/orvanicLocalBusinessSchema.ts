/*
 * Holds the schema.org record of one retail location. Most of it is fixed at load, but the parts
 * that need the web origin are getters, which ask the settings at each read. toJsonLdText reads
 * them when it spreads the record.
 */
import { SITE_NAME, sportsbookWebHome } from './sportsbookSite';

/** The retail sportsbook at the partner resort. Replace with the venue's own data before a release. */
const venue = {
  town: 'Sample Bay',
  stateName: 'Washington',
  telephone: '+1-555-010-0199',
  street: '1 Sample Way',
  postalCode: '98000',
  latitude: 47.0001,
  longitude: -122.0001,
  webSite: 'https://www.orvanic.example',
};

export const orvanicLocalBusinessSchema = {
  '@type': 'LocalBusiness',
  name: 'Varantis Sportsbook at Orvanic Casino Resort',
  description:
    `The Varantis Sportsbook retail location at Orvanic Casino Resort in ${venue.town}, ${venue.stateName}. ` +
    'Place sports bets in person or through the Varantis Sportsbook mobile app.',
  // As a plain value this would freeze the origin that was set when the module loaded.
  get url(): string {
    return `${sportsbookWebHome()}/us/wa-ov/bet`;
  },
  telephone: venue.telephone,
  address: {
    '@type': 'PostalAddress',
    streetAddress: venue.street,
    addressLocality: venue.town,
    addressRegion: 'WA',
    postalCode: venue.postalCode,
    addressCountry: 'US',
  },
  geo: { '@type': 'GeoCoordinates', latitude: venue.latitude, longitude: venue.longitude },
  // A getter for the same reason: its url depends on the settings too.
  get parentOrganization() {
    return { '@type': 'Organization', name: SITE_NAME, url: sportsbookWebHome() };
  },
  sameAs: [venue.webSite],
};
