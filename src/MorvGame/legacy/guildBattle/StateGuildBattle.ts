/*
 * Runs a guild battle on the shared battle state. The level given at construction goes into the
 * combat model, and the single guild monster row supplies the enemies.
 */
import { BattleState } from '#game/battle/states/BattleState';
import { GuildCombatModel } from '#game/legacy/guildBattle/GuildCombatModel';
import { GuildCombatView } from '#game/legacy/guildBattle/GuildCombatView';
import { guildMonster } from '#game/legacy/guildBattle/GuildEnemySystem';
import { GuildMgr } from '#game/social/guild/GuildMgr';
import type { GameStateCtrl } from '#game/states/GameStateCtrl';
import { Morv } from '#main/player/Morv';

/** A guild battle. It begins whatever the server answers. */
export class StateGuildBattle extends BattleState<GuildCombatModel> {
  protected readonly music = 'BGM9';
  protected readonly view = GuildCombatView;

  constructor(
    machine: GameStateCtrl,
    /** The battle's difficulty. */
    private readonly level: number,
  ) {
    super(machine);
  }

  protected createModel(attack: number): GuildCombatModel {
    const model = new GuildCombatModel(this.level, attack);
    // Set before `init`, so that `init` can already read whether the battle is being resumed.
    model.setReopen(this.reopen);
    model.init();
    this.equip(model);
    return model;
  }

  protected start(): void {
    // `started` runs from the request's callback, not from this call.
    GuildMgr.Instance.sendFightStart(() => this.started());
  }

  protected showBackground(): void {
    Morv.bkgCtrl.showPhantomBackground('01');
  }

  /**
   * Without a row the list is empty instead of holding `undefined`.
   */
  protected monsters() {
    return [guildMonster()].filter((row) => row !== undefined);
  }
}
