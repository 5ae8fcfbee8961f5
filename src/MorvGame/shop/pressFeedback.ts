import { Tween, tween } from '#engine/motion/Tween';
import type { Node } from '#engine/Node';
import { Button, type ButtonFeedback } from '#engine/widgets/Button';
import { Toggle } from '#engine/widgets/Toggle';
import { EmSoundConfig, type SoundId } from '#main/core/audio/EmSoundConfig';
import { playEffect } from '#main/core/audio/GlobalSoundCtrl';

const PRESSED_SCALE = 1.1;
const SECONDS = 0.1;
const TAG = 1100;

/** Each node's scale at its first press, so that a press during the spring back doesn't grow it for good. */
const restingScales = new WeakMap<Node, { x: number; y: number }>();

/** The press that each button answers. It is noted at the start, since a click may destroy the node. */
const presses = new WeakMap<Button, { node: Node; sound: SoundId }>();

/** A touch reaches all buttons of its node and of the node's ancestors, but only one of them answers. */
function answers(button: Button, touched: Node): boolean {
  let node: Node | null = touched;
  while (node && !node.getComponent(Button)) node = node.parent;
  return node?.getComponent(Button) === button && (node !== touched || button.transition !== 'color');
}

function scaleTo(node: Node, factor: number): void {
  const resting = restingScales.get(node);
  if (!resting || !node.isValid) return;
  Tween.stopAll(node, TAG);
  node.restingScale = resting;
  tween(node)
    .tag(TAG)
    .to(SECONDS, { scaleX: resting.x * factor, scaleY: resting.y * factor })
    .call(() => {
      if (factor === 1) node.restingScale = null;
    })
    .start();
}

function endPress(button: Button): SoundId | undefined {
  const press = presses.get(button);
  presses.delete(button);
  if (press) scaleTo(press.node, 1);
  return press?.sound;
}

const feedback: ButtonFeedback = {
  pressed(button, { target: node }) {
    if (!answers(button, node)) return;
    const known = restingScales.get(node);
    restingScales.set(node, { x: known?.x || node.scaleX, y: known?.y || node.scaleY });
    presses.set(button, { node, sound: node.getComponent(Toggle) ? EmSoundConfig.S33 : EmSoundConfig.S18 });
    scaleTo(node, PRESSED_SCALE);
  },

  released(button) {
    const sound = endPress(button);
    if (sound) playEffect(sound);
  },

  cancelled: endPress,
};

/** From now on every button grows while it is pressed and clicks when it is released. */
export function installPressFeedback(): void {
  Button.feedback = feedback;
}
