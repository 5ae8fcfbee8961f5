import { DrawnFigure } from '#bundles/art/DrawnFigure';
import { type Drawing, type Joint, type Kind, mirrored, type Palette, type Rest } from '#bundles/art/pen';
import { type HeroMotions, opposite, turned, walking } from '#bundles/creature/heroes/motions';
import type { Figure } from '#engine/motion/Figure';

/** Joints as seen from behind. The hero holds the staff in the right hand. */
const RESTS = {
  tail: ['torso', 0, -4],
  cape: ['torso', 0, -46],
  wingL: ['torso', -14, -36],
  wingR: ['torso', 14, -36],
  legL: ['root', -13, -24],
  legR: ['root', 13, -24],
  torso: ['root', 0, -16],
  mount: ['root', 0, 0],
  gun: ['mount', 0, -40],
  staff: ['armR', 32, 14, 17],
  armL: ['torso', -21, -37, -14],
  armR: ['torso', 22, -36],
  mane: ['head', 0, -40],
  head: ['torso', 0, -48],
  eyes: ['head', 0, 0],
  crosses: ['head', 0, 0],
  hat: ['head', 0, 0],
} as const satisfies Record<string, Rest>;

type JointName = keyof typeof RESTS;
type PartName = Exclude<JointName, `${string}${'L' | 'R'}`> | 'wing' | 'leg' | 'arm';
type Parts = Partial<Record<PartName, Drawing>>;

const inOrder = (names: string) => names.split(' ') as JointName[];
const FRONT = inOrder(
  'tail wingL wingR cape mane legL legR torso staff armL armR head eyes crosses hat mount gun',
);
const BACK = inOrder('gun staff legL legR armL armR torso cape wingL wingR tail mane head hat mount');

/** Parts that the figure mirrors automatically for the left of a pair. */
const PAIRED = new Set(['wing', 'leg', 'arm']);

const CLIPS: Figure['clips'] = {
  idle: { duration: 2.4 },
  run: { duration: 0.6 },
  attack: { duration: 0.4 },
  dead: { duration: 0.8 },
};

/** On the wall the hero is larger than the monsters below. */
const WALL_ZOOM = 1.45;

export interface OutfitDesign {
  palette: Palette;
  /** Parts that look the same from both sides. They are drawn from behind and mirrored for the front. */
  shared: Parts;
  front: Parts;
  back: Parts;
  /** Overrides of rest positions, as seen from behind. */
  joints?: Partial<Record<JointName, Rest>>;
  motions?: HeroMotions;
  /** The colour behind the avatar. */
  backdrop: string;
}

/** The hero in one outfit: from the front for menus, and from behind for the wall. */
export class Outfit {
  readonly front: DrawnFigure;
  readonly back: DrawnFigure;
  readonly backdrop: string;

  /** `image` is the outfit's name in the table "PlayerSkin", and `role` that of its prefab. */
  constructor(
    readonly image: string,
    readonly role: string,
    design: OutfitDesign,
  ) {
    this.front = new DrawnFigure(`${image}/front`, fromFront(design), CLIPS);
    this.back = new DrawnFigure(`${image}/back`, fromBehind(design), CLIPS, WALL_ZOOM);
    this.backdrop = design.backdrop;
  }
}

function fromBehind({ palette, shared, back, joints, motions = walking }: OutfitDesign): Kind {
  const rests: Record<JointName, Rest> = { ...RESTS, ...joints };
  return {
    body: { joints: BACK.map((name): Joint => [name, ...rests[name]]), motions },
    palette,
    parts: { ...shared, ...back },
  };
}

function fromFront({ palette, shared, front, joints, motions = walking }: OutfitDesign): Kind {
  const rests: Record<JointName, Rest> = { ...RESTS, ...joints };
  const mirroredJoint = (name: JointName): Joint => {
    const [parent, x, y, angle = 0] = rests[name];
    return [opposite(name), opposite(parent), -x, y, -angle];
  };
  const mirroredParts = mapValues(shared, (drawing, name) =>
    PAIRED.has(name) ? drawing : mirrored(drawing),
  );
  return {
    body: { joints: FRONT.map(mirroredJoint), motions: mapValues(motions, turned) },
    palette,
    parts: { ...mirroredParts, ...front },
  };
}

function mapValues<T>(record: Readonly<Record<string, T>>, change: (value: T, key: string) => T) {
  return Object.fromEntries(Object.entries(record).map(([key, value]) => [key, change(value, key)]));
}
