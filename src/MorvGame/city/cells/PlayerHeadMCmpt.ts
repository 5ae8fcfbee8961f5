/*
 * Shows an avatar frame either as a list entry, with its "in use" mark and remaining time, or as a
 * reward without a time. The type field decides between them and also what a tap does: call the
 * callback or open the description card. Ownership comes from the player's frame list.
 */
import type { Node } from '#engine/Node';
import { screen } from '#engine/screen';
import type { Touch } from '#engine/Touch';
import type { Label } from '#engine/widgets/Label';
import type { Sprite } from '#engine/widgets/Sprite';
import { NOT_ENOUGH } from '#game/city/cells/cellParts';
import { headPicture, IN_LIST, NO_FRAME } from '#game/city/cells/PlayerHeadCmpt';
import { fromCentre } from '#game/city/tips/placement';
import { GameTime } from '#main/core/time/GameTime';
import { lang } from '#main/lang/Language';
import { SPlayer } from '#main/player/SPlayer';
import { openPanel } from '#main/ui/openPanel';
import { RES, UIe } from '#main/ui/RES';
import { UICmpt } from '#main/ui/UICmpt';

/** The `type` of a frame that is shown as a reward. */
export const AS_REWARD = 1;
export const FRAME_INFO_WIDTH = 725;
const SCREEN_MARGIN = 15;
const OWNED_COLOR = '#3e2712';

/** An avatar frame as an item. The parameter is the frame's id. */
export class PlayerHeadMCmpt extends UICmpt {
  declare _params: string | number | undefined;
  spr_head: Sprite;
  /** The "in use" mark. */
  ycd: Node;
  select: Node;
  lock: Node;
  headTime: Label;
  ycd_ts: Sprite;
  listType = 0;
  type = 0;

  override start(): void {
    this.show();
  }

  show(): void {
    const id = String(this._params ?? '');
    const isListed = this.listType === IN_LIST;
    // A player without a chosen frame has an empty frameId, which is matched to the NO_FRAME entry
    // so that this entry carries the mark.
    this.ycd.active = isListed && id === (SPlayer.Inst.frameId.value || NO_FRAME);
    this.lock.active = false;
    // The "no frame" entry needs no ownership check, so it returns early, unlocked and labelled as
    // permanent.
    if (isListed && id === NO_FRAME) {
      RES.loadImgUiAsync('HeadK/headIcon_1', this.spr_head);
      this.showTime(lang.format('Permanent'));
      return;
    }
    if (id) RES.loadImgUiAsync(`HeadK/${headPicture(id)}`, this.spr_head);
    const isReward = this.type === AS_REWARD;
    this.node.getChildByName('bg')!.active = isReward;
    this.headTime.node.active = !isReward;
    if (!isReward) this.showOwnership(id);
  }

  onTap(touch?: Touch): void {
    // Any type other than 0 opens the description, although just AS_REWARD changes the drawing.
    if (this.type) this.onItemInfo(touch);
    else this.fun?.call(this.target);
  }

  onItemInfo(touch?: Touch): void {
    if (!touch) return;
    // The second argument is half the room left beside the card, less the margin: a screen 1080
    // wide gives (1080 - 725) / 2 - 15 = 162.5.
    const { x, y } = fromCentre(this.node, (screen.width - FRAME_INFO_WIDTH) / 2 - SCREEN_MARGIN);
    // Half the cell's height is taken off y, so the card hangs from below the cell and does not
    // cover it.
    const params = [this._params, { x, y: y - this.node.height / 2 }];
    // Reward lists are pop-ups, which would cover a panel on the UI layer.
    openPanel(UIe.Prefab.playerHeadKInfo, params);
  }

  private showOwnership(id: string): void {
    // The lock depends on there being an entry at all. An endTime of 0 or less means permanent; a
    // later one is shown as the time left, so 5000 at a Now of 2000 passes on 3000.
    const owned = SPlayer.Inst.hGlobal.headerInfo.frameList.get(id);
    this.lock.active = !owned;
    if (owned && owned.endTime <= 0) this.showTime(lang.format('Permanent'));
    else if (owned && owned.endTime > GameTime.Now) {
      this.showTime(GameTime.GetResidueTime1(owned.endTime - GameTime.Now));
    } else this.showTime(lang.format('tipfactory'), NOT_ENOUGH);
  }

  /**
   * The colour is set on every call because the same label may still have the NOT_ENOUGH colour.
   */
  private showTime(text: string, color = OWNED_COLOR): void {
    this.headTime.string = text;
    this.headTime.color = color;
  }
}
