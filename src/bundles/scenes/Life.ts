import type { Move } from '#bundles/art/pen';
import type { Part } from '#engine/layout';
import { Animated } from '#engine/motion/Animated';
import type { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import { setting } from '#engine/setting';

/** `time` is game time, so two screens with the same scene stay in sync; `age` is the time since enabling. */
export type Act<Result = Move> = (time: number, age: number) => Result;

/** Animates a piece of scenery as a function of time. */
export class Life extends Animated {
  @setting apply: (node: Node, time: number, age: number) => void;
  private age = 0;

  override onEnable(): void {
    super.onEnable();
    this.age = 0;
    this.advance(0);
  }

  override advance(dt: number): void {
    this.age += dt;
    this.apply(this.node, stage.time, this.age);
  }
}

export const life = (apply: Life['apply']): Part => ({
  type: Life,
  set: (component) => Object.assign(component, { apply }),
});

/** Moves a node around its parent's origin, y downwards and clockwise as in drawings. */
export const moving = (act: Act): Part =>
  life((node, time, age) => {
    const { x = 0, y = 0, angle = 0, sx = 1, sy = 1, alpha = 1 } = act(time, age);
    node.x = x;
    node.y = -y;
    node.angle = -angle;
    node.scaleX = sx;
    node.scaleY = sy;
    node.opacity = 255 * alpha;
  });
