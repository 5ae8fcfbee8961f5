import type { Node } from '#engine/Node';

/** Something placed on the battlefield that the skill system updates, such as a trap or a mine. */
export interface ISpecialSkill {
  /** Its layer: 2 for the mines, 3 among the enemies, anything else above them. */
  readonly type: number;
  /** Undefined once it is gone. */
  readonly node: Node | undefined;
  doUpdate(dt: number): void;
  doDestroy(): void;
}
