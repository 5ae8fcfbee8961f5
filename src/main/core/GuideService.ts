/** What the game asks of the newcomer guide, reached as `Core.guide`. */
export interface GuideService {
  /** Begins to watch its conditions. */
  start(): void;
  stopByCombat(): void;
  /** Tells whether a battle of the level runs. */
  inCombat(running: boolean, level: number): void;
  cardSelectShow(): void;
  enemyAppearOnTheBattlefield(): void;
  taskGoToShow(conditionType: number): void;
}
