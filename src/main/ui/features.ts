import type { Node } from '#engine/Node';
import type { GuideService } from '#main/core/GuideService';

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
    /** Puts the guide on its layer. */
    create(layer: Node): GuideService;
    open(guideId: string): void;
    /** Starts the pointer of this id on its node once more. */
    restart(node: Node, guideId: string): boolean;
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
  /** The tree of badges. */
  badges: { init(): void; refresh(): void };
  /** Pages of agreements: 1 age rating, 2 user agreement, 3 privacy, 4 children, 6 filing record. */
  agreements: { open(page: number): void };
  /** The notice screen; a list replaces what it shows. */
  notices: { open(list?: readonly unknown[]): void };
  /** Ways to more of an item. The special month card lifts the limit of stamina. */
  buying: { open(itemId: string): void; hasSpecialCard(): boolean };
  /** Where an item can be had. */
  itemSources: { has(itemId: string): boolean };
  /** First fetches of features that can wait until the city stands. */
  lateFetches: () => (() => void)[];
  /** Fills the reward dialog. */
  rewards: { show(dialog: Node, data: unknown, onClose?: () => void): void };
}

/** Each feature puts itself here when it loads. One that isn't there is passed over. */
export const features: Partial<Features> = {};
