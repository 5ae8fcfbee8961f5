import { randomInt } from '#engine/random';
import { Combat } from '#game/battle/Combat';
import { openCardSeries } from '#game/battle/cards/series/PhantomCardSelectView';
import { BossEnemySystem, BossSending } from '#game/modes/boss/BossEnemySystem';
import { CPhantomEnemyModel } from '#game/modes/boss/CPhantomEnemyModel';
import type { PhantomCombatModel } from '#game/modes/phantom/PhantomCombatModel';
import { Core } from '#main/core/Core';
import { MathUtil } from '#main/core/util/MathUtil';
import { UniqueIDGenerator } from '#main/core/util/UniqueIDGenerator';
import { C2S } from '#main/net/C2S';
import { PostQueue } from '#main/net/http/PostQueue';
import { ProtoCmd } from '#main/net/ProtoCmd';
import { HttpCombatPhantomRecord } from '#main/net/requests/phantomRequests';
import { SPlayer } from '#main/player/SPlayer';
import { systemConfigs } from '#main/tables/initConfig';
import { ExcelMPhantomLevel } from '#main/tables/phantom/ExcelMPhantomLevel';

/** Every level that is a multiple of this begins with card picks. */
const PICK_PERIOD = 10;
const PICKS = 3;
/** Added to the least distance between the hero and a new boss. */
const CLEARANCE = 200;

/** Sends today's boss, from the best level reached so far, and records each kill with the server. */
export class PhantomEnemySystem extends BossEnemySystem<PhantomCombatModel> {
  protected readonly levelEvent = 'PhantomBattleLevel';
  protected readonly _totalLevel = ExcelMPhantomLevel.Inst.maxLevel;
  protected readonly respawnSeconds = 1;
  private readonly buffs = SPlayer.Inst.hPhantom.buffs;

  override startSendingTroops(): void {
    const { maxLevel, monster } = SPlayer.Inst.hPhantom;
    this._currLevel = MathUtil.clamp(maxLevel, 1, this._totalLevel);
    this._model.bossData.maxHp = monster?.maxHp ?? 0;
    super.startSendingTroops();
  }

  override generateEnemySoldier(): void {
    const row = this._model.getBoss();
    const level = ExcelMPhantomLevel.Inst.getDataById(String(this._currLevel));
    if (!row || !level) {
      console.error('The tables lack this phantom boss', this._model.phantomCombatData);
      Core.message.dispatchEvent('GameFailed');
      return;
    }
    keepDistance();
    this.sendBoss(new CPhantomEnemyModel(UniqueIDGenerator.uniqueId), {
      hp: ((row.hp * level.hpValue) / 100) * level.hpValue2,
      attack: row.attack * (1 + level.attackAdd / 1000),
      row,
      buffs: this.buffs,
    });
  }

  override phantomBossDead(): void {
    super.phantomBossDead();
    this.toServer();
  }

  /**
   * Sends nothing while the last record is on its way, or on a slow line the result would wait behind them all. The
   * next record, or the result, includes what is left out or lost.
   */
  toServer(): void {
    if (PostQueue.holds(ProtoCmd.Task_Phantom_Record)) return;
    const progress = this._model.phantomCombatData;
    const request = HttpCombatPhantomRecord.f(progress, ({ jsonData }) => {
      progress.uid = jsonData.uid || progress.uid;
    });
    C2S.c2h(request);
  }

  doCardSelectInBattle(): void {
    this._sendingTroopsState = BossSending.Picking;
    Combat.combatSystem.playPause();
    openCardSeries({
      maxSelectCount: PICKS,
      selectComplete: () => {
        this._sendingTroopsState = BossSending.Spawn;
        Core.message.dispatchEvent('GameResume');
      },
    });
  }

  protected override awaitNextBoss(): void {
    if (this._currLevel % PICK_PERIOD === 0) this.doCardSelectInBattle();
    else super.awaitNextBoss();
  }
}

/** A boss appears where the last one fell, but never close to the hero. */
function keepDistance(): void {
  const { phantomMonsterPostion: spawn, playerPosition: hero } = Combat;
  const least = (systemConfigs.phatom_distance || 0) + CLEARANCE;
  if (Math.abs(spawn.y - hero.y) < least) spawn.y = hero.y + least + randomInt(10, 50);
}
