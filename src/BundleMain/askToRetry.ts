import { LoadingCtrl } from '#boot/LoadingCtrl';
import { Node } from '#engine/Node';
import { OUTLINE } from '#engine/Picture';
import { stage } from '#engine/Stage';
import { Button } from '#engine/widgets/Button';
import { Edges } from '#engine/widgets/Edges';
import { Label } from '#engine/widgets/Label';
import { TouchBlocker } from '#engine/widgets/TouchBlocker';
import { VectorDrawing } from '#engine/widgets/VectorDrawing';
import { languageCode } from '#main/lang/languageCode';

declare module '#engine/NodeEvents' {
  interface NodeEvents {
    retry: [];
  }
}

const [TEXT, BUTTON] =
  languageCode === 'en'
    ? ['Could not connect.\nPlease check the network and try again.', 'Retry']
    : ['连接失败，请检查网络后重试', '重试'];

let open: Node | undefined;

/**
 * Shows a startup error prompt and retries on tap. It depends on no bundle, since a bundle may be what failed
 * to load. Concurrent failures share one prompt and are all retried.
 */
export function askToRetry(retry: () => void): void {
  if (!open?.isValid) open = build();
  LoadingCtrl.Inst.hideProgress();
  open.once('retry', retry);
}

function build(): Node {
  const screen = new Node('RetryNote');
  screen.addComponent(Edges).stretch();
  screen.addComponent(TouchBlocker);
  stage.root.addChild(screen);
  screen.addChild(dimmer());
  const panel = plate('Panel', 900, 480, '#f6e7c8', '#cfb07a');
  screen.addChild(panel);
  panel.addChild(label(TEXT, { fontSize: 42, color: '#5a3a20' }, 820, 220, 84));
  const button = plate('Retry', 400, 128, '#ffb938', '#d9822b');
  button.y = -124;
  panel.addChild(button);
  button.addChild(label(BUTTON, { fontSize: 52, color: '#ffffff', outlineWidth: 5 }, 380, 100, 6));
  button.addComponent(Button);
  button.on('click', () => {
    // Cleared first, so that a retry that fails synchronously opens a new prompt.
    open = undefined;
    screen.emit('retry');
    screen.destroy();
  });
  return screen;
}

/** Large enough to cover the tallest screen. */
function dimmer(): Node {
  const node = new Node('Dim');
  const drawing = node.addComponent(VectorDrawing);
  drawing.rect(-4000, -4000, 8000, 8000);
  drawing.fillColor = `${OUTLINE}b0`;
  drawing.fill();
  return node;
}

/** An outlined plate with a darker lower edge, like the kit's panels and buttons. */
function plate(name: string, width: number, height: number, face: string, edge: string): Node {
  const node = new Node(name);
  node.setSize(width, height);
  const drawing = node.addComponent(VectorDrawing);
  const layers = [
    { color: OUTLINE, inset: 0, lift: 0 },
    { color: edge, inset: 7, lift: 0 },
    { color: face, inset: 7, lift: 14 },
  ];
  for (const { color, inset, lift } of layers) {
    const [w, h] = [width - 2 * inset, height - 2 * inset];
    drawing.rect(-w / 2, lift - h / 2, w, h - lift, 32 - inset);
    drawing.fillColor = color;
    drawing.fill();
  }
  return node;
}

function label(text: string, style: Partial<Label>, width: number, height: number, y: number): Node {
  const node = new Node('Label');
  node.setSize(width, height);
  node.y = y;
  Object.assign(node.addComponent(Label), style, { overflow: 'shrink', string: text });
  return node;
}
