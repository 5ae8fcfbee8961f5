import { AutoAnimation } from '#bundles/battle/wall/motion';
import { part } from '#bundles/kit/Ui';
import type { AnimationClip } from '#engine/Asset';
import type { Component } from '#engine/Component';
import { build, type Part, type Piece, type Place } from '#engine/layout';
import { Collage } from '#engine/motion/Collage';
import { Particles } from '#engine/motion/Particles';
import { Trail } from '#engine/motion/Trail';
import type { Node } from '#engine/Node';
import { Sprite } from '#engine/widgets/Sprite';

/**
 * Returns an effect that looks the same with far fewer nodes, since a battle shows hundreds at once: its pictures
 * become collages. Whatever code has to find needs a name; it then stays as it is.
 */
export function merged(piece: Piece): Piece {
  const parts = [...piece.parts];
  const children: Piece[] = [];
  let pictures: Piece[] = [];
  /** Parts are drawn before all children. */
  const add = (next: Piece) => {
    if (!children.length && isEffect(next))
      parts.push(...next.parts.map((each) => shifted(each, next.place)));
    else children.push(next);
  };
  const paste = () => {
    if (pictures.length) add({ ...EMPTY, parts: [collage(pictures)] });
    pictures = [];
  };
  for (const child of piece.children) {
    if (isPicture(child)) {
      pictures.push(child);
    } else {
      paste();
      add(isNameless(child) ? merged(child) : child);
    }
  }
  paste();
  return { place: piece.place, parts, ties: piece.ties, children, defaultName: piece.defaultName };
}

const EMPTY: Piece = { place: {}, parts: [], ties: [], children: [] };

function collage(pictures: readonly Piece[]): Part {
  let tree: Node | undefined;
  const set = (component: Collage) => {
    component.pictures = tree ??= build({ ...EMPTY, children: pictures });
  };
  return { ...part(Collage), set } as unknown as Part;
}

const isNameless = ({ place, ties, defaultName }: Piece): boolean =>
  !place.name && !defaultName && !ties.length && place.active !== false;

const isPicture = (piece: Piece): boolean =>
  isNameless(piece) &&
  piece.parts.every((each) => each.type === Sprite || isMotion(each)) &&
  piece.children.every(isPicture);

/** Whether a part does no more than move its own node. */
function isMotion({ type, fields }: Part): boolean {
  if (type !== AutoAnimation) return false;
  const { defaultClip } = fields as { defaultClip: AnimationClip };
  return defaultClip.motion.every(({ path, field }) => !path && field !== 'width' && field !== 'height');
}

const EFFECTS: readonly (new () => Component)[] = [Collage, Particles, Trail];

/** Whether a piece has only effects that its parent's node can carry as well. Particles may be off its centre. */
function isEffect(piece: Piece): boolean {
  const { x, y, scale, angle, opacity } = piece.place;
  if (!isNameless(piece) || piece.children.length || scale || angle || opacity !== undefined) return false;
  return piece.parts.every(({ type }) => (x || y ? type === Particles : EFFECTS.includes(type)));
}

function shifted(effect: Part, { x = 0, y = 0 }: Place): Part {
  if (!x && !y) return effect;
  const set = (particles: Particles, node: Node) => {
    effect.set?.(particles, node);
    particles.offsetX = x;
    particles.offsetY = y;
  };
  return { ...effect, set } as unknown as Part;
}
