/*
 * Hands nodes of the battle field over to `Combat`, where other battle code can find them.
 * `bindHeroStands` settles which stand is the player's own, then `bindStand` copies its points and
 * passes its circle to `showCircle`. Circles and outfit skills both get their clips through
 * `loadClip`, whose callback may run long after the binding has returned.
 */
import type { Point } from '#engine/Matrix';
import { FrameAnimation } from '#engine/motion/FrameAnimation';
import type { Node } from '#engine/Node';
import { Combat } from '#game/battle/Combat';
import { isTeam } from '#game/battle/teamRaid';
import { CircleMgr } from '#game/hero/circle/CircleMgr';
import { PoolSystem } from '#main/core/assets/PoolSystem';
import { features } from '#main/core/features';
import { SPlayer } from '#main/player/SPlayer';

const CIRCLES_WITH_ATTACK = ['FW1001'];
const CIRCLE_DELAY = 1;
const SKIN_SKILLS = ['1001', '1002', '1003', '1004'];
const SKIN_SLOTS = [1, 2, 3];

/** Publishes the heroes' positions, launch points and rune circles in `Combat`. A lone hero stands in the middle. */
export function bindHeroStands(area: Node): void {
  const stands = [area.getChildByName('Player')!, area.getChildByName('PlayerOther')!];
  // In a team, a player whose identity isn't 1 takes the `PlayerOther` stand, and the partner gets
  // `Player`.
  const [own, partner] = isTeam() && features.teamRaid.identity !== 1 ? stands.reverse() : stands;
  // Must precede `bindStand`, which copies the children's coordinates. Centring them later would
  // leave the old x in `Combat`.
  if (!isTeam()) for (const child of own.children) child.x = 0;
  bindStand(own, '', CircleMgr.Instance.use, Combat.finishCircle);
  own.getChildByName('YouTag')!.active = partner.active = isTeam();
  if (isTeam()) bindStand(partner, 'Other', CircleMgr.Instance.useOther, Combat.finishCircleOther);
}

/** Publishes the animation that outfit skills play, with their clips. */
export function bindSkinEffect(node: Node): void {
  const animation = node.getComponent(FrameAnimation)!;
  Combat.skinAnim = animation;
  // An empty slot gives `Number(undefined)`, which is NaN, and `filter(Boolean)` drops it along
  // with 0. Turning the rest into strings lets the set merge them with `SKIN_SKILLS`: slots of
  // 1002, NaN and 0 load 1002, 1001, 1003 and 1004, each once.
  const placed = SKIN_SLOTS.map((slot) => Number(SPlayer.Inst.hSkin.getDataBySlotId(slot)?.skillId));
  for (const id of new Set([...placed.filter(Boolean).map(String), ...SKIN_SKILLS])) {
    loadClip(animation, `Skin/skill/${id}/${id}`, id);
  }
}

function bindStand(
  stand: Node,
  side: '' | 'Other',
  circleId: string | null | undefined,
  finish: () => void,
): void {
  const pointOf = (name: string): Point => {
    const { x, y } = stand.getChildByName(name)!;
    return { x, y };
  };
  Combat[`playerPosition${side}`] = pointOf('StandingPosition');
  for (const n of [1, 2, 3] as const) Combat[`skillShootPosition0${n}${side}`] = pointOf(`Shoot0${n}`);

  const circle = stand.getChildByPath('Node/Sprite')!.getComponent(FrameAnimation)!;
  Combat[`circle${side}`] = circle;
  Combat[`circleId${side}`] = circleId ?? undefined;
  circle.node.active = !!circleId;
  if (circleId) showCircle(circle, circleId, finish);
}

function showCircle(circle: FrameAnimation, id: string, finish: () => void): void {
  const path = `Circle/anim/${id}/${id}`;
  if (CIRCLES_WITH_ATTACK.includes(id)) {
    loadClip(circle, `${path}_attack`, `${id}_attack`);
    circle.on('finished', finish);
  }
  // The delay counts from the arrival of the clip, so `play` can't run before the clip has been
  // added.
  loadClip(circle, path, id, () => circle.scheduleOnce(() => circle.play(id), CIRCLE_DELAY));
}

/** A clip that doesn't exist is skipped. */
function loadClip(animation: FrameAnimation, path: string, name: string, then?: () => void): void {
  PoolSystem.Inst.getAnimationClip('ui', path, (_error, clip) => {
    // The animation may have been destroyed while the clip was loading.
    if (!clip || !animation.isValid) return;
    animation.addClip(clip, name);
    then?.();
  });
}
