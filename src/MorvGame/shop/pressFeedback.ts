import { Tween, tween } from '#engine/motion/Tween';
import type { Node } from '#engine/Node';
import type { Touch } from '#engine/Touch';
import { Button, type ButtonFeedback } from '#engine/widgets/Button';
import { Toggle } from '#engine/widgets/Toggle';
import { EmSoundConfig } from '#main/core/audio/EmSoundConfig';
import { playEffect } from '#main/core/audio/GlobalSoundCtrl';

const PRESSED_SCALE = 1.1;
const SECONDS = 0.1;
const TAG = 1100;

/** Each node's scale at its first press, so that a press during the spring back doesn't grow it for good. */
const restingScales = new WeakMap<Node, { x: number; y: number }>();

/** Returns the touched node if it is this button's turn to answer for it. */
function answering(button: Button, { target }: Touch): Node | undefined {
  const first = target.getComponent(Button);
  return !first || (first === button && first.transition !== 'color') ? target : undefined;
}

function scaleTo(node: Node, factor: number): void {
  const resting = restingScales.get(node);
  if (!resting || !node.isValid) return;
  Tween.stopAll(node, TAG);
  tween(node)
    .tag(TAG)
    .to(SECONDS, { scaleX: resting.x * factor, scaleY: resting.y * factor })
    .start();
}

const feedback: ButtonFeedback = {
  pressed(button, touch) {
    const node = answering(button, touch);
    if (!node) return;
    const known = restingScales.get(node);
    restingScales.set(node, { x: known?.x || node.scaleX, y: known?.y || node.scaleY });
    scaleTo(node, PRESSED_SCALE);
  },

  released(button, touch) {
    const node = answering(button, touch);
    if (!node) return;
    scaleTo(node, 1);
    playEffect(node.getComponent(Toggle) ? EmSoundConfig.S33 : EmSoundConfig.S18);
  },

  cancelled(button, touch) {
    const node = answering(button, touch);
    if (node) scaleTo(node, 1);
  },
};

/** From now on every button grows while it is pressed and clicks when it is released. */
export function installPressFeedback(): void {
  Button.feedback = feedback;
}
