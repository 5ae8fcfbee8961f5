/*
 * Feeds a boss bar with health and level messages and steps the game speed on a tap. The
 * subclasses differ only in the level event they pass to the constructor, and that choice also
 * decides whether health is followed. Handlers turn each message into a call on the view.
 */
import type { CombatModel } from '#game/battle/CombatModel';
import type { BossTopView } from '#game/battle_ui/modeBars/BossTopView';
import { TopBarCtrl } from '#game/battle_ui/top/TopBarCtrl';
import { hasSpeedPrivilege } from '#game/shop/monthCards';
import { Core } from '#main/core/Core';
import type { Messages } from '#main/core/events/MessageManager';
import { GameSpeed } from '#main/core/time/GameSpeed';

/** The top bar of a battle against one boss, level after level. */
export class BossTopCtrl extends TopBarCtrl<BossTopView> {
  /** A bar without a level event follows no events. */
  constructor(private readonly levelEvent?: 'PhantomBattleLevel' | 'MorvBattleLevel') {
    // `levelEvent` is assigned only once this call returns, so the base constructor must not
    // subscribe.
    super();
  }

  viewOnLoad(): void {
    this.registerEvent();
  }

  /** The campaign's hidden bar has set the starting speed by now. */
  override initUIData(model: CombatModel): void {
    super.initUIData(model);
    this._view.setGameSpeed(GameSpeed.Inst.timeScale);
  }

  /**
   * Steps from 1 to 1.5, then 2, then back to 1. The checks run from the fastest down because 2
   * also passes the test for 1.5. Leaving 1 needs the privilege, or an offer that returns false;
   * otherwise the speed stays.
   */
  combatSpeedChanged(): void {
    const speed = GameSpeed.Inst.timeScale;
    if (speed >= 2) this.setSpeed(1);
    else if (speed >= 1.5) this.setSpeed(2);
    else if (hasSpeedPrivilege() || !this.offerCardForSpeed()) this.setSpeed(1.5);
  }

  onEnemyHPUpdateEvent(_event: string, { curr, max }: Messages['EnemyHPUpdate'][0]): void {
    this._view.updateHPBar(curr, max);
  }

  /**
   * Handles whichever level event was passed in, so `MorvBattleLevel` arrives here as well.
   */
  onPhantomBattleLevelEvent(
    _event: string,
    { currLevel, totalLevel }: Messages['PhantomBattleLevel'][0],
  ): void {
    this._view.updateLevel(currLevel, totalLevel);
  }

  /**
   * One method serves both directions, so what is switched off is exactly what was switched on,
   * with the same handlers and target.
   */
  protected subscribe(how: 'on' | 'off'): void {
    if (!this.levelEvent) return;
    Core.message[how]('EnemyHPUpdate', this.onEnemyHPUpdateEvent, this);
    Core.message[how](this.levelEvent, this.onPhantomBattleLevelEvent, this);
  }
}

export class PhantomUITopCtrl extends BossTopCtrl {
  constructor() {
    super('PhantomBattleLevel');
  }
}

export class MorvUITopCtrl extends BossTopCtrl {
  constructor() {
    super('MorvBattleLevel');
  }
}

/**
 * Passes no level event, so `subscribe` returns early and this bar gets no health messages either.
 */
export class GuildUITopCtrl extends BossTopCtrl {}
