import type { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import { Flow } from '#engine/widgets/Flow';
import { Label } from '#engine/widgets/Label';
import { Mask } from '#engine/widgets/Mask';
import { RichText } from '#engine/widgets/RichText';
import { ScrollView } from '#engine/widgets/ScrollView';
import { Sprite } from '#engine/widgets/Sprite';
import { textMetrics, widestPart } from '#engine/widgets/textMetrics';
import { numbered } from '#main/lang/codeTexts/numbered';
import { lang } from '#main/lang/Language';
import { isShown } from '#tests/engine/headless';

export type Text = Label | RichText;
type Box = Node['worldBox'];
type Axis = 'x' | 'y';

/** A text may shrink to this fraction of its size, but not below 10 pixels on a phone 390 pixels wide. */
const LEAST_SHARE = 0.55;
const LEAST_SIZE = 28;
const TOLERANCE = 2;

const shares = { left: 0, top: 0, center: 0.5, right: 1, bottom: 1 };

/** Returns the faults of the visible texts under a node. */
export function textFaults(root: Node, { checkPlaces = true } = {}): string[] {
  stage.settle();
  const texts: Text[] = [...root.getComponentsInChildren(Label), ...root.getComponentsInChildren(RichText)];
  return texts
    .filter((text) => text.enabled && isShown(text.node) && wordsOf(text).trim())
    .flatMap((text) => {
      const fault = keyFault(text) ?? sizeFault(text) ?? (checkPlaces ? placeFault(text) : undefined);
      return fault ? [describe(text, root, fault)] : [];
    });
}

/** Returns the hidden labels, such as the caption of another state's button, that won't fit their box. */
export function hiddenTextFaults(root: Node): string[] {
  return root
    .getComponentsInChildren(Label)
    .filter(({ node }) => !node.isLive && !node.parent?.getComponent(Flow))
    .flatMap((label) => {
      label.onLoad();
      const fault = sizeFault(label);
      return fault ? [describe(label, root, fault)] : [];
    });
}

/** "Tips" is both a key and a text of its own. */
const numberedTexts = new Set<string>(Object.values(numbered).flat());

function keyFault(text: Text): string | undefined {
  const words = wordsOf(text);
  const isKey = /[a-z]{2}/.test(words) && lang.hasKey(words) && lang.format(words).trim() !== words;
  return isKey && !numberedTexts.has(words) ? 'is a key, not its text' : undefined;
}

function sizeFault(text: Text): string | undefined {
  if (!(text instanceof Label) || text.overflow === 'none') return undefined;
  const { lines, size } = text.fitted;
  const { width, height } = extentOf(text);
  if (lines.length < text.lines.length && text.overflow === 'clamp') return 'is cut off';
  if (width > text.node.width + TOLERANCE) return 'is wider than its label';
  if (lines.length > 1 && height > text.node.height + text.linePitch / 2) return 'is higher than its label';
  const longestWord = widestPart(wordsOf(text), { ...text.style, fontSize: size });
  if (lines.length > 1 && longestWord > text.node.width + TOLERANCE) return 'breaks inside a word';
  const least = Math.min(text.fontSize, Math.max(LEAST_SIZE, text.fontSize * LEAST_SHARE));
  return size < least
    ? `shrinks from ${text.fontSize} to ${size} points: give it more room or let it wrap`
    : undefined;
}

/**
 * A text must lie within its nearest panel, its masks and the screen, except along a list's scroll axis. An
 * outlined text entirely outside a panel is a caption, and only has to be on screen.
 */
function placeFault(text: Text): string | undefined {
  const box = boxOf(text);
  let axes: Axis[] = ['x', 'y'];
  let isFlowed = true;
  let isOnPanel = false;
  for (let node = text.node.parent; node; node = node.parent) {
    isFlowed &&= !!node.getComponent(Flow);
    isOnPanel ||= node === text.node.parent && node.children.some((sibling) => isBehind(sibling, box));
    const scroll = node.getComponent(Mask) && node.parent?.getComponent(ScrollView);
    if (scroll) axes = axes.filter((axis) => !(axis === 'x' ? scroll.horizontal : scroll.vertical));
    const clips = node === stage.root || !!node.getComponent(Mask);
    const isCaption = !isFlowed && text.outlineWidth > 0 && !overlaps(box, node.worldBox);
    if (!clips && (isOnPanel || !isPanel(node) || isCaption)) continue;
    const beyond = Math.max(0, ...axes.map((axis) => overhang(box, node.worldBox, axis)));
    isOnPanel ||= !clips;
    if (beyond <= TOLERANCE) continue;
    const where = node === stage.root ? 'the screen' : `"${node.name}"`;
    return `${clips ? 'is cut off by' : 'leaves'} ${where} by ${Math.round(beyond)} points`;
  }
  return undefined;
}

/** A stretchable box: a panel, a row, a button. Icons and illustrations don't count. */
function isPanel(node: Node): boolean {
  return !!node.getComponent(Sprite)?.frame?.picture?.slice;
}

function isBehind(node: Node, box: Box): boolean {
  if (!node.active || !isPanel(node)) return false;
  return overhang(box, node.worldBox, 'x') <= TOLERANCE && overhang(box, node.worldBox, 'y') <= TOLERANCE;
}

function overhang(inner: Box, outer: Box, axis: Axis): number {
  return axis === 'x'
    ? Math.max(outer.left - inner.left, inner.right - outer.right)
    : Math.max(outer.bottom - inner.bottom, inner.top - outer.top);
}

function overlaps(a: Box, b: Box): boolean {
  return a.left < b.right && b.left < a.right && a.bottom < b.top && b.bottom < a.top;
}

/** The size of the lines as they are drawn. `spacing` is the part of the height that no letter covers. */
function extentOf(label: Label) {
  const { lines, size, pitch } = label.fitted;
  const style = { ...label.style, fontSize: size };
  const width = Math.max(...lines.map((line) => textMetrics.width(line, style)));
  return { width, height: lines.length * pitch, spacing: pitch - size, left: 0 };
}

function richExtentOf({ fragments }: RichText) {
  const left = Math.min(...fragments.map(({ x }) => x));
  const width = Math.max(...fragments.map(({ x, width }) => x + width)) - left;
  const height = Math.max(...fragments.map(({ y, height }) => y + height));
  return { width, height, spacing: fragments[0].height - fragments[0].size, left };
}

/** The text's bounding box in world space. */
export function boxOf(text: Text): Box {
  const { node } = text;
  const isLabel = text instanceof Label;
  const { width, height, spacing, left } = isLabel ? extentOf(text) : richExtentOf(text);
  const x = -node.anchorX * node.width + (isLabel ? (node.width - width) * shares[text.align] : left);
  const y = (1 - node.anchorY) * node.height - (node.height - height) * shares[text.verticalAlign];
  const from = node.toWorld(x, y - spacing / 2);
  const to = node.toWorld(x + width, y - height + spacing / 2);
  return {
    left: Math.min(from.x, to.x),
    right: Math.max(from.x, to.x),
    bottom: Math.min(from.y, to.y),
    top: Math.max(from.y, to.y),
  };
}

export function wordsOf(text: Text): string {
  return text instanceof Label ? String(text.string) : text.plainText;
}

export function describe(text: Text, root: Node, fault: string): string {
  const names: string[] = [];
  for (let node: Node | null = text.node; node && node !== root.parent; node = node.parent)
    names.unshift(node.name);
  return `${names.join('/')}: "${wordsOf(text).slice(0, 60)}" ${fault}`;
}
