import { readFileSync } from 'node:fs';
import type { Context } from 'hono';

/** A browser loops only a video that it can seek in, which takes ranges. */
export function sendClip(c: Context, file: string) {
  const bytes = readFileSync(file);
  const headers = { 'content-type': 'video/webm', 'accept-ranges': 'bytes' };
  const start = /^bytes=(\d+)-/.exec(c.req.header('range') ?? '')?.[1];
  if (start === undefined || Number(start) >= bytes.length) return c.body(bytes, 200, headers);
  const range = `bytes ${start}-${bytes.length - 1}/${bytes.length}`;
  return c.body(bytes.subarray(Number(start)), 206, { ...headers, 'content-range': range });
}
