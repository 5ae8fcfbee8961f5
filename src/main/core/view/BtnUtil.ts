import { tween } from '#engine/motion/Tween';
import type { Node } from '#engine/Node';
import { Button } from '#engine/widgets/Button';
import { EmSoundConfig } from '#main/core/audio/EmSoundConfig';
import { playEffect } from '#main/core/audio/GlobalSoundCtrl';

type NodeCallback = ((node: Node) => void) | null;

type Listening = [
  node: Node,
  onClick: NodeCallback,
  onPress?: NodeCallback,
  onCancel?: NodeCallback,
  sound?: boolean,
];

interface TouchState {
  /** Time of the last accepted release or cancel. */
  lastClickTime: number;
  scaleX: number;
  scaleY: number;
}

const REPEAT_GUARD = 500;
const PRESSED_SCALE = 0.9;
const SECONDS = 0.1;
const DOWN_TAG = 1001;
const UP_TAG = 1002;

const states = new WeakMap<Node, TouchState>();

/** Turns any node into a button with a press animation and throttled taps. */
export class BtnUtil {
  /** `onClick` runs after the node has scaled back to its normal size. */
  static btnTween(...button: Listening): void {
    listen(true, ...button);
  }

  /** Like `btnTween` without the animation; `onClick` runs immediately. */
  static btnClick(...button: Listening): void {
    listen(false, ...button);
  }

  static clearEvent(node: Node): void {
    for (const type of ['touch-start', 'touch-end', 'touch-cancel'] as const) node.off(type);
  }

  static clickDownTween(node: Node | null | undefined, onDone?: () => void): void {
    scale(node, PRESSED_SCALE, PRESSED_SCALE, DOWN_TAG, onDone);
  }

  static clickUpTween(node: Node | null | undefined, onDone?: () => void): void {
    const state = node && states.get(node);
    scale(node, state?.scaleX || 1, state?.scaleY || 1, UP_TAG, onDone);
  }
}

function listen(
  moves: boolean,
  ...[node, onClick, onPress = null, onCancel = null, sound = true]: Listening
): void {
  // One state per node: a cell that is set up again has two listeners, but a tap must fire only once.
  const state = states.get(node) ?? { lastClickTime: 0, scaleX: 1, scaleY: 1 };
  Object.assign(state, { lastClickTime: 0, scaleX: node.scaleX, scaleY: node.scaleY });
  states.set(node, state);
  const isReady = () => Date.now() - state.lastClickTime >= REPEAT_GUARD;
  const accept = (callback: NodeCallback) => {
    if (!isReady()) return;
    state.lastClickTime = Date.now();
    callback?.(node);
  };
  node.on('touch-start', () => {
    // A `Button` plays its own sound.
    if (sound && !node.getComponent(Button)) playEffect(EmSoundConfig.S18);
    if (moves) BtnUtil.clickDownTween(node);
    if (isReady()) onPress?.(node);
  });
  node.on('touch-end', () => {
    if (moves) BtnUtil.clickUpTween(node, () => accept(onClick));
    else accept(onClick);
  });
  node.on('touch-cancel', () => {
    if (moves) BtnUtil.clickUpTween(node);
    accept(onCancel);
  });
}

function scale(
  node: Node | null | undefined,
  scaleX: number,
  scaleY: number,
  tag: number,
  onDone?: () => void,
): void {
  if (!node) {
    console.error('[BtnUtil>scale]>>there is no node to scale');
    return;
  }
  tween(node)
    .tag(tag)
    .to(SECONDS, { scaleX, scaleY })
    .call(() => onDone?.())
    .start();
}
