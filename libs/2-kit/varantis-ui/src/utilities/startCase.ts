/** "college_football-team" → "College Football Team" */
export const startCase = (text: unknown): string =>
  typeof text === 'string'
    ? text
        .replace(/([a-z])([A-Z])/g, '$1 $2')
        .replace(/[-_\s]+/g, ' ')
        .trim()
        .replace(/\b\w/g, (letter) => letter.toUpperCase())
    : '';
