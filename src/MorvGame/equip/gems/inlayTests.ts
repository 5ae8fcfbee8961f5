import { isSeenInBag } from '#game/city/common/seenFlags';
import { UnLockMgr } from '#game/city/gates/UnLockMgr';
import { RedPointName } from '#game/redpoint/RedPointConst';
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

/** The badge of a gem in the bag: it would fill a socket or beat an inlaid gem. */
export function gemWaits(id: string, uid: string, slot: number): boolean {
  const offered = Morv.gemSystem.getGemstoneByUid(uid);
  if (!offered) return false;
  const sockets = socketsOf(slot);
  const isWeaker = ({ gem }: Socket) => !!gem && gem.quality < offered.quality;
  const same = sockets.find(({ gem }) => gem?.id === id);
  if (sockets.some(({ gem }) => isInitialSkill(gem))) {
    if (isInitialSkill(offered)) return !!same && isWeaker(same);
  } else if (isSlotFull(slot)) return same ? isWeaker(same) : sockets.some(isWeaker);
  else if (!same) return true;
  return isUnseenUpgrade(offered);
}

/** The badge of the gem tab. */
export function betterGemWaits(): boolean {
  const { gemSystem } = Morv;
  // Only a gem of an inlaid kind can qualify, which spares most of a large bag the full test.
  const inlaid = SPlayer.Inst.hGemstones.getInlayGems(Number(gemSystem.tmpPlanId));
  const kinds = new Set(
    inlaid.flatMap(({ id, uid }) => [id, gemSystem.getGemstoneByUid(uid ?? '')?.exclusive]),
  );
  return gemSystem.gemstoneList.some((gem) => kinds.has(gem.id) && gem.realCount > 0 && isUnseenUpgrade(gem));
}

function isUnseenUpgrade({ id, uid, equipPos }: NewGemstoneModel): boolean {
  return !isSeenInBag(uid) && judgeInlay(id, uid, equipPos).showRedPoint;
}

/** Whether every open socket of a slot holds a gem. */
export function isSlotFull(slot: number): boolean {
  const sockets = socketsOf(slot);
  const isFilled = (socket: number) => sockets.some(({ index, gem }) => index === socket && gem);
  return GEM_SOCKETS.every((socket) => isFilled(socket) || !isSocketOpen(slot, socket));
}
