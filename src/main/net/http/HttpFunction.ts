/*
 * Turns request kinds into plain functions that screens call with the request's arguments and an
 * optional callback. Each entry of the table is built once by `send` or `sendFor`; calling it
 * creates a request and hands it to `C2S`. On success the main tasks named in `before` advance,
 * then the callback gets the reply or the part picked from it, then the tasks in `after` advance.
 * Nothing is kept between calls.
 */
import { Core } from '#main/core/Core';
import { C2S } from '#main/net/C2S';
import { MainTask, type MainTaskType } from '#main/net/contracts/tasks';
import type { RequestKind } from '#main/net/http/gameRequest';
import type { Success } from '#main/net/http/HttpBase';
import { HttpEquipList } from '#main/net/requests/HttpEquipList';
import * as equip from '#main/net/requests/HttpEquipPart';
import * as gem from '#main/net/requests/HttpGemstonePart';
import { HttpLookAD } from '#main/net/requests/HttpLookAD';
import * as skill from '#main/net/requests/HttpSkillPart';
import * as skin from '#main/net/requests/HttpSkinPart';
import * as wall from '#main/net/requests/HttpWallPart';

/** Main tasks that a successful request advances by one, before or after its callback runs. */
interface Tasks {
  /**
   * Announced ahead of the callback, so they go out even if the callback throws.
   */
  before?: readonly MainTaskType[];
  /**
   * Announced once the callback has returned; if it throws, they are skipped.
   */
  after?: readonly MainTaskType[];
}

/**
 * The callback's place is fixed behind all of the request's arguments, so an optional argument
 * that is left out still needs an undefined in its place when a callback follows.
 */
type Sender<A extends unknown[], R> = (...args: [...A, callback?: ((reply: R) => void) | null]) => void;

/** Wraps a request kind. The callback follows the request's arguments and is called only on success. */
function send<A extends unknown[], R>(kind: RequestKind<A, R>, tasks?: Tasks): Sender<A, R> {
  // The identity function as `pick` hands the callback the whole reply.
  return sendFor(kind, (reply) => reply, tasks);
}

/** The callback receives the value that `pick` extracts from the response. */
function sendFor<A extends unknown[], R, P>(
  kind: RequestKind<A, R>,
  pick: (reply: R) => P,
  { before = [], after = [] }: Tasks = {},
): Sender<A, P> {
  return (...given) => {
    // Pads the arguments to the full arity, so that the success callback added below lands in its
    // own position. With an arity of 2 and one argument given, this yields [a, undefined], and the
    // callback becomes the third argument.
    const args = Array.from({ length: kind.arity }, (_, i) => given[i]) as A;
    // With an arity of 2 this is the third value given. Null and undefined both mean that nobody
    // waits for the reply, but the tasks still advance.
    const callback = given[kind.arity] as ((picked: P) => void) | null | undefined;
    // `HttpBase` calls this after it has merged the reply into the player record, so the callback
    // can read the new state there.
    const success: Success<R> = ({ jsonData }) => {
      advance(before);
      callback?.(pick(jsonData));
      advance(after);
    };
    // Only a success callback is passed, so the caller isn't told of a refusal or a lost answer.
    // The cast is needed because the compiler can't match the spread arguments plus one more to
    // the parameters of `f`.
    C2S.c2h(kind.f(...args, ...([success] as [Success<R>])));
  };
}

function advance(types: readonly MainTaskType[]): void {
  // One message goes out per type, in list order. Upgrading a piece of gear therefore sends three,
  // each with a count of 1.
  for (const type of types) Core.message.dispatchEvent('OnTaskMgrSetMainTaskDate', { type, count: 1 });
}

/** The requests of the equipment, gem, skill, skin and wall screens. */
export const HttpFunction = {
  getEquipList: sendFor(HttpEquipList, ({ equipment }) => equipment),
  getMergerEquip: sendFor(equip.HttpGetEquipMosaic, ({ params }) => params),
  reqUpgradeEquip: send(equip.HttpEquipUpgrade, {
    after: [MainTask.gearLevels, MainTask.gearLevelsInAll, MainTask.gearLevelsRaised],
  }),
  reqUpgradeMaxEquip: send(equip.HttpAllEquipUpgrade, { after: [MainTask.gearLevels] }),
  reqMergerEquip: send(equip.HttpEquipMosaic),
  reqDisassembleEquip: send(equip.HttpEquipDisassemble, { before: [MainTask.dismantledGear] }),
  reqBreakEquip: send(equip.HttpEquipBreak),
  reqCleanEquip: send(equip.HttpEquipClean),
  reqCleanEquipConfirm: send(equip.HttpEquipCleanConfirm),
  reqLockEquip: send(equip.HttpLockEquip),
  reqEquipWashing: send(equip.HttpEquipWashing, { before: [MainTask.gearWashes] }),
  reqEquipReturnWashing: send(equip.HttpEquipWashingReturn),
  reqEquipWashingLock: send(equip.HttpEquipWashingLock),
  reqEquipUpdateQuality: send(equip.HttpEquipUpdateQuality),
  reqChangePlan: send(equip.HttpChangePlan),
  reqChangePlanName: send(equip.HttpSetPlanName),

  reqGemstoneList: sendFor(gem.HttpGemstoneList, (reply) => reply.gem),
  getMergerGems: sendFor(gem.HttpGemstoneSynthesisParams, ({ params }) => params),
  HttpGemstoneSynthesis: send(gem.HttpGemstoneSynthesis),
  reqMosaicGemstone: send(gem.HttpGemstoneWear),
  reqRemoveGemstone: send(gem.HttpGemstoneRemove),
  reqLockGemstone: send(gem.HttpGemstoneLock),
  reqReplaceGemstone: send(gem.HttpGemstoneReplace),
  reqWashingGemstone: send(gem.HttpGemstoneWashing),
  reqResetWashingGemstone: send(gem.HttpGemstoneWashingReturn),

  reqUpgradeSkillLevel: send(skill.HttpSkillUpgrade, { before: [MainTask.spellLevelsRaised] }),
  reqSkillSecretStudy: send(skill.HttpSkillSecretStudy),
  reqLookAD: send(HttpLookAD),

  reqSkinList: send(skin.HttpSkinList),
  reqActiveSkin: send(skin.HttpSkinActive),
  reqSkinUpgradeStar: send(skin.HttpSkinUpgradeStar),
  reqUseSkin: send(skin.HttpUseSkin),
  reqUseSkinSkill: send(skin.HttpUseSkinSkill),
  reqUnUseSkinSkill: send(skin.HttpUnUseSkinSkill),
  reqSetUseSkinSkillPlan: send(skin.HttpSetUseSkill),

  reqChangePiece: send(wall.HttpChangePiece),
  reqUseWallSkill: send(wall.HttpUseWallSkill),
  reqRemoveWallSkill: send(wall.HttpRemoveWallSkill),
  reqUpgradeWallSkillLevel: send(wall.HttpUpgradeWallSkill),
  reqUpgradeWallLevel: send(wall.HttpUpgradeWall, { before: [MainTask.wallLevels] }),
  reqWallInfo: send(wall.HttpWallInfo),
  reqUpgradeWallSkill: send(wall.HttpWallSkillUpgrade),
  reqUnLockWallSkin: send(wall.HttpUnLockWallSkin),
  reqChangeWallSkin: send(wall.HttpChangeWallSkin),
  reqRemoveWallSkin: send(wall.HttpRemoveWallSkin),
  reqUpgradeWallSkin: send(wall.HttpUpgradeWallSkin),
  reqWallSkinUseSkill: send(wall.HttpWallSkinUseSkill),
  reqWallSkinUnUseSkill: send(wall.HttpWallSkinUnUseSkill),
  reqSelectWallSkinSkillPlan: send(wall.HttpSelectWallSkinSkillPlan),
};
