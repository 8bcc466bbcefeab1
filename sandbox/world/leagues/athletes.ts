import type { Team } from './teams';

export interface Athlete {
  /** The name as a slug: "marcus-holloway". No two athletes share one. */
  id: string;
  name: string;
  firstName: string;
  lastName: string;
  gender: 'male' | 'female';
  /** In team sports: "QB", "PG", "SP" (starting pitcher), "GK", … */
  position?: string;
  jerseyNumber?: number;
  team?: Team;
  /** In individual sports: the name of a national side, and the place in the rankings. */
  country?: string;
  rank?: number;
}

const words = (text: string) => text.trim().split(/\s+/);

const FIRST_NAMES = {
  male: words(`
    Marcus Devin Tyler Andre Caleb Mateo Jonah Darius Elias Trent Malik Owen Rafael Colby Isaiah Nolan Xavier Brody
    Emilio Grant Jalen Lucas Desmond Wyatt Tobias Kendrick Felix Reid Dante Callum Hugo Miles Anton Jamal Soren Theo
    Victor Quentin Rory Nico Dominic Cedric Landon Omar Bennett Kai Julian`),
  female: words(`
    Maya Tessa Imani Elena Brianna Noor Camille Jada Sienna Alina Kendall Renata Simone Paige Naomi Freya Talia Jordyn
    Marisol Keira Ingrid Aaliyah Delaney Yara Celeste Monique Hana Bianca Leah`),
};

const LAST_NAMES = words(`
  Holloway Brandt Okafor Whitlock Castellan Mercer Dunmore Vasquez Pruitt Lindqvist Ashby Rourke Tillman Navarro Kessler
  Broussard Haldane Sutter Marchetti Oakes Delacroix Fenwick Galloway Ibarra Jessup Kowalik Langford Moreau Northcutt
  Ostrander Pemberton Quinlan Redfern Salcedo Thackery Underhill Varga Winslow Yarbrough Zeller Abernathy Bellamy Corwin
  Draper Ellery Fontaine Granger Hatcher-Montgomery Ingram Jarrell Kincaid Lockhart Maddox Nyland Overton Prescott Radcliffe
  Stroud Tolliver Vickers Wexler Adeyemi Bancroft Calloway Devereux Escalante Farrow Goodwin Hargrove Isley Kimura
  Larkin Montoya Novak Orsini Pickard Rennick Sorrell Trammell Voss Waverly Alcott Beaumont Crowder Dalby Eastman
  Fairley Gaines Hollis Keane Lassiter Mabry Nakamura Osgood Palermo Rademaker Stanek`);

const given = { male: 0, female: 0 };

// The lists' lengths (47, 29 and 97) are primes, so a pair comes round again only after all others.
function nextPerson(gender: Athlete['gender']) {
  const turn = given[gender]++;
  const firstNames = FIRST_NAMES[gender];
  const firstName = firstNames[(turn * 5) % firstNames.length]!;
  const lastName = LAST_NAMES[(turn * 13) % LAST_NAMES.length]!;
  const name = `${firstName} ${lastName}`;
  return { id: name.toLowerCase().replace(' ', '-'), name, firstName, lastName, gender };
}

/** `lineUp` lists positions, each with the lowest number that its players wear: "QB:1 RB:20". */
export const makeRoster = (team: Team, lineUp: string, gender: Athlete['gender']): Athlete[] =>
  words(lineUp).map((place) => {
    const [position, lowest] = place.split(':');
    return { ...nextPerson(gender), team, position, jerseyNumber: Number(lowest) + (given[gender] % 3) };
  });

const HOME_COUNTRIES = words('USA Spain Australia France Canada Italy Sweden Argentina England Germany Brazil Ireland');

/** Best first. */
export const makeField = (size: number, gender: Athlete['gender']): Athlete[] =>
  Array.from({ length: size }, (_, index) => ({
    ...nextPerson(gender),
    country: HOME_COUNTRIES[given[gender] % HOME_COUNTRIES.length],
    rank: index + 1,
  }));

export const PORTRAITS_PATH = '/varantis-ui-assets/portraits';

export const portraitUrl = (origin: string, athlete: Pick<Athlete, 'id'>): string =>
  `${origin}${PORTRAITS_PATH}/${athlete.id}.svg`;
