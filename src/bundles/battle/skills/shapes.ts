import { centred, jitter } from '#bundles/art/bursts';
import { around, type Drawing, flat, lit, type Outline, oval, type Point, pictureOf } from '#bundles/art/pen';
import type { Pictures } from '#bundles/battle/index';
import { type School, schools } from '#bundles/battle/skills/schools';
import type { Picture } from '#engine/Picture';

const { sin, cos } = Math;

/** Returns pictures under the path that `shape(ui, 'skills/<name>')` shows. */
export const skillPictures = (drawings: Record<string, () => Picture>): Pictures =>
  Object.fromEntries(Object.entries(drawings).map(([name, draw]) => [`Battle/skills/${name}`, draw]));

const FRAMES = [0, 1, 2];

/** The names of a flipbook's frames. */
export const frameNames = (name: string): string[] => FRAMES.map((frame) => `${name}${frame}`);

/** The frames of a `flipbook`, each drawn with another seed. */
export const frames = (
  name: string,
  draw: (seed: number, frame: number) => Picture,
): Record<string, () => Picture> =>
  Object.fromEntries(frameNames(name).map((each, frame) => [each, () => draw(7 * frame + 1, frame)]));

/** A round head on the origin, with tongues of flame trailing along -x. */
export function tongues(radius: number, length: number, seed: number): Outline {
  const [r, k] = [radius, 0.56 * radius];
  const reach = [0.55, 0.82, 1, 0.78, 0.5].map(
    (share, i) => -length * share * (0.78 + 0.22 * jitter(seed + i)),
  );
  let path = `M0 ${-r} C${k} ${-r} ${r} ${-k} ${r} 0 C${r} ${k} ${k} ${r} 0 ${r}`;
  let [x, y] = [0, r];
  reach.forEach((tipX, i) => {
    const tipY = r * (0.84 - 0.42 * i + 0.2 * (jitter(seed + i + 9) - 0.5));
    const isLast = i === reach.length - 1;
    const [nextX, nextY] = isLast ? [0, -r] : [0.62 * Math.max(tipX, reach[i + 1]), r * (0.6 - 0.4 * i)];
    path += ` Q${(x + tipX) / 2} ${y + 0.12 * r} ${tipX} ${tipY} Q${(tipX + nextX) / 2} ${nextY - 0.1 * r} ${nextX} ${nextY}`;
    [x, y] = [nextX, nextY];
  });
  return `${path}Z`;
}

/** A blazing head of radius 50 that flies along +x. Show it with `BLAZE`. */
export const blaze = ({ edge, body, bright, pale }: School, seed: number): Picture =>
  pictureOf(
    [
      flat(edge, tongues(50, 200, seed + 3), 0.55),
      lit(body, tongues(52, 176, seed)),
      flat(bright, tongues(45, 136, seed + 2)),
      flat(pale, tongues(35, 94, seed + 4)),
      lit('white', oval(8, 0, 26, 23)),
    ],
    { scale: 1.3, frame: { left: -200, top: -60, width: 260, height: 120 } },
  );

/** The size and anchor of a `blaze`, at which its head has a radius of 50. */
export const BLAZE = { size: [260, 120], anchor: [200 / 260, 0.5] } as const;

/** A zigzag band from one end of a 512-long beam to the other. */
function zigzag(width: number, sway: number, kinks: number, seed: number): Outline {
  const spine = Array.from({ length: kinks + 1 }, (_, i): Point => {
    if (i === 0 || i === kinks) return [(512 * i) / kinks, 0];
    const side = (i + seed) % 2 ? 1 : -1;
    return [
      (512 * (i + 0.6 * (jitter(seed + i) - 0.5))) / kinks,
      side * sway * (0.35 + 0.65 * jitter(seed + 3 * i)),
    ];
  });
  const edge = (sign: number) =>
    spine.map(
      ([x, y], i): Point => [x, y + (sign * width * (i % kinks ? 0.7 + 0.6 * jitter(i + seed) : 0.3)) / 2],
    );
  return () => [...edge(1), ...edge(-1).reverse()];
}

/** A lightning arc, 512 by 128, with a thin strand that winds around it. */
export function arc({ body, bright }: School, width: number, seed: number, kinks = 9): Picture {
  const drawing: Drawing = [
    lit(bright, zigzag(width * 0.22, 48, kinks + 3, seed + 1)),
    lit(body, zigzag(width * 1.5, 34, kinks, seed)),
    flat(bright, zigzag(width, 34, kinks, seed)),
    flat('white', zigzag(width * 0.45, 34, kinks, seed)),
  ];
  return pictureOf(drawing, { frame: { left: 0, top: -64, width: 512, height: 128 } });
}

/** A four-pointed star with hollow sides. */
export const twinkle = (radius: number): Outline =>
  around(48, (a) => [radius * cos(a) ** 3 * Math.abs(cos(a)), radius * sin(a) ** 3 * Math.abs(sin(a))]);

export const pictures = skillPictures({
  twinkle: () => centred(52, 1.5, lit('white', twinkle(50))),
  ...frames('blaze', (seed) => blaze(schools.fire, seed)),
  ...frames('arc', (seed) => arc(schools.electric, 20, seed)),
});
