/*
 * Asks the server to raise the whole plan in one request, then works out what happened by
 * comparing slot levels. The levels and the attack have to be read before the request goes out,
 * because the answer is judged against them. If a level differs, the level-up panel opens;
 * otherwise a toast gives the reason. In both cases the attack and the badges are refreshed.
 */
import { owned } from '#game/city/items/purse';
import { isBelowLimit, materialOf, nextLevel } from '#game/equip/upgrade/costs';
import { isRepeatedTap } from '#game/equip/upgrade/isRepeatedTap';
import { openLevelUp } from '#game/equip/upgrade/openLevelUp';
import { Core } from '#main/core/Core';
import { lang } from '#main/lang/Language';
import type { ReadyText } from '#main/lang/TextKey';
import { textByKey } from '#main/lang/textByKey';
import { HttpFunction } from '#main/net/http/HttpFunction';
import { LogicFormula } from '#main/player/formulas/LogicFormula';
import { Morv } from '#main/player/Morv';

/** The slot levels of the current plan, by the uid of the piece worn. */
export type SlotLevels = Map<string, number>;

/**
 * Without a plan to read, the map is empty, so a comparison finds no change.
 */
export function slotLevels(): SlotLevels {
  const worn = Morv.hEquipSystem.getEquipBySchemeIndex(Number(Morv.gemSystem.tmpPlanId));
  return new Map(Array.from(worn?.values() ?? [], ({ uid, level }) => [uid, level]));
}

/** Raises every slot as far as the player can pay, and shows what rose. */
export function upgradeAllSlots(): void {
  if (isRepeatedTap('upgradeAll')) return;
  const before = slotLevels();
  const oldAttack = LogicFormula.calculateTotalAttack();
  HttpFunction.reqUpgradeMaxEquip('', () => allEquipMaxLevel(before, oldAttack));
}

function allEquipMaxLevel(before: SlotLevels, oldAttack: number): void {
  const after = slotLevels();
  // A uid that is missing from `before` also counts as a change, since its old level reads as
  // undefined.
  if ([...after].some(([uid, level]) => level !== before.get(uid))) openLevelUp(before, after, oldAttack);
  else Core.gui.toast(whyNothingRose());
  announceAttack(oldAttack);
}

function whyNothingRose(): ReadyText {
  const worn = Morv.hEquipSystem.getEquipBySchemeIndex(Number(Morv.gemSystem.tmpPlanId));
  const below = [...(worn?.values() ?? [])].filter(isBelowLimit);
  if (!below.length) return lang.format('forgeAllAtLimit');
  // Nothing rose, so one piece whose material suffices is enough to put it down to coins: 40 held
  // for 30 needed passes, and so does 30 for 30.
  const lacksOnlyCoins = below.some(
    (piece) => owned(materialOf(piece.equipPos)) >= nextLevel(piece).material,
  );
  return lacksOnlyCoins ? textByKey('castle_book_tips_18') : lang.format('forgeNoDrawings');
}

/** Refreshes the page's attack and badges, and plays the rise of combat power. */
export function announceAttack(oldAttack: number): void {
  Core.message.dispatchEvent('UpdateEquipUIAttack', { oldAttack });
  Core.message.dispatchEvent('EquipRootBtn');
  LogicFormula.calculateTotalCE(true);
}
