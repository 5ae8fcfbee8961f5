/** The tutorial guide's interface, exposed as `Core.guide`. */
export interface GuideService {
  /** Starts checking the guide's trigger conditions. */
  start(): void;
  stopByCombat(): void;
  /** Notifies the guide that a battle on this level has started or ended. */
  inCombat(running: boolean, level: number): void;
  cardSelectShow(): void;
  enemyAppearOnTheBattlefield(): void;
  taskGoToShow(conditionType: number): void;
}
