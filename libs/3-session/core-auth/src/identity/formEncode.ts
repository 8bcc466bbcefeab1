const hex = (sign: string) => `%${sign.charCodeAt(0).toString(16).toUpperCase()}`;

const encode = (text: string) =>
  encodeURIComponent(text)
    .replace(/[!'()~]/g, hex)
    .replace(/%20/g, '+');

/** A query as forms write it. The phone's own `URLSearchParams` is not complete on every runtime. */
export const formEncode = (values: Record<string, string>): string =>
  Object.entries(values)
    .map(([key, value]) => `${encode(key)}=${encode(value)}`)
    .join('&');
