import type { Component } from '#engine/Component';
import type { Node } from '#engine/Node';
import type { GuideService } from '#main/core/GuideService';
import type { CodeTextKey } from '#main/lang/TextKey';
import type { MainTaskType } from '#main/net/contracts/tasks';
import type { RewardReply } from '#main/player/RewardReply';
import type { SPlayer } from '#main/player/SPlayer';
import type { CellView } from '#main/ui/RES';
import type { UIMgrCmpt } from '#main/ui/UIMgrCmpt';

/**
 * Slots for code that the caller can't import, because the import would create a cycle or pull a lazily
 * loaded feature into the initial load. Everything else is imported directly.
 *
 * Every slot is filled once the features have loaded. Declare a new one next to its caller with
 * `declare module '#main/core/features'`.
 */
export interface Features {
  // Import cycles: these two send requests, and requests call them.
  player: typeof SPlayer;
  uiManager: typeof UIMgrCmpt;

  // Loaded after the login screen is up.
  battle: {
    isRunning(): boolean;
    /** Cancels the drag of a wall skill. */
    endDrag(): void;
    saveWall(): void;
    /** Returns the cards picked in the current battle and the skills unlocked for it. */
    cards(): { readonly taken: readonly number[]; readonly skills: readonly number[] } | undefined;
  };
  guide: {
    /** Creates the guide on the given layer. */
    create(layer: Node): GuideService;
    open(guideId: string): void;
    /** Enables the node's anchors of this guide. Returns false if it has none. */
    restart(node: Node, guideId: string): boolean;
    point(node: Node, options: PointerOptions): void;
    /** Starts the lesson on what the last victory unlocked, if the player hasn't finished it. */
    startLesson(): void;
  };
  /** The badge tree. */
  badges: { init(): void; refresh(): void };
  /** Opens the reward dialog for a server reply. */
  rewards: { show(reply: RewardReply | null, onClose?: () => void): void };
  itemCell: new () => Component;
  equipCell: CellView;
  gemCell: CellView;
  runeCircle: { level(other?: boolean): number | string };
  /** The glyph slots on the wall. */
  lineup: { slots(): Iterable<{ readonly isUnLock: boolean; readonly level: number }> };
  /** The task manager, which imports most of the features that advance the main task. */
  mainTasks: {
    getMainTaskType(): MainTaskType;
    sendWatchPveMonsterDetail(): void;
    setMainTaskDate(type: MainTaskType, count?: number): void;
  };
  /** Shows how the combat power changed. */
  powerEffect: { show(before: number, now: number, change: number): void };
  /** Lets friends and team raids resume once the socket connection is authenticated. */
  online: { onConnect(): void };
  /** `acceptPending` binds the invitation code that came with the launch. */
  invite: LateFetch & { acceptPending(): void };
  survey: LateFetch;
  gameCircle: LateFetch;
  /** Clears the next level without a battle. */
  quickPass: () => void;
}

/** How a guide pointer is placed on a node. */
export interface PointerOptions {
  guideId: string;
  stepId: string;
  text?: CodeTextKey;
  /** Seconds until the step is offered, for nodes that are still moving. */
  delay?: number;
}

/** A feature whose initial fetch is deferred until the city is shown. */
export interface LateFetch {
  needsInfo(): boolean;
  fetchInfo(): void;
}

export const features = {} as Readonly<Features>;

/** Fills a slot. A feature calls this from its `feature.ts`. */
export function provide<K extends keyof Features>(name: K, feature: Features[K]): void {
  Object.assign(features, { [name]: feature });
}
