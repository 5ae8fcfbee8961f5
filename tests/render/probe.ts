/*
 * Puts squares of plain colour into the engine's node tree and, through colorAt, renders a frame
 * to the shared canvas and reads one pixel back.
 */
import { SpriteFrame } from '#engine/assets';
import { Node } from '#engine/Node';
import { Display } from '#engine/render/Display';
import { stage } from '#engine/Stage';
import { screen } from '#engine/screen';
import { Sprite } from '#engine/widgets/Sprite';

export const display = new Display();

const copy = document.createElement('canvas').getContext('2d', { willReadFrequently: true })!;

export function box(parent: Node, color: string, x: number, y: number, size: number): Node {
  const node = new Node(color);
  node.setPosition(x, y);
  node.setSize(size, size);
  const picture = { width: size, height: size, layers: [{ radius: 0, fill: [color] }] };
  const frame = Object.assign(new SpriteFrame('test', color), { picture, width: size, height: size });
  node.addComponent(Sprite).frame = frame;
  parent.addChild(node);
  return node;
}

/** Renders a frame and returns the colour at a world point, as "r g b". */
export function colorAt(x: number, y: number): string {
  stage.step(0);
  const { canvas } = display;
  copy.canvas.width = canvas.width;
  copy.canvas.height = canvas.height;
  copy.drawImage(canvas, 0, 0);
  const density = canvas.width / screen.width;
  // World y grows upward and canvas y downward, hence the subtraction from screen.height.
  const { data } = copy.getImageData(
    Math.round(x * density),
    Math.round((screen.height - y) * density),
    1,
    1,
  );
  // Each channel snaps to the nearest multiple of 51, so small blending errors vanish: 240 / 51 is
  // 4.7, which becomes 5 and gives 255.
  return [...data.slice(0, 3)].map((part) => Math.round(part / 51) * 51).join(' ');
}
