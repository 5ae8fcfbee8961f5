import { storage } from '#engine/system';
import { bestFirst } from '#game/equip/cells/equipRules';
import { Caption } from '#main/lang/codeTexts/Caption';
import { lang } from '#main/lang/Language';
import { textByIndex } from '#main/lang/textByKey';
import type { EquipBackpack } from '#main/player/equipment/EquipBackpack';
import { SPlayer } from '#main/player/SPlayer';

/** Pieces up to this grade and quality are preselected. 0 sets no limit, but two zeros select nothing. */
export interface Preselection {
  grade: number;
  quality: number;
}

const storageKey = () => `equipDecompose${SPlayer.Inst.id}`;

export function savedPreselection(): Preselection {
  const [, grade = 1, quality = 1] = /^(\d+)_(\d+)$/.exec(storage.getItem(storageKey()) ?? '') ?? [];
  return { grade: Number(grade), quality: Number(quality) };
}

export function savePreselection({ grade, quality }: Preselection): void {
  storage.setItem(storageKey(), `${grade}_${quality}`);
}

export function isPreselected(piece: EquipBackpack, { grade, quality }: Preselection): boolean {
  if (!grade && !quality) return false;
  return (!grade || piece.grade <= grade) && (!quality || piece.quality <= quality);
}

/** Returns the spare pieces that aren't locked or worn in another plan, best first. */
export function dismantlable(pieces: Iterable<EquipBackpack>): EquipBackpack[] {
  const { equipmentList } = SPlayer.Inst.hEquipments;
  const isHeld = ({ uid }: EquipBackpack) => (equipmentList.get(uid)?.count.value ?? 0) > 0;
  return [...pieces]
    .filter((piece) => !piece.isLock && isHeld(piece) && piece.count > 0 && !piece.isUse)
    .sort(bestFirst);
}

/** The shards that one copy of each piece gives. */
export const shardYield = (pieces: Iterable<EquipBackpack>): number =>
  [...pieces].reduce((sum, { attrConfig }) => sum + (attrConfig?.disassemble ?? 0), 0);

/** Names a filter's limit, given the name of the limit itself. */
function upTo(limit: number, name: string): string {
  if (limit === 0) return lang.format('null');
  return limit === 1 ? name : lang.format('jie2', { val: name });
}

export const gradeText = (grade: number): string => upTo(grade, lang.format('jie', { val: grade }));

export const qualityText = (quality: number): string => upTo(quality, textByIndex(Caption.quality, quality));

export const qualityCaption = (quality: number): string =>
  textByIndex(Caption.quality, upTo(quality, String(quality)));
