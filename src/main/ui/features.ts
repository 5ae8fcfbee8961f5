import type { Node } from '#engine/Node';

/** How a guide pointer is placed on a node. */
export interface PointerOptions {
  guideId: string;
  stepId: string;
  text?: string;
  /** Seconds after which the pointer starts once more, for nodes that still move. */
  delay?: number;
}

/** What the UI manager asks of the features around it. */
export interface Features {
  battle: {
    isRunning(): boolean;
    /** Puts a wall skill that is being dragged back. */
    endDrag(): void;
    saveWall(): void;
  };
  guide: {
    open(guideId: string): void;
    point(node: Node, options: PointerOptions): void;
  };
  power: {
    /** The player's combat power; `detailed` prints every term. */
    calculate(showEffect: boolean, detailed?: boolean): void;
  };
  cheats: {
    quickPass(): void;
    toggleInvincible(): void;
  };
  /** Friends and team raids go on after a connection was verified. */
  online: { onConnect(): void };
  /** Fills the reward dialog. */
  rewards: { show(dialog: Node, data: unknown, onClose?: () => void): void };
}

/** Each feature puts itself here when it loads. One that isn't there is passed over. */
export const features: Partial<Features> = {};
