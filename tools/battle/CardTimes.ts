import { Combat } from '#game/battle/Combat';
import type { BattleProgress } from '#game/battle/events';
import { Core } from '#main/core/Core';

/** Notes when a running campaign battle deals its cards, in seconds of fight at speed 1. */
export class CardTimes {
  /** One for each wave that has been slain, except the last. */
  readonly hands: number[] = [];
  /** When the wheel came that the last boss earns. */
  lastWheel: number | undefined;

  constructor() {
    Core.message.on('CPlayerLevelUp', this.onLevelUp, this);
    const { uiRootCtrl } = Combat;
    const showWheel = uiRootCtrl.showCardWheelUI;
    uiRootCtrl.showCardWheelUI = () => {
      if (isLastBossSlain()) this.lastWheel = Combat.model.battleDuration;
      showWheel.call(uiRootCtrl);
    };
  }

  /** Call after the battle. */
  end(): void {
    Core.message.off('CPlayerLevelUp', this.onLevelUp, this);
  }

  /** The event comes again after each pick. */
  private onLevelUp(_event: string, { level }: BattleProgress): void {
    if (level > 1) this.hands[level - 2] ??= Combat.model.battleDuration;
  }
}

/** The last boss comes with one of the last two waves. */
function isLastBossSlain(): boolean {
  const { totalWave, enemies } = Combat.enemySystem;
  const hasCome = Core.storage.getNumber('CombatBossWave') >= totalWave - 1;
  return hasCome && !enemies.some((enemy) => enemy.model.isBoss() && !enemy.isDead());
}
