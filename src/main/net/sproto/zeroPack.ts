/**
 * Compresses by omitting zero bytes: each group of eight becomes a bitmask of its non-zero bytes, followed by
 * those bytes. Runs of groups without zeros are copied verbatim after 0xff and the group count minus one.
 */
export function packZeros(bytes: Uint8Array): Uint8Array {
  const packed: number[] = [];
  const groups = Math.ceil(bytes.length / 8);
  const at = (i: number) => bytes[i] ?? 0;
  const isFull = (group: number) => group < groups && marks(group) === 0xff;
  const marks = (group: number) => {
    let mask = 0;
    for (let i = 0; i < 8; i++) if (at(group * 8 + i)) mask |= 1 << i;
    return mask;
  };
  for (let group = 0; group < groups; group++) {
    const mask = marks(group);
    packed.push(mask);
    if (mask !== 0xff) {
      for (let i = 0; i < 8; i++) if (at(group * 8 + i)) packed.push(at(group * 8 + i));
      continue;
    }
    let run = 1;
    while (run < 256 && isFull(group + run)) run++;
    packed.push(run - 1);
    for (let i = 0; i < run * 8; i++) packed.push(at(group * 8 + i));
    group += run - 1;
  }
  return Uint8Array.from(packed);
}

/**
 * Reverses `packZeros`, zero-padding the result to a full group. Throws on truncated input, and if the result is
 * longer than `most`.
 */
export function unpackZeros(packed: Uint8Array, most = Number.POSITIVE_INFINITY): Uint8Array {
  const bytes: number[] = [];
  let next = 0;
  const take = () => {
    if (next >= packed.length) throw new RangeError('The packet is cut off');
    return packed[next++];
  };
  while (next < packed.length) {
    if (bytes.length >= most) throw new RangeError('The packet is too long');
    const mask = take();
    if (mask === 0xff) {
      for (let i = (take() + 1) * 8; i > 0; i--) bytes.push(take());
    } else {
      for (let i = 0; i < 8; i++) bytes.push(mask & (1 << i) ? take() : 0);
    }
  }
  return Uint8Array.from(bytes);
}
