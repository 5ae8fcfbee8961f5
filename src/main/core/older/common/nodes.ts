/*
 * Builds nodes with a ready-made component and finds or fills children of existing layouts by
 * name. Most creators go through withComponent, which makes the node, adds the component and
 * assigns its fields; sized does the same for plain nodes with a fixed size. The returned nodes
 * have no parent yet, so the caller must attach them. The lookup helpers tolerate a missing child
 * in different ways: by falling back to the given node, doing nothing, returning null, or logging
 * and stopping.
 */
import type { SpriteFrame } from '#engine/assets';
import type { Color } from '#engine/color';
import { type ParticleSpec, Particles } from '#engine/motion/Particles';
import { Node } from '#engine/Node';
import { screen } from '#engine/screen';
import type { Touch } from '#engine/Touch';
import { Button } from '#engine/widgets/Button';
import { Edges } from '#engine/widgets/Edges';
import { Flow } from '#engine/widgets/Flow';
import { Label } from '#engine/widgets/Label';
import { ProgressBar } from '#engine/widgets/ProgressBar';
import { RichText } from '#engine/widgets/RichText';
import { Sprite } from '#engine/widgets/Sprite';
import { getPlatformScale } from '#main/core/older/common/screen';

export function createRect(): Node {
  return new Node('kuang');
}

/** Creates a screen-sized node, scaled for the platform. */
export function getCenterNode(): Node {
  const node = sized('Node', screen.width, screen.height);
  node.setScale(getPlatformScale());
  return node;
}

/** Creates a node that stretches to fill its parent. */
export function createStretchNode(): Node {
  const node = new Node('StretchNode');
  node.addComponent(Edges).stretch();
  return node;
}

export function createNodeWithLayout(direction: Flow['direction'] = 'row'): Node {
  return withComponent('nodeWithLayout', Flow, { direction });
}

/** Lays out the children in a row. With fewer than `max` children, the node shrinks to fit them. */
export function layoutCenter(node: Node, count: number, max: number): void {
  // The count comes from the caller and isn't compared with the node's actual children. With a max
  // of 5, a count of 3 turns grows on and a count of 5 turns it off.
  Object.assign(node.addComponent(Flow), { direction: 'row', grows: count < max });
}

export function createEmptyNode(width = 0, height = 0): Node {
  const node = new Node('EmptyNode');
  // Both sides must be non-zero; with a width alone, the node keeps the size it was created with.
  // createEmptyNode2 sets 0 by 0 explicitly.
  if (width && height) node.setSize(width, height);
  return node;
}

export function createEmptyNode2(): Node {
  return sized('EmptyNode', 0, 0);
}

export function createNormalText(text: string, fontSize = 23, color: Color = '#ffffff'): Node {
  return withComponent('nameText', Label, { string: text, fontSize, color });
}

export const createNormalTextInFight = createNormalText;

/** For numbers that change often. */
export function createLabelAtlas(text: string | number): Node {
  return withComponent('LabelAtlas', Label, { string: String(text), bitmap: true });
}

export const createLabelAtlasInFight = createLabelAtlas;

export function createColorText(text: string, color: Color, fontSize: number, outline?: Color): Node {
  // The text becomes part of the markup, so tags inside it are interpreted too. Without an outline
  // colour it is passed on as it is.
  const string = outline ? `<outline color=${outline} width=2>${text}</outline>` : text;
  return withComponent('richText', RichText, { string, color, fontSize });
}

export function createSprite(frame: SpriteFrame): Node {
  return withComponent('normalSprite', Sprite, { frame });
}

/** The node is sized to the sprite frame. */
export function createSpriteInFight(frame: SpriteFrame): Node {
  const node = withComponent('SpriteInFight', Sprite, { sizeMode: 'frame', frame });
  // Has to come after the frame is assigned, since the size is taken from it. The sprite can't be
  // missing, because withComponent has just added it.
  node.getComponent(Sprite)!.fitNode(true);
  return node;
}

export function createButton(frame: SpriteFrame, onTap: (touch: Touch) => void): Node {
  const node = createSprite(frame);
  node.addComponent(Button);
  // Fires on release, unlike setCSButton, which reacts when the touch begins. closeBtnEvent
  // removes listeners for this same event.
  node.on('touch-end', onTap);
  return node;
}

export function createParticle(spec: ParticleSpec): Node {
  return withComponent('Node', Particles, { spec });
}

/** The bar starts full. */
export function createProgressBar(frame: SpriteFrame): Node {
  const node = withComponent('ProgressBarNode', Sprite, { frame, type: 'filled' });
  // The bar drives the sprite on its own node, so the sprite must be added before it is looked up
  // here.
  Object.assign(node.addComponent(ProgressBar), { bar: node.getComponent(Sprite), progress: 1 });
  return node;
}

/**
 * Takes a percentage and stores a share: 35 becomes a fillRange of 0.35. Values outside 0 to 100
 * aren't clamped here.
 */
export function createSpriteBar(frame: SpriteFrame, percent: number): Node {
  return withComponent('Node', Sprite, { frame, type: 'filled', fillRange: percent / 100 });
}

export function setCSButton(node: Node, childName: string, onTouch: (touch: Touch) => void): void {
  // If there is no child of that name, the node itself receives the touch.
  (node.getChildByName(childName) ?? node).on('touch-start', onTouch);
}

export function setCSLabel(node: Node, childName: string, text?: string | number): void {
  const label = node.getChildByName(childName)?.getComponent(Label);
  // Undefined means "leave the label alone", whereas 0 and an empty string are written.
  if (!label || text === undefined) return;
  label.string = String(text);
  // Writing a text also shows the label, even if it was hidden before.
  label.node.active = true;
}

/**
 * Looks up the child and changes nothing on it; null means there is none.
 */
export function setCSImage(node: Node, childName: string): Node | null {
  return node.getChildByName(childName);
}

/**
 * Resolves paths such as "bg.title" and stores each node in `out` under its key. Stops at the first missing
 * node.
 */
export function dataToUI(
  names: Readonly<Record<string, string>>,
  root: Node,
  out: Record<string, Node>,
): void {
  // Entries stored before a missing node stay in `out` and later ones are never tried, so a caller
  // may get a partly filled record.
  for (const [key, path] of Object.entries(names)) {
    // Each path starts again at the root: "bg.title" looks for "bg" under the root, then for
    // "title" under "bg".
    let node: Node | null = root;
    for (const name of path.split('.')) {
      node = node.getChildByName(name);
      if (!node) {
        console.error('Could ! find name: ', name);
        return;
      }
    }
    out[key] = node;
  }
}

function sized(name: string, width: number, height: number): Node {
  const node = new Node(name);
  node.setSize(width, height);
  return node;
}

/**
 * Typing the fields as Partial<T> checks them against the component class, which the cast in the
 * call to addComponent doesn't do.
 */
function withComponent<T extends object>(name: string, type: new () => T, fields: Partial<T>): Node {
  const node = new Node(name);
  // The component is already attached to the node when its fields are set, and the assignment goes
  // through any setters it has.
  Object.assign(node.addComponent(type as never), fields);
  return node;
}
