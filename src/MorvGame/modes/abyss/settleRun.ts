import { askToRetry } from '#boot/askToRetry';
import { Combat } from '#game/battle/Combat';
import type { SettlementReply } from '#game/battle/CombatModel';
import { deliverResult } from '#game/battle/deliverResult';
import { refetchPlayer } from '#game/battle/refetchPlayer';
import { storeTally } from '#game/battle/tally';
import { AbyssChallengeEndView } from '#game/battle_ui/end/AbyssChallengeEndView';
import type { ACCombatModel } from '#game/modes/abyss/ACCombatModel';
import { Core } from '#main/core/Core';
import { features } from '#main/core/features';
import { textByKey } from '#main/lang/textByKey';
import type { ReplyOf } from '#main/net/contract';
import { MainTask } from '#main/net/contracts/tasks';
import { CombatAbysmData } from '#main/net/requests/CombatAbysmData';
import { HttpCombatAbysmOver } from '#main/net/requests/HttpCombatAbysmOver';
import { SPlayer } from '#main/player/SPlayer';
import type { ItemNumStruct } from '#main/tables/items/ItemNumStruct';
import { clearCombatKeys } from '#main/ui/combatKeys';
import { openScreen } from '#main/ui/openScreen';
import { UIID } from '#main/ui/UIID';

/** Whether a resumed run had ended before the server could settle it. */
export function isRunDecided(model: ACCombatModel): boolean {
  return model.reopen && (Core.storage.getBoolean('CombatResult') || model.defensiveWallRemainingHP <= 0);
}

/** Sends a run's result and opens the end screen. The run stays stored until the server has answered. */
export function settleRun(model: ACCombatModel): void {
  storeTally();
  Core.storage.set('CombatResult', true);
  const { killNum, skillStat, sData } = model.combatData;
  const fields = { abysmNum: model.showLayer, isPass: model.isBossDeadSin, killNum, skillStat, sData };
  const result = Object.assign(new CombatAbysmData(), fields);
  const earned = model.getAllReward();
  deliverResult<ReplyOf<'pve_abysm_over'>>({
    request: (success, fail) => HttpCombatAbysmOver.f(result, success, fail),
    onSettled: (reply) => {
      showEnd(model, reply);
      features.mainTasks.setMainTaskDate(MainTask.abyssRuns, 1);
      features.mainTasks.setMainTaskDate(MainTask.abyssLayer, model.realLayer);
    },
    onRepeated: () => recover(model, earned),
    onRefused: giveUp,
  });
}

/**
 * The reply with the rewards was lost, so the record is refetched and the screen lists what the run earned. That record
 * has counted the run towards the main task, too.
 */
function recover(model: ACCombatModel, earned: readonly ItemNumStruct[]): void {
  const onRecord = () => {
    if (SPlayer.Inst.hGlobal.abysmRunStart) {
      giveUp();
      return;
    }
    showEnd(model, { r: 0, gains: earned.map(({ id, num }) => ({ id, count: num })) });
  };
  refetchPlayer(onRecord, () => askToRetry(() => recover(model, earned)));
}

function showEnd(model: ACCombatModel, reply: SettlementReply): void {
  clearCombatKeys();
  model.settle(reply);
  Combat.combatSystem?.prepareForEndScreen();
  openScreen(UIID.AbyssChallengeEndDialog, AbyssChallengeEndView, ({ ctrl }) => ctrl.setCombatModel(model));
}

function giveUp(): void {
  clearCombatKeys();
  Core.gui.toast(textByKey('challenge_abyss_server_error'));
  Core.message.dispatchEvent('LeavingTheBattle');
}
