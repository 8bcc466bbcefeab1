import { mergeClasses } from './mergeClasses';

type ClassPart = string | number | false | null | undefined | Record<string, unknown> | readonly ClassPart[];

const collect = (part: ClassPart, into: string[]): void => {
  if (!part) return;
  if (typeof part === 'string' || typeof part === 'number') into.push(String(part));
  else if (Array.isArray(part)) for (const inner of part) collect(inner, into);
  else for (const [name, wanted] of Object.entries(part)) if (wanted) into.push(name);
};

/** Joins texts, records (the keys whose values are true) and lists into one class text. */
export const cx = (...parts: ClassPart[]): string => {
  const classes: string[] = [];
  for (const part of parts) collect(part, classes);
  return mergeClasses(classes.join(' '));
};
