import type { SpriteFrame } from '#engine/assets';
import { gameEvents } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import type { ProgressBar } from '#engine/widgets/ProgressBar';
import { Sprite } from '#engine/widgets/Sprite';
import { openSkillDetail } from '#game/castle/wall/openWallPanel';
import { showSkillPicture } from '#game/castle/wall/wallMarkup';
import {
  LAST_SKILL_LEVEL,
  piecePrice,
  SkillCategory,
  skillLevel,
  slotOf,
  type WallSkill,
} from '#game/castle/wall/wallRules';
import { canPay, owned } from '#game/city/items/purse';
import { Dispatcher } from '#main/core/events/Dispatcher';
import { EventNames } from '#main/core/events/EventNames';
import { Utils } from '#main/core/util/Utils';
import { textByKey } from '#main/lang/textByKey';
import { UICell } from '#main/ui/UICell';

/** A wall skill in the page's list, with its pieces towards the next level. */
export class WallNewCellCmpt extends UICell {
  declare _params: WallSkill;
  icon: Sprite;
  /** Shown while the skill sits in a slot. */
  select: Node;
  progress: ProgressBar;
  progressLabel: Label;
  /** The marks of the skill types. Type 2 shows the mark of type 1. */
  typeNode1: Node;
  typeNode2?: Node;
  typeNode3: Node;
  progressSprite: Sprite;
  /** The bar before and after the skill's activation. */
  progressSpriteFrame1: SpriteFrame;
  progressSpriteFrame2: SpriteFrame;
  lvLabel: Label;
  nameLabel: Label;
  /** Shown while the pieces suffice for another level. */
  upNode: Node;

  /** Also redraws, since pieces are earned while the page is hidden. */
  override onEnable(): void {
    this.listen(Dispatcher, EventNames.ITEM_MODIFIED, this.updateItems);
    this.listen(Dispatcher, EventNames.UPDATE_WALL, this.updateItems);
    this.listen(gameEvents, 'newDay', this.updateItems);
    this.show();
  }

  show(): void {
    const isAssist = this._params.skilltype === SkillCategory.Assist;
    this.typeNode1.active = !isAssist;
    this.typeNode3.active = isAssist;
    this.nameLabel.string = this._params.skillname;
    showSkillPicture(this._params, this.getComponent(Sprite)!, this.icon);
    this.updateItems();
  }

  updateItems(): void {
    const level = skillLevel(this._params.id);
    const price = piecePrice(this._params);
    this.progress.progress = canPay(price) ? 1 : owned(price.id) / price.count;
    this.progressLabel.string = `${Utils.propertyNumberToString(owned(price.id))}/${price.count}`;
    this.progressSprite.frame = level > 0 ? this.progressSpriteFrame2 : this.progressSpriteFrame1;
    this.select.active = slotOf(this._params) !== null;
    this.lvLabel.string = level > 0 ? textByKey('castle_book_tips_3', level) : '';
    this.upNode.active = canPay(price) && level < LAST_SKILL_LEVEL;
    this.updateGray();
  }

  updateGray(): void {
    for (const part of [this, this.icon]) Utils.setGray(part, skillLevel(this._params.id) === 0);
  }

  onTap(): void {
    openSkillDetail(this._params.id);
  }
}
