import { Component } from '#engine/Component';
import type { StateStruct } from '#game/rules/debuffs/StateStruct';

const WARNING_SECONDS = 1.5;
const BLINKS_PER_SECOND = 4;
const DIM = 60;

/** Blinks while the timed state that its node stands for is about to end. */
export class Waning extends Component {
  state: StateStruct | undefined = undefined;

  override update(): void {
    const left = this.state?.duration ?? WARNING_SECONDS;
    const isDim = left < WARNING_SECONDS && Math.floor(2 * BLINKS_PER_SECOND * left) % 2 === 0;
    this.node.opacity = isDim ? DIM : 255;
  }
}
