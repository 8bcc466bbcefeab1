/** The little of the protocol that the game's socket speaks: one frame in each message. */
export interface Frame {
  command: string;
  headers: Record<string, string>;
  body: string;
}

export function readFrame(text: string): Frame | undefined {
  const end = text.indexOf('\n\n');
  // A lone line break keeps the line open.
  if (end < 0) return undefined;
  const [command = '', ...lines] = text.slice(0, end).trimStart().split('\n');
  const headers = Object.fromEntries(
    lines.map((line) => [line.slice(0, line.indexOf(':')), line.slice(line.indexOf(':') + 1)]),
  );
  return { command, headers, body: text.slice(end + 2).replace(/\0\s*$/, '') };
}

export function writeFrame(command: string, headers: Record<string, string>, body = ''): string {
  const lines = Object.entries(headers).map(([name, value]) => `${name}:${value}`);
  return `${[command, ...lines].join('\n')}\n\n${body}\0`;
}
