/** The size of a scene. */
export const WIDTH = 1080;
export const HEIGHT = 2160;

/** The same "random" points on every device, so that a scene always looks alike. */
export function scatter(count: number, seed: number): [x: number, y: number, size: number][] {
  let state = seed;
  const next = () => {
    state = (state * 48271) % 2147483647;
    return state / 2147483647;
  };
  return Array.from({ length: count }, () => [next(), next(), next()]);
}

/** A disc as a path. */
export const dot = (x: number, y: number, radius: number) =>
  `M${x - radius} ${y}a${radius} ${radius} 0 1 0 ${radius * 2} 0a${radius} ${radius} 0 1 0 ${-radius * 2} 0Z`;
