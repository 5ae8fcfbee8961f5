import type { Component } from '#engine/Component';

/** The tutorial guide's interface, exposed as `Core.guide`. */
export interface GuideService {
  /** True from a task's "go" until the guide that it started ends. */
  isClickGoTo: boolean;
  /** The id of the guide whose step is showing. */
  readonly showingId: string | undefined;
  /** Whether a guide could start now, once its anchor is enabled. */
  isPending(guideId: string): boolean;
  start(): void;
  stopByCombat(): void;
  registerGuideStep(anchor: Component): void;
  /** Notifies the guide that a battle on this level has started or ended. */
  inCombat(running: boolean, level: number): void;
  cardSelectShow(): void;
  enemyAppearOnTheBattlefield(): void;
  taskGoToShow(conditionType: number): void;
}
