/*
 * Builds the pieces of the wall and its surroundings: contact shapes, crumbling crowns, fires,
 * health bar, field borders, hero places, drop zone and skill button column. The exported builders
 * are separate because `combatArea` and `combatUI` put them at different depths, with the health
 * bar above the spells and the wall below them. Heights are written for the battlefield area,
 * whose origin is 960 above the screen's bottom. Whatever hangs under the wall's own node
 * therefore has `WALL_Y` subtracted.
 */
import { BAR } from '#bundles/battle/wall/fittings';
import { looping, once } from '#bundles/battle/wall/motion';
import {
  CROWN_HEIGHT,
  CROWN_WIDTH,
  DAMAGE_STAGES,
  FACE_HEIGHT,
  WALL_HEIGHT,
} from '#bundles/battle/wall/rampart';
import { panel } from '#bundles/kit/Layout';
import { type BareUi, part } from '#bundles/kit/Ui';
import { times } from '#bundles/Map/Plot';
import { BoxCollider } from '#engine/contact/BoxCollider';
import { PolygonCollider } from '#engine/contact/PolygonCollider';
import type { Part, Piece } from '#engine/layout';
import { FrameAnimation } from '#engine/motion/FrameAnimation';
import { type ParticleSpec, Particles } from '#engine/motion/Particles';
import { VectorDrawing } from '#engine/widgets/VectorDrawing';
import { PARAPET_INSET } from '#game/battle/wall/ParapetView';
import { WallBar } from '#game/battle/wall/WallBar';
import { WallType, WallView } from '#game/battle/wall/WallView';
import { DragCmpt } from '#game/skills/drag/DragCmpt';
import { WALL_LINE } from '#game/skills/drag/DragType';
import { CollisionGroup } from '#main/core/CollisionGroup';

// Heights in the battlefield area.
const SCREEN_BOTTOM = -960;
/**
 * Origin of the wall's node. A child meant for area height h gets h - `WALL_Y`: the front at -465
 * becomes 235, the screen's bottom at -960 becomes -260.
 */
const WALL_Y = -700;
/**
 * The hero places and the range markers share this height, so change it here to keep them
 * together.
 */
const HERO_Y = -670;
/** Where monsters stop in front of a whole wall. */
const FRONT = -465;
/** Each crumbled stage lets them this much closer; it must exceed the longest step of a monster. */
const RETREAT = 24;

/**
 * `as const` keeps the fixed start of the path in the type, where a plain template would widen to
 * `string`.
 */
const art = (name: string) => `MorvBundle/Battle/wall/${name}` as const;
/**
 * With `playOnEnable` true, particles start when their node becomes active. The dust and debris
 * rely on this, as their parent waits inactive; `Chips` passes false and has to be started by
 * other code.
 */
const emits = (spec: ParticleSpec, playOnEnable = true) => part(Particles, { spec, playOnEnable });

const chips: ParticleSpec = {
  burst: 7,
  life: [0.3, 0.55],
  speed: [220, 480],
  angle: [30, 150],
  gravity: 1700,
  size: [26, 14],
  spread: 22,
  colors: ['#ffffff', '#dcd6ec', '#8d86b0'],
  shape: 'shard',
};
/**
 * Takes angle, gravity, colours and shape from `chips`, so a change there also alters the debris.
 */
const debris: ParticleSpec = {
  ...chips,
  burst: 9,
  life: [0.5, 0.9],
  speed: [350, 800],
  size: [44, 26],
  spread: 70,
};
const dust: ParticleSpec = {
  burst: 6,
  life: [0.7, 1.3],
  speed: [60, 220],
  angle: [0, 180],
  drag: 2,
  size: [110, 230],
  spread: 70,
  colors: ['#e6e0f2', '#a59ec4'],
  shape: 'smoke',
};
/**
 * Rises within 15 degrees of upright and, like the embers, has a `rate` instead of a `burst`, so
 * it keeps flowing while the fire burns.
 */
const smoke: ParticleSpec = {
  rate: 4,
  life: [1.2, 1.8],
  speed: [60, 110],
  angle: [75, 105],
  size: [46, 130],
  spread: 14,
  colors: ['#57507ec0', '#352c6680'],
  shape: 'smoke',
};
const embers: ParticleSpec = {
  rate: 4,
  life: [0.6, 1.1],
  speed: [70, 130],
  angle: [70, 110],
  size: [12, 4],
  spread: 20,
  colors: ['#ffe65e', '#ff8a2a'],
  glow: true,
};

/** Where the wall smoulders at each damage stage. */
const FIRES: readonly (readonly number[])[] = [[], [], [], [-440, 215], [-440, -190, 215, 450]];

/**
 * The anchor sits near the foot, so the flame stretches and sways from its base. Width and height
 * change in opposite directions, and each track ends on its first value to loop without a jump.
 */
const flame = (ui: BareUi, seconds: number, size = 84) =>
  ui.sprite(art('flame'), {
    ...{ w: size, h: size, anchor: [0.5, 0.1] },
    with: [
      looping(seconds, {
        scaleX: [1, 0.9, 1.05, 0.94, 1],
        scaleY: [1, 1.14, 0.94, 1.08, 1],
        angle: [0, 4, -1, -4, 0],
      }),
    ],
  });

/**
 * The side picks the flame's rhythm, 0.7 or 0.8 seconds, so the two braziers don't flicker in
 * step. The bowl comes last to cover the foot of the flame.
 */
const brazier = (ui: BareUi, x: number) =>
  ui.node(
    { x, y: 40 },
    ui.sprite('kit/glow', {
      ...{ w: 330, h: 240, y: 50, color: '#ff8a2a', glow: true },
      with: [looping(1.3, { opacity: [80, 110, 70, 100, 80] })],
    }),
    ui.node({ y: 52 }, flame(ui, x < 0 ? 0.7 : 0.8), ui.node({ y: 50, with: [emits(embers)] })),
    ui.sprite(art('brazier'), { w: 88, h: 76, y: 17 }),
  );

/**
 * One crown per damage stage, with just the first active: stage 0 is `Wall01`. The height puts the
 * crown's top edge `WALL_HEIGHT` above the screen's bottom. `FIRES` needs an entry for every
 * stage, even an empty one, or `map` fails. Fires on one crown differ in rhythm: 0.55 seconds,
 * then about 0.63, 0.72 and 0.8.
 */
const crown = (ui: BareUi, stage: number, skin: string) =>
  ui.sprite(
    skin && art(`${skin}/crown${stage + 1}`),
    {
      ...{ name: `Wall0${stage + 1}`, active: stage === 0 },
      ...{ w: CROWN_WIDTH, h: CROWN_HEIGHT, y: SCREEN_BOTTOM + WALL_HEIGHT - CROWN_HEIGHT / 2 - WALL_Y },
    },
    ...FIRES[stage].map((x, i) =>
      ui.node({ x, y: -30 }, ui.node({ y: 50, with: [emits(smoke)] }), flame(ui, 0.55 + i / 12, 68)),
    ),
  );

const healthBar = panel(WallBar, (ui) => {
  // Shared by the trail, the shield and the three fills, so that they cover exactly the same
  // stretch.
  const filled = { ...BAR, type: 'filled' } as const;
  const alarm = looping(0.7, { opacity: [60, 255, 60] });
  // Drawn in list order: the trail lies under the fills and can show where they have shrunk, and
  // the crest and texts come last. Green, gold and red all join `fills` in that order, and green
  // alone begins active.
  return ui.bar(
    { name: 'ProgressBar', ...BAR, x: 24, picture: undefined },
    ui.sprite('kit/glow', { node: 'alarm', w: 1000, h: 230, color: '#ff2a3a', active: false, with: [alarm] }),
    ui.sprite(art('bar/track'), { w: BAR.w + 8, h: BAR.h + 8 }),
    ui.sprite(art('bar/trail'), { as: 'trail', ...filled }),
    ui.bar(
      { name: 'Shield', as: 'shield', ...BAR, picture: undefined, progress: 0 },
      ui.sprite(art('bar/shield'), { name: 'Bar', ...filled }),
    ),
    ui.sprite(art('bar/green'), { name: 'Bar', in: 'fills', ...filled }),
    ui.sprite(art('bar/gold'), { in: 'fills', ...filled, active: false }),
    ui.sprite(art('bar/red'), { in: 'fills', ...filled, active: false }),
    ui.sprite(art('crest'), { w: 120, h: 120, x: -BAR.w / 2 - 22 }),
    ui.text('', { name: 'Label', as: 'label', bitmap: true, fontSize: 48, color: '#ffffff' }),
    ui.text('', {
      ...{ name: 'Loss', as: 'loss', x: 210, active: false },
      ...{ bitmap: true, fontSize: 58, color: '#ff6b6b' },
    }),
  );
});

/** The wall's contact shapes, outermost first. Enemy shots may come in anywhere, so they overhang the field. */
function contactShapes(): Part[] {
  const { Friend: group } = CollisionGroup;
  // In the wall's own coordinates: top 235, bottom -260. The reach of 900 goes 360 past the
  // field's edge at 540 on either side.
  const [reach, top, bottom] = [900, FRONT - WALL_Y, SCREEN_BOTTOM - WALL_Y];
  const inner = (tag: number): Part => ({
    type: PolygonCollider,
    set(_, node) {
      // The three polygons share one node, so this takes the newest. It works as long as each part
      // is set before the next is added.
      const collider = node.getComponents(PolygonCollider).at(-1)!;
      // Tag 2 tops out at 235 - 24 = 211, tag 3 at 187 and tag 4 at 163.
      const y = top - (tag - 1) * RETREAT;
      Object.assign(collider, { group, tag });
      collider.setPoints([
        { x: -reach, y: bottom },
        { x: reach, y: bottom },
        { x: reach, y },
        { x: -reach, y },
      ]);
    },
  });
  // The box is placed by its centre: a height of 495 and an offset of -12.5 span 235 down to -260.
  const outer = { group, tag: 1, width: 2 * reach, height: top - bottom, offsetY: (top + bottom) / 2 };
  return [part(BoxCollider, outer), ...[2, 3, 4].map(inner)];
}

/** A battle's wall gets the pictures of its skin when it begins. `skin` is for a wall that only stands there. */
export const defensiveWall = (ui: BareUi, skin = ''): Piece =>
  ui.node(
    { name: 'DefensiveWall', y: WALL_Y, with: contactShapes() },
    ...times(DAMAGE_STAGES, (stage) => crown(ui, stage, skin)),
    ui.sprite(skin && art(`${skin}/face`), {
      name: 'Face',
      w: 1080,
      h: FACE_HEIGHT,
      y: SCREEN_BOTTOM + FACE_HEIGHT / 2 - WALL_Y,
    }),
    brazier(ui, -345),
    brazier(ui, 345),
    ui.node({ name: 'Chips', y: FRONT - WALL_Y - 10, with: [emits(chips, false)] }),
    ui.node(
      { name: 'ParticleAnimation', y: FRONT - WALL_Y - 40, active: false },
      ...[dust, debris].flatMap((spec) =>
        times(6, (i) => ui.node({ x: i * 180 - 450, with: [emits(spec)] })),
      ),
    ),
  );

/** It lies over the spells, some of which fly on across the wall. */
export const wallHealth = (ui: BareUi): Piece => ui.use(healthBar, { y: WALL_Y - 135 });

/**
 * The bottom lies 40 below the screen's edge at -960.
 */
const FIELD = { halfWidth: 540, top: 1280, bottom: -1000 };

/** The four invisible borders. */
export function parapet(ui: BareUi): Piece {
  // A border is two insets thick and its centre lies one inset outside the field, so its inner
  // face falls exactly on the field's edge. Reaching 2000 either way, the borders overlap at the
  // corners and leave no gap.
  const [thick, long] = [2 * PARAPET_INSET, 4000];
  const border = (name: string, wallType: WallType, x: number, y: number) => {
    // A border moved sideways is upright; top and bottom have x = 0 and lie flat.
    const [width, height] = x ? [thick, long] : [long, thick];
    const collider = part(BoxCollider, { group: CollisionGroup.Wall, width, height });
    return ui.node({ name, x, y, with: [collider, part(WallView, { wallType })] });
  };
  return ui.node(
    { name: 'Parapet' },
    border('WallTop', WallType.Top, 0, FIELD.top + PARAPET_INSET),
    border('WallBottom', WallType.Bottom, 0, FIELD.bottom - PARAPET_INSET),
    border('WallLeft', WallType.Left, -FIELD.halfWidth - PARAPET_INSET, 0),
    border('WallRight', WallType.Right, FIELD.halfWidth + PARAPET_INSET, 0),
  );
}

/** A hero's place and launch points. These are the places of a team; a lone hero is moved to the middle. */
export function heroStand(ui: BareUi, name: 'Player' | 'PlayerOther'): Piece {
  const x = name === 'Player' ? -150 : 150;
  // The outer node stays at the origin and the children carry the place, so moving a hero means
  // moving each of them. Squashing `Node` rather than the sigil makes the circle turn as if flat
  // on the ground. The first two launch points, -420 and -450, are just beyond the wall's front at
  // -465.
  return ui.node(
    { name },
    ui.node({ name: 'StandingPosition', x, y: HERO_Y }),
    ui.node(
      { name: 'Node', x, y: HERO_Y + 4, scale: [1, 0.34] },
      ui.sprite(art('sigil'), { w: 290, h: 290, with: [looping(14, { angle: [0, 360] })] }),
      ui.sprite('', { name: 'Sprite', w: 330, h: 330, with: [part(FrameAnimation)] }),
    ),
    ui.sprite(
      'kit/button/gold',
      { name: 'YouTag', x, y: HERO_Y - 54, w: 116, h: 54, active: false },
      ui.label('hud_you', { look: 'light', fontSize: 32, w: 96, h: 44, y: 3, wrap: false }),
    ),
    ...[-420, -450, WALL_LINE].map((y, i) => ui.node({ name: `Shoot0${i + 1}`, x, y })),
  );
}

/** The stretch of the field where a dragged wall skill can be dropped. */
export const dragZone = (ui: BareUi): Piece =>
  ui.node(
    { name: 'Drag', active: false, with: [part(DragCmpt)] },
    ui.sprite(
      'kit/shade',
      {
        ...{ name: 'Area', w: 1080, h: 500, y: WALL_LINE, anchor: [0.5, 0], color: '#9dffb026' },
        with: [once(0.15, { opacity: [0, 255] })],
      },
      ui.sprite('kit/shade', { w: 1080, h: 8, color: '#b8ffc4d0', edges: { top: 0 } }),
    ),
    ui.label('wallDragCancel', { w: 900, h: 60, y: -765, look: 'light', fontSize: 38, wrap: false }),
  );

/**
 * The node stands at hero height, so shapes are drawn relative to the heroes' line.
 */
export const rangeMarkers = (ui: BareUi): Piece =>
  ui.node({
    name: 'RangeMarkers',
    y: HERO_Y,
    with: [part(VectorDrawing, { lineWidth: 12, strokeColor: '#ff4f5e', fillColor: '#ff4f5e22' })],
  });

/** The column of wall skill buttons. It rests off the screen's left edge until it slides in. */
export const wallSkillButtons = (ui: BareUi): Piece =>
  ui.column({ name: 'WallSkillBtns', w: 112, x: -540 - 56, y: -290, gapY: 26 });
