/** Accented Latin letters that the platform takes, besides A to Z. */
export const ACCENTED_LETTERS =
  'ÀàÁáÂâÃãÄäÅåĀāĂăĄąÇçĆćĈĉĊċČčĎďĐđÈèÉéÊêËëĒēĔĕĖėĘęĚěĜĝĞğĠġĢģĤĥĦħÌìÍíÎîÏïĨĩĪīĬĭĮįİıĴĵĶķĹĺĻļĽľĿŀŁłÑñŃńŅņŇňŊŋÒòÓóÔôÕõÖöŌōŎŏŐőØøŔŕŖŗŘřŚśŜŝŞşŠšŢţŤťŦŧÙùÚúÛûÜüŨũŪūŬŭŮůŰűŲųŴŵÝýŶŷŸÿŹźŻżŽž';

/**
 * What a keyboard or a copied text writes in other characters than the platform: composed letters, plain
 * blanks, one apostrophe and one hyphen.
 */
export const toPlainText = (text: string): string =>
  text
    .normalize('NFC')
    .replaceAll(/\p{Cf}/gu, '')
    .replaceAll(/\s+/g, ' ')
    .replaceAll(/[\u2018\u2019\u201b\u02b9\u02bb\u02bc\u02bd\u02be\u02bf\u2032\uff07`´]/g, "'")
    .replaceAll(/[\u2010-\u2015\u2212\uff0d]/g, '-')
    .trim();

const ACCEPTED = new RegExp(`^[A-Za-z${ACCENTED_LETTERS} .'-]*$`);
/** The same in any alphabet. */
const LETTERS = /^[\p{L}\p{M} .'-]*$/u;

/** What is wrong with a name, or null. */
export function findNameError(name: string): string | null {
  const text = toPlainText(name);
  if (ACCEPTED.test(text)) return null;
  return LETTERS.test(text) ? 'Use A to Z, as printed on your ID' : 'Only use letters';
}
