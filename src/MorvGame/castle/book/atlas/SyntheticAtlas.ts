import { showGains } from '#game/city/rewards/showGains';
import { Core } from '#main/core/Core';
import { MsgNames } from '#main/net/MsgNames';
import { NetworkClient } from '#main/net/NetworkClient';
import { postOnce } from '#main/net/spendGuard';
import { inTasks } from '#main/player/inRecord';
import type { TasksPart } from '#main/player/records';
import { skillSyntheticAtlasConfig } from '#main/tables/initConfig';

/** The progress of the atlas tasks, which count how often special cards were picked in battles. */
export class SyntheticAtlas {
  /** By task id. `count` is the picks so far, `pickNum` the number of rewards claimed. */
  @inTasks('SkillSyntheticAtlas', {}) skillSyntheticAtlas: TasksPart['SkillSyntheticAtlas'];

  getSyntheticAtlasPickNum(id: string): number {
    return this.skillSyntheticAtlas[id]?.pickNum ?? 0;
  }

  getSyntheticAtlasCount(id: string): number {
    return this.skillSyntheticAtlas[id]?.count ?? 0;
  }

  setSyntheticAtlasPickNum(id: string): void {
    const progress = this.skillSyntheticAtlas[id];
    if (progress) progress.pickNum++;
  }

  /** Whether the task's next reward can be claimed. */
  getSyntheticAtlasIsWc(id: string, thresholds: readonly number[]): boolean {
    const threshold = thresholds[this.getSyntheticAtlasPickNum(id)];
    return threshold !== undefined && this.getSyntheticAtlasCount(id) >= threshold;
  }

  getSyntheticAtlasTypeRed(type: number): boolean {
    return skillSyntheticAtlasConfig
      .GetArrConfig()
      .some((task) => task.type === type && this.getSyntheticAtlasIsWc(task._id, task.value));
  }

  /** Whether a reward of any task can be claimed. */
  hasAtlasReward(): boolean {
    return skillSyntheticAtlasConfig
      .GetArrConfig()
      .some(({ _id, value }) => this.getSyntheticAtlasIsWc(_id, value));
  }

  /** Reports a card that was picked in battle, if a task counts it. */
  setSyntheticAtlasCount(cardId: number | string): void {
    const task = skillSyntheticAtlasConfig
      .GetArrConfig()
      .find(({ skillStrengthenID }) => String(skillStrengthenID) === String(cardId));
    if (task) this.task_setSyntheticAtlas(task._id, task.skillStrengthenID);
  }

  task_setSyntheticAtlas(id: string, skillId: string, callback?: () => void): void {
    if (!id || !skillId) return;
    NetworkClient.DoGamePostAsync(MsgNames.task_setSyntheticAtlas, { id, skillId }, (reply) => {
      if (reply.r !== 0) return;
      this.skillSyntheticAtlas = reply.SkillSyntheticAtlas ?? this.skillSyntheticAtlas;
      callback?.();
    });
  }

  task_getSyntheticAtlas(callback?: () => void): void {
    NetworkClient.DoGamePostAsync(MsgNames.task_getSyntheticAtlas, {}, (reply) => {
      if (reply.r !== 0) return;
      this.skillSyntheticAtlas = reply.SkillSyntheticAtlas;
      callback?.();
    });
  }

  task_pickSyntheticAtlasReward(id: string, callback?: () => void): void {
    postOnce(MsgNames.task_pickSyntheticAtlasReward, { id }, (reply) => {
      this.setSyntheticAtlasPickNum(id);
      Core.message.dispatchEvent('EquipCastleBtn');
      showGains(reply);
      callback?.();
    });
  }
}
