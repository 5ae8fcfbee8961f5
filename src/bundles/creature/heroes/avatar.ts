/*
 * Draws a hero's portrait as coloured polygons. Three backdrop shapes come first, then the head
 * and torso of the front view; everything after the first shape is cut to the rounded square, and
 * the rest is framed and scaled to the requested size.
 */
import { lightOf, shadeOf } from '#bundles/art/colors';
import { type Coat, framed } from '#bundles/art/paint';
import { box, type Kind, oval, pointsOf } from '#bundles/art/pen';
import { clip, simplify } from '#bundles/art/points';
import type { Outfit } from '#bundles/creature/heroes/Outfit';
import type { Picture } from '#engine/Picture';

/** The square's side length, and the height of its centre above the chin, in drawing units. */
const EDGE = 128;
const ABOVE_CHIN = 38;

/** Head and shoulders in a square with round corners. */
export function avatarOf({ front, backdrop }: Outfit, size: number): Picture {
  // Joint heights grow downwards, so subtracting moves the centre up from the head joint.
  const middle = restHeight(front.kind, 'head') - ABOVE_CHIN;
  // The box is 120 wide in a frame of 128, which leaves 4 units on each side for the outline.
  const square = simplify(pointsOf(box(0, middle, EDGE - 8, EDGE - 8, 20)));
  const behind: Coat[] = [
    { polygons: [square], color: shadeOf(backdrop), line: 4.2 },
    { polygons: [pointsOf(oval(0, middle, 70))], color: backdrop },
    { polygons: [pointsOf(oval(0, middle, 54))], color: lightOf(backdrop) },
  ];
  // Index 0 is the square itself and skips the clip, so it must stay first. Polygons cut away
  // entirely are dropped, then coats left with none.
  const cut = [...behind, ...front.posed({ only: ['head', 'torso'] })]
    .map((coat, i) => ({
      ...coat,
      polygons: i
        ? coat.polygons.map((each) => clip(each, square)).filter((each) => each.length)
        : coat.polygons,
    }))
    .filter(({ polygons }) => polygons.length);
  return framed(cut, { left: -EDGE / 2, top: middle - EDGE / 2, width: EDGE, height: EDGE }, size / EDGE);
}

/**
 * Adds up y offsets from the joint through its parents, ignoring angles. A name with no joint
 * counts as 0 and ends the climb, so parents must not form a loop. A head at -50 on a torso at
 * -18, whose parent is not listed, gives -68.
 */
function restHeight(kind: Kind, name: string): number {
  const joint = kind.body.joints.find(([each]) => each === name);
  return joint ? joint[3] + restHeight(kind, joint[1]) : 0;
}
