import { isSeenInBag } from '#game/city/common/seenFlags';
import { UnLockMgr } from '#game/city/gates/UnLockMgr';
import { RedPointName } from '#game/redpoint/RedPointConst';
import { GemId2TriggerId, REPLACING_GEMS } from '#game/rules/triggers/TriggerConfig';
import { Caption } from '#main/lang/codeTexts/Caption';
import { type ReadyText, ready } from '#main/lang/TextKey';
import { textByIndex } from '#main/lang/textByKey';
import { EGemAttrType, GEM_SOCKETS, TITLE_SOCKET } from '#main/player/equipment/EquipConst';
import type { NewGemstoneModel } from '#main/player/gems/NewGemstoneModel';
import { Morv } from '#main/player/Morv';
import { SPlayer } from '#main/player/SPlayer';

/** What can be done with a gem in a slot of the current plan. */
export interface InlayVerdict {
  canMosaic: boolean;
  isReplace: boolean;
  /** The socket that the gem would go into; 0 for none. */
  slotIndex: number;
  /** The gem is a better copy of an inlaid one. */
  showRedPoint: boolean;
  /** Why the gem is refused. */
  tips: ReadyText;
}

interface Socket {
  index: number;
  gem: NewGemstoneModel | undefined;
}

const SKILL_CLASS = 3;

const NOTHING: InlayVerdict = {
  canMosaic: false,
  isReplace: false,
  slotIndex: 0,
  showRedPoint: false,
  tips: ready(''),
};

/** Returns the sockets of a slot in the current plan, in order. */
export function socketsOf(slot: number): Socket[] {
  const { gemSystem } = Morv;
  return Array.from(
    gemSystem.getPlanGemstoneData(Number(gemSystem.tmpPlanId), slot) ?? [],
    ([index, { uid }]) => ({
      index,
      gem: uid ? gemSystem.getGemstoneByUid(uid) : undefined,
    }),
  );
}

export function isSocketOpen(slot: number, socket: number): boolean {
  return socket !== TITLE_SOCKET || UnLockMgr.checkRedModelIsUnlocked(RedPointName.GemFourthSlot, slot);
}

const isInitialSkill = (gem: NewGemstoneModel | undefined): boolean =>
  Number(gem?.getTypes(7)) === SKILL_CLASS && Number(gem?.getTypes(8)) === EGemAttrType.Skill;

/** Decides whether a gem can go into a slot, or into its socket `target`. */
export function judgeInlay(id: string, uid: string, slot: number, target?: number): InlayVerdict {
  const sockets = socketsOf(slot);
  const offered = Morv.gemSystem.getGemstoneByUid(uid);
  if (!sockets.length || !offered) return { ...NOTHING, isReplace: !!target };

  const same = sockets.find(({ gem }) => gem && (gem.id === id || gem.exclusive === id));
  const rivalSkill = isInitialSkill(offered) ? sockets.find(({ gem }) => isInitialSkill(gem)) : undefined;
  const refused = () => ({
    ...NOTHING,
    tips: textByIndex(rivalSkill ? Caption.oneInitialSkill : Caption.oneGemOfAKind),
  });

  if (same) {
    const isElsewhere = !rivalSkill && !!target && target !== same.index;
    if (isElsewhere || offered.quality <= same.gem!.quality) return refused();
    return {
      ...NOTHING,
      canMosaic: !rivalSkill && !!target,
      isReplace: true,
      slotIndex: same.index,
      showRedPoint: true,
    };
  }
  if (rivalSkill)
    return target === rivalSkill.index ? { ...NOTHING, isReplace: true, slotIndex: target } : refused();
  const slotIndex = target || (sockets.find(({ gem }) => !gem)?.index ?? 0);
  return { ...NOTHING, canMosaic: true, isReplace: !!target, slotIndex };
}

/**
 * The arrow of a gem in the bag: it would fill a socket or beat an inlaid gem. Having been seen doesn't matter,
 * since all copies of a gem share one uid.
 */
export function gemWaits(id: string, uid: string, slot: number): boolean {
  const offered = Morv.gemSystem.getGemstoneByUid(uid);
  if (!offered) return false;
  const sockets = socketsOf(slot);
  const same = sockets.find(({ gem }) => gem?.id === id);
  if (same) return isWeaker(same, offered);
  if (isMatterOfTaste(offered, sockets)) return false;
  return !isSlotFull(slot) || sockets.some((socket) => isWeaker(socket, offered));
}

/** The socket whose gem had best make way for a better one; 0 for none. */
export function outclassedSocket(offered: NewGemstoneModel, slot: number): number {
  const { showRedPoint, canMosaic, slotIndex } = judgeInlay(offered.id, offered.uid, slot);
  if (showRedPoint) return slotIndex;
  const sockets = socketsOf(slot);
  if (!canMosaic || !isSlotFull(slot) || isMatterOfTaste(offered, sockets)) return 0;
  const weaker = sockets.filter((socket) => isWeaker(socket, offered));
  return weaker.sort((a, b) => a.gem!.quality - b.gem!.quality)[0]?.index ?? 0;
}

const isWeaker = ({ gem }: Socket, offered: NewGemstoneModel) => !!gem && gem.quality < offered.quality;

/** Another first spell may suit the player less, whatever the gem's quality. */
const isMatterOfTaste = (offered: NewGemstoneModel, sockets: readonly Socket[]) =>
  REPLACING_GEMS.includes(GemId2TriggerId.get(offered.id) ?? 0) ||
  (isInitialSkill(offered) && sockets.some(({ gem }) => isInitialSkill(gem)));

/** The badge of the gem tab. */
export function betterGemWaits(): boolean {
  const { gemSystem } = Morv;
  // Only a gem of an inlaid kind can qualify, which spares most of a large bag the full test.
  const inlaid = SPlayer.Inst.hGemstones.getInlayGems(Number(gemSystem.tmpPlanId));
  const kinds = new Set(
    inlaid.flatMap(({ id, uid }) => [id, gemSystem.getGemstoneByUid(uid ?? '')?.exclusive]),
  );
  return gemSystem.gemstoneList.some(
    ({ id, uid, equipPos, realCount }) =>
      kinds.has(id) && realCount > 0 && !isSeenInBag(uid) && judgeInlay(id, uid, equipPos).showRedPoint,
  );
}

/** Whether every open socket of a slot holds a gem. */
export function isSlotFull(slot: number): boolean {
  const sockets = socketsOf(slot);
  const isFilled = (socket: number) => sockets.some(({ index, gem }) => index === socket && gem);
  return GEM_SOCKETS.every((socket) => isFilled(socket) || !isSocketOpen(slot, socket));
}
