import { Component } from '#engine/Component';
import { stage } from '#engine/Stage';

/** A component that is advanced once per frame, after the updates, while it is running. */
export abstract class Animated extends Component {
  override onEnable(): void {
    running.add(this);
  }

  override onDisable(): void {
    running.delete(this);
  }

  abstract advance(dt: number): void;
}

const running = new Set<Animated>();

stage.addSystem('motion', (dt) => {
  for (const each of [...running]) {
    if (!each.isRunning) continue;
    try {
      each.advance(dt);
    } catch (error) {
      console.error(error);
    }
  }
});
