import type { Color } from '#engine/color';
import type { Node } from '#engine/Node';
import { OUTLINE } from '#engine/Picture';
import { stage } from '#engine/Stage';
import { Label } from '#engine/widgets/Label';
import { RichText } from '#engine/widgets/RichText';
import { Sprite } from '#engine/widgets/Sprite';
import { colorBehind, isMasked, mix, opacityOf, parse, type Rgb } from '#tests/ui/checks/colorBehind';
import { boxOf, describe, type Text, wordsOf } from '#tests/ui/checks/textFaults';

/** 10 pixels on a phone 390 pixels wide. */
const LEAST_SIZE = 28;
/** From this size on, 15 pixels on that phone, type is also read by its shape and may be paler. */
const LARGE = 42;
const LEAST_CONTRAST = { small: 4.5, large: 3 };
/** An outline of this width, a pixel on that phone, hides what is behind it. */
const FULL_OUTLINE = 3;
/** Cached glyphs are drawn with an outline, whatever the label says. */
const GLYPH_OUTLINE = { outlineColor: OUTLINE, outlineWidth: FULL_OUTLINE };

interface Style {
  text: string;
  size: number;
  color: Color;
  outlineColor: Color;
  outlineWidth: number;
}

/** Returns the visible texts under a node that are too small or too pale for a phone. */
export function typeFaults(root: Node): string[] {
  stage.settle();
  const sprites: Sprite[] = [];
  const faults: string[] = [];
  const visit = (node: Node) => {
    if (!node.active || node.opacity === 0) return;
    for (const widget of node.components) {
      if (widget instanceof Sprite && widget.enabled && widget.frame?.picture && !widget.glow)
        sprites.push(widget);
      const isText = widget instanceof Label || widget instanceof RichText;
      if (!isText || !widget.enabled || !wordsOf(widget).trim() || !isWithin(node, root)) continue;
      const fault = faultOf(widget, sprites);
      if (fault) faults.push(describe(widget, root, fault));
    }
    node.children.forEach(visit);
  };
  visit(stage.root);
  return faults;
}

const isWithin = (node: Node, root: Node) => node === root || node.isChildOf(root);

function faultOf(text: Text, sprites: readonly Sprite[]): string | undefined {
  const { c, d } = text.node.world;
  const scale = Math.hypot(c, d);
  const styles = stylesOf(text).filter((style) => style.text.trim());
  const least = Math.min(...styles.map(({ size }) => size * scale));
  if (least < LEAST_SIZE - 0.5) return `is ${least.toFixed(1)} points high`;
  const { left, right, bottom, top } = boxOf(text);
  if (isMasked(text.node, (left + right) / 2, (bottom + top) / 2)) return undefined;
  const behind = [0.2, 0.5, 0.8].map((share) =>
    colorBehind({ x: left + (right - left) * share, y: (bottom + top) / 2 }, sprites),
  );
  const opacity = opacityOf(text.node);
  for (const style of styles) {
    const ratio = Math.min(...behind.map((ground) => contrastOf(style, ground, opacity, scale)));
    const needed = LEAST_CONTRAST[style.size * scale < LARGE ? 'small' : 'large'];
    if (ratio < needed) return `has a contrast of ${ratio.toFixed(1)}:1 (${style.color})`;
  }
  return undefined;
}

function stylesOf(text: Text): Style[] {
  if (text instanceof Label) {
    const { string, color, outlineColor, outlineWidth, bitmap } = text;
    const outline = bitmap ? GLYPH_OUTLINE : { outlineColor, outlineWidth };
    return [{ text: string, size: text.fitted.size, color, ...outline }];
  }
  return text.fragments.map((fragment) => ({
    text: fragment.text,
    size: fragment.size,
    color: fragment.color ?? text.color,
    outlineColor: fragment.outlineColor ?? text.outlineColor,
    outlineWidth: fragment.outlineWidth ?? text.outlineWidth,
  }));
}

/** An outline takes the place of the ground, as far as it is wide enough to be seen. */
function contrastOf(style: Style, ground: Rgb, opacity: number, scale: number): number {
  const [color, alpha] = parse(style.color);
  const [outline, outlineAlpha] = parse(style.outlineColor);
  const width = Math.min(1, (style.outlineWidth * scale) / FULL_OUTLINE);
  const around = mix(ground, outline, width * outlineAlpha * opacity);
  const [darker, lighter] = [lightOf(mix(ground, color, alpha * opacity)), lightOf(around)].sort(
    (a, b) => a - b,
  );
  return (lighter + 0.05) / (darker + 0.05);
}

/** Relative luminance. */
function lightOf(color: Rgb): number {
  const [red, green, blue] = color.map((part) => {
    const share = part / 255;
    return share <= 0.04045 ? share / 12.92 : ((share + 0.055) / 1.055) ** 2.4;
  });
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue;
}
