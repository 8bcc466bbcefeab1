type Parameter = string | string[] | undefined;

// Browsers read "\" as "/" and drop tabs and line ends: "/\host" and "/<tab>/host" leave the app.
const APP_PATH = /^\/(?![/\\])[^\u0000-\u001F\u007F]*$/;

/** An address from outside is followed only when it is a path of this app, and not the login itself. */
export function readReturnPath(parameter: Parameter): string | null {
  const path = Array.isArray(parameter) ? parameter[0] : parameter;
  if (!path || !APP_PATH.test(path) || /^\/login(?![\w-])/.test(path)) return null;
  return path;
}
