/*
 * Builds the picture of an avatar's frame from its id. The id picks a colour and a set of
 * ornaments, the colour fills a ring, and withIcon lays the ornaments over it. Ornaments are
 * written in units around the frame's centre, mostly for the right side, and mirrored by both. The
 * ring and the ornaments are built once when the module loads and shared by later calls.
 */
import { both, box, type Drawing, flat, form, oval, put, scatter, trim, whole } from '#bundles/art/pen';
import { hornedSkull } from '#bundles/icons/arms';
import { withIcon } from '#bundles/icons/icon';
import { plumpStar } from '#bundles/icons/signs';
import { shade } from '#bundles/kit/colors';
import { square } from '#bundles/kit/places';
import { ringPath } from '#bundles/kit/ringPath';
import type { Picture } from '#engine/Picture';

const FIRST_ID = 2000;
const SIZE = 140;
/** Ornaments are drawn in a square of this side around the frame's centre. */
const ORNAMENT_SIZE = 190;

const RING = ringPath(square(SIZE), 0, 14, 22, 14);

/**
 * Two spots on the right become four once mirrored. The drawing itself is mirrored on the left as
 * well.
 */
const corners = (drawing: Drawing): Drawing =>
  both(
    scatter(
      [
        [59, -59],
        [59, 59],
      ],
      drawing,
    ),
  );
const stud = (slot: string) => trim(slot, oval(0, 0, 6));
const jewel = (slot: string) => form(slot, 'M0 -14 L14 0 L0 14 L-14 0Z');
/**
 * The feather is drawn along the x axis from its root at 0 and then turned about (58, 50), so
 * length changes its reach but not its root.
 */
const feather = (slot: string, angle: number, length: number) =>
  put([58, 50, angle], form(slot, `M0 -8 Q${length * 0.6} -12 ${length} -7 Q${length * 0.8} 12 0 9Z`));
/**
 * The stud comes last because it hides the place where the three feathers meet.
 */
const wings = (slot: string) =>
  both(
    feather(slot, 12, 26),
    feather(slot, -22, 35),
    feather(slot, -54, 48),
    put([59, 53, 0, 1.4], stud(slot)),
  );
const crown = form('gold', whole('M0 -92 L13 -75 L30 -86 L25 -57 L0 -57'));
const jesterCap = both(
  form('violet', 'M0 -58 Q8 -96 58 -78 Q38 -74 36 -58Z'),
  trim('gold', oval(60, -77, 8)),
);

/** The colour and ornaments of each frame, in the order of their ids. */
const frames: readonly (readonly [color: string, ornaments: Drawing])[] = [
  ['#a9713d', []],
  ['#c98a4b', corners(stud('bronze'))],
  ['#cfd8e6', [corners(stud('white')), put([0, -63], jewel('sky'))]],
  ['#ffcf3f', [corners(stud('gold')), put([0, -63], jewel('red'))]],
  ['#7fd4ff', [wings('white'), put([0, -66, 0, 0.42], plumpStar())]],
  ['#b25fff', [corners(put([0, 0, 0, 0.8], jewel('magenta'))), put([0, -68, 0, 0.44], hornedSkull)]],
  ['#ff6b5e', [wings('gold'), crown]],
  ['#ffd54a', [corners(stud('rose')), jesterCap]],
];

/** The frame around an avatar. Unknown ids get the plainest. */
export function headFrame(id: number): Picture {
  // Id 2003 gives row 3. An id below 2000 or past the last row reads undefined and falls back to
  // row 0, so new frames belong at the end of the list.
  const [color, ornaments] = frames[id - FIRST_ID] ?? frames[0];
  const layers = [{ path: RING, fill: [shade(color, 0.5), color, shade(color, -0.35)], outline: 3 }];
  // An invisible square that fixes the bounds withIcon measures. While the ornaments stay within
  // 95 of the centre, the scale is 190 / 190 = 1 and the centre stays at (0, 0). Without it, each
  // set of ornaments would be stretched to 190 and shifted, and the empty set would have nothing
  // to measure.
  const extent = flat('white', box(0, 0, ORNAMENT_SIZE, ORNAMENT_SIZE), 0);
  // The ornament square extends (190 - 140) / 2 = 25 beyond each side of the picture, which the
  // bleed of 28 has room for.
  return withIcon({ width: SIZE, height: SIZE, bleed: 28, layers }, [extent, ornaments], ORNAMENT_SIZE, 0.85);
}
