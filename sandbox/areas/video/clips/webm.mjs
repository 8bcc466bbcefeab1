/** The least that a WebM file needs: one video track, and all its frames in one cluster. */
export function webm(frames, { width, height, seconds }) {
  // Writes a big-endian number of `length` bytes: 640 becomes 00 00 02 80.
  const number = (value, length = 4) => Buffer.from(value.toString(16).padStart(2 * length, '0'), 'hex');
  // An element is its id, its size and its body. The size's leading 1 bit says that it takes four
  // bytes, which leaves 28 bits for the length.
  const element = (id, ...content) => {
    const body = Buffer.concat(content.map((part) => Buffer.from(part)));
    return Buffer.concat([Buffer.from(id, 'hex'), number(0x10000000 + body.length), body]);
  };
  const duration = Buffer.alloc(8);
  duration.writeDoubleBE(seconds * 1000);
  const header = element('1a45dfa3', element('4282', 'webm'), element('4287', [2]), element('4285', [2]));
  const info = element('1549a966', element('2ad7b1', number(1e6)), element('4489', duration));
  const picture = element('e0', element('b0', number(width)), element('ba', number(height)));
  const track = element(
    'ae',
    element('d7', [1]),
    element('73c5', [1]),
    element('83', [1]),
    element('86', 'V_VP9'),
    picture,
  );
  // The block's time is a signed 16-bit number, so a single cluster reaches 32,767 ms; the last
  // frame of 8 seconds is at 7,960.
  const blocks = frames.map(({ atMs, isKey, bytes }) =>
    element('a3', [0x81], number(atMs, 2), [isKey ? 0x80 : 0], bytes),
  );
  const cluster = element('1f43b675', element('e7', [0]), ...blocks);
  return Buffer.concat([header, element('18538067', info, element('1654ae6b', track), cluster)]);
}
