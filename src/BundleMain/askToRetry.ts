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
  const panel = box('Panel', 860, 460, '#f1deb8', 30);
  screen.addChild(panel);
  panel.addChild(label(TEXT, 36, '#5a3a20', 780, 220, 70));
  const button = box('Retry', 400, 116, '#ffb938', 24);
  button.y = -140;
  panel.addChild(button);
  button.addChild(label(BUTTON, 42, '#5a3a20', 380, 100, 0));
  button.addComponent(Button);
  button.on('click', () => {
    // Cleared first, so that a retry that fails synchronously opens a new prompt.
    open = undefined;
    screen.emit('retry');
    screen.destroy();
  });
  return screen;
}

function box(name: string, width: number, height: number, color: string, radius: number): Node {
  const node = new Node(name);
  node.setSize(width, height);
  const drawing = node.addComponent(VectorDrawing);
  drawing.rect(-width / 2, -height / 2, width, height, radius);
  drawing.fillColor = color;
  drawing.strokeColor = OUTLINE;
  drawing.lineWidth = 8;
  drawing.fill();
  drawing.rect(-width / 2, -height / 2, width, height, radius);
  drawing.stroke();
  return node;
}

function label(text: string, size: number, color: string, width: number, height: number, y: number): Node {
  const node = new Node('Label');
  node.setSize(width, height);
  node.y = y;
  const part = node.addComponent(Label);
  part.fontSize = size;
  part.color = color;
  part.overflow = 'shrink';
  part.string = text;
  return node;
}
