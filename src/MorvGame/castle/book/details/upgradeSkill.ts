/*
 * Takes a skill from the tap on its upgrade button to the new record. upgradeSkill turns away
 * impossible or repeated requests and asks for confirmation where due, check compares the costs
 * with what the player owns and sends the request, and applySkillLevel writes the reply into the
 * player's data and tells the rest of the game.
 */
import { CommonDoubleDialog } from '#game/city/dialogs/CommonDoubleDialog';
import { ItemSourceHelper } from '#game/city/items/ItemSourceHelper';
import { SmartGiftPushMgr } from '#game/recharge/push/SmartGiftPushMgr';
import { RedPointEventName } from '#game/redpoint/RedPointConst';
import { CoinOfferKind } from '#game/shop/coinOffer';
import { ShopManager } from '#game/shop/ShopManager';
import { Core } from '#main/core/Core';
import { EEventName } from '#main/core/events/EEventName';
import { features } from '#main/core/features';
import { StringUtil } from '#main/core/util/StringUtil';
import { textByKey } from '#main/lang/textByKey';
import { MainTask } from '#main/net/contracts/tasks';
import { HttpFunction } from '#main/net/http/HttpFunction';
import { isAwaiting } from '#main/net/spendGuard';
import { LogicFormula } from '#main/player/formulas/LogicFormula';
import { Item } from '#main/player/items/Item';
import { Morv } from '#main/player/Morv';
import type { ItemList, SkillRecord } from '#main/player/records';
import type { SkillModel } from '#main/player/skills/SkillModel';
import { isAtTopLevel, upgradeCost } from '#main/player/skills/skillGrowth';
import { ExcelMItem } from '#main/tables/items/ExcelMItem';

/** Holds the date on which the player switched the confirmation off. */
const SILENCED_ON = 'ShowTipOfTheDaySkillUpgrade';
/**
 * A skill at level 4 is raised without a question, while one at level 5 is asked about.
 */
const FIRST_CONFIRMED_LEVEL = 5;

/** Raises a skill by one level, after asking where that is due. `onRaised` runs once the record has it. */
export function upgradeSkill(skill: SkillModel, onRaised: () => void): void {
  if (isAtTopLevel(skill.id, skill.level)) {
    Core.gui.toast(textByKey('castle_book_tips_15'));
    return;
  }
  // Ignores a second tap while the first request is under way, which could otherwise pay twice.
  if (isAwaiting('skill_upgrade')) return;
  const today = StringUtil.format(new Date(), 'yyyy-MM-dd');
  // The stored date stops matching on the next day, so the question comes back by itself.
  if (skill.level < FIRST_CONFIRMED_LEVEL || Core.storage.get(SILENCED_ON) === today) {
    check(skill, onRaised);
    return;
  }
  const { needCoin, needNum } = upgradeCost(skill);
  const scroll = ExcelMItem.Inst.getDataById(skill.excelSkillUpgradeConsumption.drawing);
  CommonDoubleDialog.open((dialog) => {
    dialog.showTipOfTheDay();
    dialog.init(skill.id, scroll?.getIconSprite() ?? '', needCoin, needNum, (_id, isSilenced) => {
      if (isSilenced) Core.storage.set(SILENCED_ON, today);
      check(skill, onRaised);
    });
  });
}

/** Applies the reply of an upgrade or of secret research to the player's record. */
export function applySkillLevel({ items, skillInfo }: { items?: ItemList; skillInfo: SkillRecord }): void {
  // Items and record are updated before the events go out, so that listeners read the new amounts
  // and level.
  Morv.itemSystem.updateItem(items ?? {});
  Morv.skillSystem.skillUpgradeResult(skillInfo);
  Core.message.dispatchEvent(EEventName.event_skill_level_up, Number(skillInfo.id));
  Core.message.dispatchEvent(RedPointEventName.EquipCastleBtn);
  LogicFormula.calculateTotalCE(true);
  features.mainTasks.setMainTaskDate(MainTask.spellLevels, 1);
}

function check(skill: SkillModel, onRaised: () => void): void {
  // Read again instead of taken from the dialog, as the amounts may change while it is open.
  const { curCoin, needCoin, curNum, needNum } = upgradeCost(skill);
  const { species, drawing } = skill.excelSkillUpgradeConsumption;
  // Coins come first: if both costs are short, only the coins are dealt with. Owning exactly the
  // cost is enough.
  if (needCoin > curCoin) {
    // Reports the lack only if no offer was shown.
    const afterOffer = (wasShown: boolean) => wasShown || showLack(species || Item.coins);
    ShopManager.Instance.checkCoinAd(CoinOfferKind.Shortage, afterOffer);
  } else if (needNum > curNum) {
    showLack(drawing);
  } else {
    HttpFunction.reqUpgradeSkillLevel(skill.id, (reply) => {
      // Precedes onRaised, which redraws from the record.
      applySkillLevel(reply);
      onRaised();
      SmartGiftPushMgr.Instance.recordSkillUpgradeSuccess();
    });
  }
}

function showLack(itemId: string): void {
  ItemSourceHelper.showItemLack(itemId);
  SmartGiftPushMgr.Instance.recordSkillLack();
}
