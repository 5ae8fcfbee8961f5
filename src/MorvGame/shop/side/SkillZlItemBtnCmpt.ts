import type { Node } from '#engine/Node';
import type { Sprite } from '#engine/widgets/Sprite';
import { adRewardsAreFree } from '#game/battle/shopLink';
import { showSkillIcon } from '#game/hero/growthViews';
import { isSoldOut } from '#game/shop/side/SkillZlItemCmpt';
import { skillIsUnlocked } from '#main/core/common/CommonFunctionEx';
import { PayType, ShopType } from '#main/net/contracts/shop';
import { shopNewConfig } from '#main/tables/initConfig';
import { ExcelMSkillUnlock } from '#main/tables/skills/ExcelMSkillUnlock';
import { UICmpt } from '#main/ui/UICmpt';

/** Whether the player's level has unlocked a skill, and so its packs. */
export const isSkillOpen = (skill: number): boolean =>
  skillIsUnlocked(ExcelMSkillUnlock.Inst.getDataByUnlockSkills(skill)?.level ?? 0);

/** Whether the player can take a pack of the skill for nothing. */
export const hasFreePack = (skill: number): boolean =>
  isSkillOpen(skill) &&
  adRewardsAreFree() &&
  shopNewConfig
    .GetTypeArrConfig(ShopType.SkillPacks)
    .some((pack) => Number(pack.SPValue) === skill && pack.payType === PayType.Ad && !isSoldOut(pack));

/** A skill's tab in the shop of skill packs. */
export class SkillZlItemBtnCmpt extends UICmpt {
  declare _params: number;
  icon: Sprite;
  select: Node;
  lock: Node;
  red: Node;

  get Id(): number {
    return this._params;
  }

  override start(): void {
    this.show();
  }

  show(): void {
    this.select.active = false;
    this.lock.active = !isSkillOpen(this.Id);
    showSkillIcon(this.icon, this.Id);
    this.showBadge();
  }

  showBadge(): void {
    this.red.active = hasFreePack(this.Id);
  }

  onTap(): void {
    if (!this.lock.active) this.fun?.call(this.target);
  }
}
