import { kitFrame } from '#bundles/kit/pictures';
import { Label } from '#engine/Label';
import { Node } from '#engine/Node';
import { Display } from '#engine/render/Display';
import { Sprite } from '#engine/Sprite';
import { stage } from '#engine/Stage';

const display = new Display();
await display.open(document.body);
const root = stage.root;
function put(
  frame: Parameters<typeof kitFrame>[0],
  x: number,
  y: number,
  w: number,
  h: number,
  sliced = true,
) {
  const n = new Node(frame);
  n.setPosition(x, y);
  n.setSize(w, h);
  const s = n.addComponent(Sprite);
  s.frame = kitFrame(frame);
  s.type = sliced ? 'sliced' : 'simple';
  root.addChild(n);
  return n;
}
function text(p: Node, t: string, size: number, color = '#ffffff', outline = 5) {
  const n = new Node('label');
  const l = n.addComponent(Label);
  l.string = t;
  l.fontSize = size;
  l.color = color;
  l.outlineWidth = outline;
  p.addChild(n);
}
put('panel', 540, 1100, 960, 1380);
text(put('panel/title', 540, 1800, 540, 104), '装备强化', 56);
put('close', 1000, 1790, 92, 92, false);
text(put('button/gold', 540, 600, 480, 140), '出 战', 64);
text(put('button/green', 280, 800, 280, 120), '强化', 48);
text(put('button/red', 780, 800, 280, 120), '关闭', 48);
put('panel/inset', 540, 1200, 860, 500);
for (let i = 1; i <= 7; i++) put(`frame/${i}` as 'frame/1', 60 + i * 130, 1580, 120, 120, false);
for (let i = 0; i < 3; i++) put('star', 200 + i * 60, 1350, 48, 48, false);
Object.assign(globalThis, { ready: true });
