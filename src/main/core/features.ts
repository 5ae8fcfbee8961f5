import type { Component } from '#engine/Component';
import type { Node } from '#engine/Node';
import type { GuideService } from '#main/core/GuideService';
import type { CommandSocket } from '#main/legacy/protocol/commandSocket';
import type { SPlayer } from '#main/player/SPlayer';
import type { Analytics } from '#main/sdk/analytics';
import type { CellView } from '#main/ui/RES';
import type { UIMgrCmpt } from '#main/ui/UIMgrCmpt';

/**
 * Slots for code that its caller can't import: the import would close a circle, or pull a later feature into
 * the first load. Everything else is imported directly.
 *
 * A slot is optional only until its feature is built. `provide` rejects an optional slot, and a test rejects
 * `?.` on a provided one. A new slot is declared beside its caller with `declare module '#main/core/features'`.
 */
export interface Features {
  // Import circles: these two send requests, and requests call them.
  player: typeof SPlayer;
  uiManager: typeof UIMgrCmpt;

  // Loaded after the login screen is up.
  commandSocket: CommandSocket;
  analytics?: Analytics;
  battle?: {
    isRunning(): boolean;
    /** Puts back a wall skill that is being dragged. */
    endDrag(): void;
    saveWall(): void;
    /** The cards taken in the running battle and the skills unlocked for it. */
    cards(): { readonly taken: readonly number[]; readonly skills: readonly number[] } | undefined;
  };
  guide?: {
    /** Puts the guide on its layer. */
    create(layer: Node): GuideService;
    open(guideId: string): void;
    /** Starts the pointer of this id on its node once more. */
    restart(node: Node, guideId: string): boolean;
    point(node: Node, options: PointerOptions): void;
  };
  /** The tree of badges. */
  badges?: { init(): void; refresh(): void };
  /** Fills the reward dialog. */
  rewards?: { show(dialog: Node, data: unknown, onClose?: () => void): void };
  /** Ways to buy more of an item. The special month card lifts the stamina limit. */
  buying?: { open(itemId: string): void; hasSpecialCard(): boolean };
  /** Where an item can be obtained. */
  itemSources?: { has(itemId: string): boolean };
  itemCell?: new () => Component;
  equipCell?: CellView;
  gemCell?: CellView;
  runeCircle?: { level(): number | string };
  /** The glyph slots on the wall. */
  lineup?: { slots(): Iterable<{ readonly isUnLock: boolean; readonly level: number }> };
  /** Shows how the combat power changed. */
  powerEffect?: { show(before: number, now: number, change: number): void };
  /** Lets friends and team raids resume once the long connection is verified. */
  online?: { onConnect(): void };
  invite?: LateFetch;
  survey?: LateFetch;
  gameCircle?: LateFetch;
  /** Passes the next level without a battle. */
  quickPass?: () => void;
  cheats?: {
    toggleInvincible(): void;
    /** Replaces the player's attack, unless it is 0. */
    testAttack(): number;
  };
}

/** How a guide pointer is placed on a node. */
export interface PointerOptions {
  guideId: string;
  stepId: string;
  text?: string;
  /** Seconds after which the pointer starts once more, for nodes that still move. */
  delay?: number;
}

/** A feature whose first fetch can wait until the city is shown. */
export interface LateFetch {
  needsInfo(): boolean;
  fetchInfo(): void;
}

/** The slots that are declared without `?`. */
type RequiredSlot = { [K in keyof Features]-?: undefined extends Features[K] ? never : K }[keyof Features];

export const features = {} as Readonly<Features>;

/** Fills a slot. A feature calls this from its `feature.ts`. */
export function provide<K extends RequiredSlot>(name: K, feature: Features[K]): void {
  Object.assign(features, { [name]: feature });
}
