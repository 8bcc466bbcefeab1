/** Of Latin-1, in the order of its characters from 160 on. */
const LATIN =
  'nbsp iexcl cent pound curren yen brvbar sect uml copy ordf laquo not shy reg macr deg plusmn sup2 sup3 acute micro ' +
  'para middot cedil sup1 ordm raquo frac14 frac12 frac34 iquest Agrave Aacute Acirc Atilde Auml Aring AElig Ccedil ' +
  'Egrave Eacute Ecirc Euml Igrave Iacute Icirc Iuml ETH Ntilde Ograve Oacute Ocirc Otilde Ouml times Oslash Ugrave ' +
  'Uacute Ucirc Uuml Yacute THORN szlig agrave aacute acirc atilde auml aring aelig ccedil egrave eacute ecirc euml ' +
  'igrave iacute icirc iuml eth ntilde ograve oacute ocirc otilde ouml divide oslash ugrave uacute ucirc uuml yacute ' +
  'thorn yuml';

/**
 * A Latin-1 name gets its code from its place: "nbsp" at 0 is 160, "cent" at 2 is 162, so a name
 * added or lost in the middle shifts all after it. Names keep their case, as "Eacute" and "eacute"
 * differ.
 */
const CHARACTERS = new Map([
  ...LATIN.split(' ').map((name, index) => [name, String.fromCharCode(160 + index)] as const),
  ...Object.entries({ amp: '&', lt: '<', gt: '>', quot: '"', apos: "'", ndash: '–', mdash: '—', hellip: '…' }),
  ...Object.entries({ lsquo: '‘', rsquo: '’', ldquo: '“', rdquo: '”', bull: '•', trade: '™', euro: '€', minus: '−' }),
]);

/** An editor's "&rsquo;" and "&#8217;" as the characters they stand for. */
export const decodeEntities = (text: string): string =>
  text.replace(/&(?:#(x?)([\da-f]+)|([a-z]+\d*));/gi, (whole, isHex, digits, name) => {
    // An unknown name stays as it was written, such as "&odd;".
    if (name) return CHARACTERS.get(name) ?? whole;
    const code = parseInt(digits, isHex ? 16 : 10);
    // Above this limit fromCodePoint would throw. NaN, as from "&#ff;", fails the comparison too
    // and leaves the text alone.
    return code <= 0x10ffff ? String.fromCodePoint(code) : whole;
  });
