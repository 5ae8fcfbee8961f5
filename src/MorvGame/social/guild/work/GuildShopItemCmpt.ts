/*
 * Draws one offer from its table row, the player's purchase record and the guild's level, then
 * buys it on a tap. The row in _params is fixed; a successful purchase redraws the cell from the
 * updated state and then runs the callback it was given.
 */
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import type { Sprite } from '#engine/widgets/Sprite';
import type { ItemCmpt } from '#game/city/cells/ItemCmpt';
import { GuildMgr } from '#game/social/guild/GuildMgr';
import { lang } from '#main/lang/Language';
import { LimitType } from '#main/net/contracts/shop';
import { SPlayer } from '#main/player/SPlayer';
import { itemConfigs } from '#main/tables/initConfig';
import type { ConfigRow } from '#main/tables/store/ConfigRow';
import { TipsMgr } from '#main/ui/notices/TipsMgr';
import { UICmpt } from '#main/ui/UICmpt';

/** An offer of the guild shop. Its callback runs after a purchase. */
export class GuildShopItemCmpt extends UICmpt {
  declare _params: ConfigRow<'GuildShop'>;
  bg: Sprite;
  itemNode: ItemCmpt;
  itemNameLabel: Label;
  itemLimitLabel: Label;
  buyBtn: Node;
  buyBtnLabel: Label;
  /** The sold-out mark. */
  pickedNode: Node;
  lockNode: Node;
  lockLabel: Label;

  override start(): void {
    this.show();
  }

  show(): void {
    const { _id, itemID, count, price, limitType, times, guildLevel } = this._params;
    // An offer with no purchase record counts as unbought. With times at 5, no record leaves 5,
    // and a recorded count of 2 leaves 3.
    const left = times - (SPlayer.Inst.playerInfo.global.guildShop[_id]?.count ?? 0);
    const isLocked = GuildMgr.Instance.level < guildLevel;
    this.itemNode.showReward(itemID, count);
    this.itemNameLabel.string = itemConfigs.GetConfig(itemID)?.name ?? '';
    this.itemLimitLabel.string = `${lang.format(limitType === LimitType.daily ? 'mrxg' : 'mzxg')}${left}/${times}`;
    this.buyBtnLabel.string = String(price);
    this.lockLabel.string = lang.format('ghjs', guildLevel);
    this.bg.grayscale = this.lockNode.active = isLocked;
    // The lock outranks the sold-out mark, so a cell shows exactly one of three states: locked,
    // sold out, or open with its button and limit text.
    this.pickedNode.active = !isLocked && left <= 0;
    this.buyBtn.active = this.itemLimitLabel.node.active = !isLocked && left > 0;
  }

  onTap(): void {
    const guilds = GuildMgr.Instance;
    if ((guilds.getSelf()?.GCoin ?? 0) < this._params.price) {
      TipsMgr.show('NoItem');
      return;
    }
    guilds.sendShopBuy(this._params._id, () => {
      // The list may be refilled or closed before the reply comes, and a destroyed cell must not
      // touch its labels.
      if (!this.isValid) return;
      this.show();
      this.fun?.call(this.target);
    });
  }
}
