/*
 * Sends the three changes of a plan's sockets to the server: inlay, replace and remove. Each goes
 * through changeSockets, which drops repeated taps and supplies the plan id and a `finish`
 * callback. The reply handler first updates the local gem store and then calls `finish`, because
 * the refresh that follows reads that store.
 */
import { announceAttack } from '#game/equip/page/upgradeAllSlots';
import { isRepeatedTap } from '#game/equip/upgrade/isRepeatedTap';
import { EmSoundConfig } from '#main/core/audio/EmSoundConfig';
import { playEffect } from '#main/core/audio/GlobalSoundCtrl';
import { Core } from '#main/core/Core';
import { features } from '#main/core/features';
import { MainTask } from '#main/net/contracts/tasks';
import { HttpFunction } from '#main/net/http/HttpFunction';
import { LogicFormula } from '#main/player/formulas/LogicFormula';
import { Morv } from '#main/player/Morv';
import { SPlayer } from '#main/player/SPlayer';

/** Puts a gem into the first free socket of its slot, which the server picks. */
export function inlayGem(uid: string, onDone: () => void): void {
  // The key names the action and the gem, so a tap on another gem isn't taken for a repeat.
  changeSockets(`inlay ${uid}`, onDone, (planId, finish) =>
    HttpFunction.reqMosaicGemstone(planId, uid, ({ gemInfo }) => {
      // The caller doesn't know the slot, so it is read from the reply's entry for this plan. Ids
      // are compared as strings, since planId is one here.
      const place = Object.values(gemInfo.planList).find((each) => String(each.planId) === planId);
      SPlayer.Inst.hGemstones.wearGem(gemInfo, Number(place?.slotId));
      playEffect(EmSoundConfig.S17);
      // Only a new inlay advances this task; a replacement doesn't.
      features.mainTasks.setMainTaskDate(MainTask.inlaidGems, 1);
      finish();
    }),
  );
}

export function replaceGem(uid: string, slot: number, socket: number, onDone: () => void): void {
  changeSockets(`replace ${uid}`, onDone, (planId, finish) =>
    HttpFunction.reqReplaceGemstone(uid, planId, slot, socket, () => {
      // The reply isn't read: the slot and socket that were sent are applied locally.
      SPlayer.Inst.hGemstones.replaceGem(uid, slot, socket);
      playEffect(EmSoundConfig.S17);
      finish();
    }),
  );
}

export function removeGem(slot: number, socket: number, onDone: () => void): void {
  changeSockets(`remove ${slot} ${socket}`, onDone, (planId, finish) =>
    HttpFunction.reqRemoveGemstone(planId, slot, String(socket), ({ gemInfo }) => {
      SPlayer.Inst.hGemstones.removeGem(gemInfo, socket);
      finish();
    }),
  );
}

/** Sends a change of the current plan. `finish` refreshes the bag, the badges and the player's strength. */
function changeSockets(
  action: string,
  onDone: () => void,
  send: (planId: string, finish: () => void) => void,
): void {
  // A dropped tap never calls onDone, so callers can't count on it.
  if (isRepeatedTap(action)) return;
  // Taken before the request, because afterwards the old strength can no longer be computed for
  // the comparison.
  const oldAttack = LogicFormula.calculateTotalAttack();
  send(Morv.gemSystem.tmpPlanId, () => {
    onDone();
    Core.message.dispatchEvent('Update_GemItem_RedPoint');
    Core.message.dispatchEvent('SortGemstone');
    announceAttack(oldAttack);
  });
}
