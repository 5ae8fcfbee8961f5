/*
 * Carries a decided battle from its result to the end screen, and copes with a closed page or a
 * lost answer on the way. A victory and a defeat both pass through `settle`, which stores the
 * result before `deliverResult` sends it. An accepted result closes the battle with the server's
 * reply. Code 2 means the server had it already, so the reply is rebuilt from the refetched
 * player, while other refusals leave the battle and void it. After a reload, `restoreOutcome` lets
 * a resumed battle end again with its stored result, and `announceUnseenVictory` catches up on the
 * unlocks of one that isn't resumed.
 */
import { storage } from '#engine/system';
import { Belongings } from '#game/battle/Belongings';
import { Combat } from '#game/battle/Combat';
import type { CombatModel, SettlementReply } from '#game/battle/CombatModel';
import { deliverResult } from '#game/battle/deliverResult';
import { voidBattle } from '#game/modes/campaign/voidBattle';
import { ShopManager } from '#game/shop/ShopManager';
import { Core } from '#main/core/Core';
import { C2S } from '#main/net/C2S';
import type { ReplyOf } from '#main/net/contract';
import type { Fail, Success } from '#main/net/http/HttpBase';
import { NetworkClient } from '#main/net/NetworkClient';
import type { CombatData } from '#main/net/requests/CombatData';
import { HttpCombatOver } from '#main/net/requests/HttpCombatOver';
import { HttpSkillTaskGetSkillAchievement } from '#main/net/requests/HttpSkillPart';
import { SPlayer } from '#main/player/SPlayer';
import { ExcelMConfig } from '#main/tables/settings/ExcelMConfig';
import { MConfigKeys } from '#main/tables/settings/MConfigKeys';
import { clearCombatKeys } from '#main/ui/combatKeys';

type Reply = ReplyOf<'pve_game_over'>;

const ALREADY_SETTLED = 2;

/** The fields of a result that are stored until the server has it. */
const RESULT = ['pipeCount', 'hpRate', 'time', 'killNum', 'skillStat', 'taskStat', 'sData'] as const;
type StoredResult = Pick<CombatData, (typeof RESULT)[number]>;

/** Badges that point at the gem and lineup screens until the player has opened them, which stores "2". */
const FIRST_OPEN_BADGES = ['firstOpenGemRed_', 'firstOpenLineupRed_'];

/** Sends a campaign battle's result to the server, exactly once, and opens the end screen. */
export class CampaignSettlement {
  /**
   * Set by the first `settle` and not cleared afterwards, so it both blocks a second settlement
   * and tells a win from a defeat.
   */
  private from: 'gameSuccess' | 'gameFailed' | undefined;
  /**
   * What the player owned just before the result was sent. `recoverDuplicate` gets its gains
   * through it.
   */
  private before: Belongings;
  /**
   * The sweep limit before sending, which shows later whether this battle raised it.
   */
  private sweptBefore: number;

  constructor(private readonly model: CombatModel) {}

  /** If a resumed battle was decided already, restores its result and returns the event that ends it. */
  restoreOutcome(): 'GameSuccess' | 'GameFailed' | undefined {
    const stored = Core.storage.getJson<StoredResult | null>('CombatResult', null);
    // Without a stored result, a wall with no health left still means defeat. Otherwise the battle
    // goes on.
    if (!stored) return this.model.defensiveWallRemainingHP > 0 ? undefined : 'GameFailed';
    // Puts the stored fields back, so that the settlement that follows sends the same numbers as
    // before the interruption.
    Object.assign(this.model.combatData, stored);
    return stored.hpRate > 0 ? 'GameSuccess' : 'GameFailed';
  }

  settleVictory(): void {
    this.report('gameSuccess_start');
    this.settle('gameSuccess');
  }

  settleDefeat(isRetreat: boolean): void {
    this.report('gameFailed_start', { isRetreat });
    // Must come before `settle`, which stores `hpRate`: `restoreOutcome` reads a stored rate above
    // 0 as a victory.
    this.model.combatData.hpRate = 0;
    this.settle('gameFailed');
  }

  private get isWon(): boolean {
    return this.from === 'gameSuccess';
  }

  private settle(from: 'gameSuccess' | 'gameFailed'): void {
    if (this.from) {
      this.report('skip_duplicate_request');
      return;
    }
    this.from = from;
    // Both snapshots have to precede the request, since afterwards the player's data may already
    // include the rewards.
    this.before = new Belongings();
    this.sweptBefore = SPlayer.Inst.hGlobal.max_sweep_level;
    const { combatData } = this.model;
    // Stored before sending, so that a page closed during the request can settle the same result
    // after a reload.
    Core.storage.set('CombatResult', Object.fromEntries(RESULT.map((field) => [field, combatData[field]])));
    deliverResult<Reply>({
      request: (success, fail, attempt) => this.request(success, fail, attempt),
      onSettled: (reply) => this.onSettled(reply),
      onFailed: (errCode, { jsonData }) => this.report(`${from}_err`, { errCode, r: jsonData?.r }),
      onRepeated: (code) => this.onRefused(code),
      onRefused: (code) => this.onRefused(code),
    });
  }

  /** Only the first attempt counts towards tasks. */
  private request(success: Success<Reply>, fail: Fail<Reply>, attempt: number) {
    const { combatData } = this.model;
    if (attempt > 0) {
      this.report('request_retry', { attempt });
      return new HttpCombatOver(combatData, success, fail);
    }
    this.report('request_send');
    return HttpCombatOver.f(combatData, success, fail);
  }

  private onSettled(reply: Reply): void {
    const { r = 0, pveInfo } = reply;
    // Closing comes first, so the reports below already carry a `fightLevel` of 0.
    this.close(reply);
    C2S.c2h(HttpSkillTaskGetSkillAchievement.f());
    this.report(`${this.from}_ok`, this.isWon ? { r, levelId: pveInfo?.levelId } : { r });
    this.showEndScreen(this.isWon ? 'success_ok' : 'fail_ok');
  }

  /**
   * Takes repeated and refused results alike, and tells them apart by the code alone.
   */
  private onRefused(code: number): void {
    // The reply with the rewards was lost, so the player's record doesn't show them yet.
    if (code === ALREADY_SETTLED) {
      this.before.refetchGains((gains) => this.recoverDuplicate(gains));
      return;
    }
    this.leave();
    voidBattle(this.levelId);
  }

  private recoverDuplicate(gains: SettlementReply): void {
    const { hPve, hGlobal } = SPlayer.Inst;
    const { levelId } = this;
    const record = hPve.getLevelDataById(levelId);
    // The server must have closed the battle, and a claimed victory must show as a pass. With
    // `fightLevel` 0 and a level not passed, a defeat can be recovered but a victory can't.
    const canRecover = !!record && hGlobal.fightLevel === 0 && (record.hasPass() || !this.isWon);
    const local = { localHpRate: record?.hpRate, localPipeCount: record?.pipeCount };
    this.report('recover_duplicate', { from: this.from, levelId, canRecover, ...local });
    if (!canRecover) {
      this.leave();
      return;
    }
    // If the limit was 11 before sending and is 12 now, this battle raised it. The event goes out
    // before the end screen opens.
    const maxPass = hGlobal.max_sweep_level > this.sweptBefore;
    Core.message.dispatchEvent('OnUIMgrCmptSetMaxPass', { maxPass });
    // Stands in for the lost reply: the gains are the rewards, and a copy of the level's record
    // takes the place of `pveInfo`.
    this.close({ ...gains, pveInfo: { ...record } });
    this.showEndScreen('recover_r2');
  }

  private close(reply: SettlementReply): void {
    clearCombatKeys();
    // Marks the battle as no longer open on the client too, without waiting for the next fetch of
    // the player.
    SPlayer.Inst.hGlobal.fightLevel = 0;
    this.model.settle(reply);
  }

  private leave(): void {
    clearCombatKeys();
    Core.message.dispatchEvent('LeavingTheBattle');
  }

  /**
   * If the screen can't be opened, the player is taken out of the battle instead of being stuck in
   * it. A victory announces its unlocks either way.
   */
  private showEndScreen(phase: string): void {
    this.report(phase, this.isWon ? { hasResponse: true } : {});
    try {
      if (this.isWon) Combat.uiRootCtrl.showGameSuccessUI();
      else Combat.uiRootCtrl.showGameFailedUI();
    } catch (error) {
      console.warn('[PVECombatOver]', phase, error);
      this.report(phase, { error: String(error) });
      Core.message.dispatchEvent('LeavingTheBattle');
    }
    if (this.isWon) announceUnlocks(this.levelId);
  }

  private get levelId(): number {
    // Falls back to the model's level while `levelId` is unset or 0.
    return this.model.combatData.levelId || this.model.level;
  }

  private report(phase: string, extra: object = {}): void {
    const { pipeCount, hpRate } = this.model.combatData;
    const { fightLevel } = SPlayer.Inst.hGlobal;
    // `extra` is spread last, so a field of the same name replaces the common one, as `levelId`
    // does in the report of a settled victory.
    const record = JSON.stringify({ phase, levelId: this.levelId, pipeCount, hpRate, fightLevel, ...extra });
    console.log('[PVECombatOver]', record);
    NetworkClient.ddreport('CombatOver', '10002', record);
  }
}

/** Makes up for a victory that the server settled, while its answer didn't reach the page before it closed. */
export function announceUnseenVictory(levelId: number): void {
  // Needs the stored result, so `interruptedLevel` calls this before it clears the battle's keys.
  const stored = Core.storage.getJson<StoredResult | null>('CombatResult', null);
  // A stored win isn't enough, because the server may not have received it. The player's record
  // must show the level as passed too.
  const isWon = !!stored && stored.hpRate > 0 && !!SPlayer.Inst.hPve.getLevelDataById(levelId)?.hasPass();
  if (isWon) announceUnlocks(levelId);
}

/**
 * May run again for the same level: a badge at "2" stays there, and others are set to "1". The
 * keys end in the player's id, so accounts on one device don't share badges.
 */
function announceUnlocks(levelId: number): void {
  ShopManager.Instance.setOpenGiftInShop(levelId);
  // `systemConfigs` has a fixed level for gems, whatever the table says.
  if (levelId >= ExcelMConfig.Inst.getInteger(MConfigKeys.Gem_System_Unlock)) {
    for (const badge of FIRST_OPEN_BADGES) {
      const key = badge + SPlayer.Inst.id;
      if (storage.getItem(key) !== '2') storage.setItem(key, '1');
    }
  }
  Core.message.dispatchEvent('update_CERed');
}
