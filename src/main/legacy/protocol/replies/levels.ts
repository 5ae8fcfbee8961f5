/*
 * Reads the results of battles, sweeps and chapter rewards, and updates the stored levels where a
 * response changes them. Most reward lists are built anew for each response, so a screen can keep
 * one; the upgrade in battle instead refills its two lists in place.
 */
import { protocol_id } from '#main/legacy/protocol/protocol_id';
import { at, fresh, quadruples, refilled, triples } from '#main/legacy/protocol/replies/fields';
import { answers, reply } from '#main/legacy/protocol/replies/reply';
import type { SLevelData } from '#main/player/older/records/SLevels';
import { SPlayer } from '#main/player/SPlayer';

@answers(protocol_id.FIGHT_LEVEL)
export class SCFightLevel extends reply(
  { levelId: at(0, 0), rewardsInCurrentLevel: fresh(triples, 1), rewardsInNextLevel: fresh(triples, 2) },
  { logsBody: true },
) {}

@answers(protocol_id.FIGHT_LEVEL_GIFT)
export class SCFightEnd extends reply(
  { levelId: at(0, 0), pass: at(1, false), star: at(2, 0), rewards: fresh(triples, 3) },
  { logsBody: true },
) {
  override store(): void {
    console.log('[SCFightEnd>parsingData]>>', this.levelId, this.pass, this.star);
  }
}

/** The rewards change with each level that the hero gains in battle. */
@answers(protocol_id.MSG_LOGIC_FIGHT_LEVEL_UPGRADE)
export class SCFightLevelUpgrade extends reply({
  levelId: 0,
  dropIdx: 1,
  rewardsInCurrentLevel: refilled(triples, 2),
  rewardsInNextLevel: refilled(triples, 3),
}) {}

@answers(protocol_id.SWEEP_LEVEL)
export class SCSweepLevel extends reply(
  { level: 0, times: 1, aaaa: 2, items: fresh(quadruples, 3) },
  { logsBody: true },
) {}

@answers(protocol_id.MSG_LOGIC_LEVEL_START_AWARD)
export class SCLevelStarAward extends reply({
  levelId: at<number>(0),
  star: 1,
  awards: fresh(quadruples, 2),
  starAwardBitmap: at<number>(3),
}) {
  override store(): void {
    // The level is found by the id in this response. If the player has no data for it, the bitmap
    // is dropped and only the fields keep it.
    SPlayer.Inst.levels.getLevelDataById(this.levelId)?.updateStarAwardBitmap(this.starAwardBitmap);
  }
}

@answers(protocol_id.MSG_LOGIC_NOTIFY_LEVEL_INFO)
export class SCNotifyLevelInfo extends reply({}) {
  levelData: SLevelData | undefined;

  override store(body: readonly unknown[][]): void {
    const { levels } = SPlayer.Inst;
    // The id is the first element of the first record: [[12, 3], []] gives 12. `Number` also
    // accepts an id that arrives as text. An empty body throws here, before any level is changed.
    const id = Number(body[0][0]);
    levels.updateLevelDataById(id, body);
    // Must follow the update, so that a level first created by it is found too.
    this.levelData = levels.getLevelDataById(id);
  }
}

@answers(protocol_id.MSG_LOGIC_GET_CHAPTER_PASS_GIFT)
export class SCGetChapterPassGift extends reply({ _firstChapterPassGiftIndex: 0, _rewardData: 1 }) {}

/**
 * The empty list stands only until the first response. After that a missing element reads as
 * undefined.
 */
@answers(protocol_id.MSG_LOGIC_REVOLT_ROAD_STAGE)
export class SCCRequestRevoltRoadStage extends reply({ m_iIndex: at(0, 0), m_stReward: at(1, []) }) {}

@answers(protocol_id.MSG_LOGIC_REVOLT_ROAD_TASK)
export class SCCRequestRevoltRoadTask extends reply({
  m_iType: at(0, 0),
  m_iIndex: at(1, 0),
  m_stRewards: at(2, []),
}) {}
