/*
 * Shows what a draw gave, after the draw itself has been made. `show` turns the reward's items,
 * equipment, gems and heroes into one list of cells, `fillList` gives each a slot, and the
 * resulting finds go to `opening`, which animates them. The buttons appear once `opening` reports
 * that it is done, whether it ran through or was skipped. Drawing again is left to the opener,
 * reached through `fun` after this pop-up has begun to close.
 */
import type { Prefab } from '#engine/assets';
import { cloneNode } from '#engine/cloneNode';
import { FrameAnimation } from '#engine/motion/FrameAnimation';
import type { Node } from '#engine/Node';
import { Flow } from '#engine/widgets/Flow';
import { Label } from '#engine/widgets/Label';
import { Sprite } from '#engine/widgets/Sprite';
import { ItemCmpt } from '#game/city/cells/ItemCmpt';
import type { Cost } from '#game/city/items/purse';
import { equipmentReward, gemReward, itemReward, type Reward } from '#game/city/rewards/rewardCells';
import { GuideId } from '#game/guide/GuideId';
import { type BoxOpening, type Find, GREAT_QUALITY, LIGHTS } from '#game/shop/boxes/BoxOpening';
import { chestArt, leadToGemGuide, popLevel, showPrice, showStyle } from '#game/shop/boxes/boxViews';
import type { BoxReward, DrawSize } from '#game/shop/boxes/drawBox';
import { heroReward } from '#game/shop/boxes/heroReward';
import { type BoxRow, ShopBox } from '#game/shop/boxes/ShopBox';
import { playEffect } from '#main/core/audio/GlobalSoundCtrl';
import { Core } from '#main/core/Core';
import { RES } from '#main/ui/RES';
import { UICmpt } from '#main/ui/UICmpt';

export interface BoxRewardParams {
  reward: BoxReward;
  data: BoxRow;
  count?: DrawSize;
  isFree?: boolean;
}

export const SLOT_WIDTH = 192;
/** A list of at most this many rewards shrinks around them. */
const SHORT_LIST = 4;
const SINGLE_SCALE = 1.7;

/** Opens a box before the player's eyes and shows what the draw gave. */
export class BoxRewardPopCmpt extends UICmpt {
  declare _params: BoxRewardParams;
  /** Draws again; with `closeToo` it closes the opener instead. */
  declare fun: ((closeToo?: boolean) => void) | undefined;
  opening: BoxOpening;
  list1: Node;
  /** The template of a reward's place, whose child "prize" holds "halo", "cell" and "name". */
  slot: Node;
  /** The shut box, which carries the animation, and the open one. */
  icon: Sprite;
  openIcon: Sprite;
  /** The silhouette of a hero box. */
  jianying: Sprite;
  icon1: Sprite;
  /** The again button. */
  btn: Node;
  btnbox: Node;
  price: Label;
  /** Covers the screen during the opening, and skips it. */
  skipArea: Node;
  itemPrefab: Prefab;

  /**
   * Set when the opening ends and read by `onGB`.
   */
  private isGuided = false;

  override start(): void {
    playEffect('S24');
    this.show();
  }

  show(): void {
    const { reward, data, count = 1, isFree = false } = this._params;
    const box = new ShopBox(data);
    // Entries without a `uid` get no cell here.
    const heroes = Object.values(reward.heroList ?? {}).flatMap((hero) =>
      'uid' in hero ? heroReward(hero) : [],
    );
    this.showBox(box, heroes);
    // The price covers no more draws than are left, and never a negative number: a count of 1 with
    // 0 left is priced as 0 draws. The button below is hidden in that case.
    showPrice(this.price, this.icon1, box.priceOf(Math.max(0, Math.min(count, box.drawsLeft))));
    this.btn.active = !isFree && box.drawsLeft >= count;
    // The order matters: slots are dealt out in it, and among equally good great finds the first
    // is the one held up. Items with a negative count are dropped, while a count of 0 stays.
    const finds = this.fillList([
      ...(reward.items ?? []).filter((item) => item.count >= 0).map((item) => this.itemCell(item)),
      ...Object.values(reward.equipmentList ?? {}).map(equipmentReward),
      ...Object.values(reward.gemList ?? {}).map(gemReward),
      ...heroes,
    ]);
    this.opening.play(finds, () => {
      this.skipArea.active = false;
      this.btnbox.active = true;
      // Noted before closing, because `doClose` calls `leadToGemGuide` before `onGB` gets to its
      // check.
      this.isGuided = Core.guide.showingId === GuideId.drawGem;
    });
  }

  /** OK. */
  onGB(): void {
    // The guide goes on at the city's tabs, which the box's pop-up would cover.
    this.doClose();
    if (this.isGuided) this.fun?.call(this.target, true);
  }

  /** Again. */
  onTap(): void {
    this.doClose();
    this.fun?.call(this.target);
  }

  onSkip(): void {
    this.opening.skip();
  }

  /** The pop-up behind a free draw has nothing to offer, so it closes too. */
  override doClose(): void {
    // A second call while closing must not reach `fun` again.
    if (this.isClosing) return;
    super.doClose();
    leadToGemGuide();
    if (this._params.isFree) this.fun?.call(this.target, true);
  }

  private async showBox({ id, holdsHeroes }: ShopBox, heroes: readonly Reward[]): Promise<void> {
    // Without heroes this is -Infinity, so it is used only after the length check below.
    const best = Math.max(...heroes.map(({ quality }) => quality));
    this.icon.node.setScale(0.5);
    RES.loadImgUiAsync(chestArt(id), this.icon);
    RES.loadImgUiAsync(`${chestArt(id)}_open`, this.openIcon);
    this.jianying.node.active = holdsHeroes;
    if (holdsHeroes)
      RES.loadImgUiAsync(heroes.length ? `Shop/jianyingb${best}` : `Shop/jianying${id}`, this.jianying);
    const clip = await RES.loadAnimAsync(showStyle[id].rewardClip);
    // The pop-up may have been destroyed while the clip was loading.
    if (!clip || !this.isValid) return;
    const animation = this.icon.getComponent(FrameAnimation)!;
    animation.play(animation.addClip(clip).name);
  }

  private itemCell(item: Cost): Reward {
    const createCell = (use: (cell: Node) => void) => {
      const node = this.itemPrefab.create();
      node.getComponent(ItemCmpt)!.showReward(item.id, item.count);
      use(node);
    };
    // Keeps the name and quality of `itemReward`, but swaps in a cell made from this pop-up's own
    // prefab.
    return { ...itemReward(item), createCell };
  }

  private fillList(rewards: readonly Reward[]): Find[] {
    this.list1.destroyAllChildren();
    const finds = rewards.map((reward) => this.addSlot(reward));
    if (finds.length === 1) this.list1.setScale(SINGLE_SCALE);
    // Three rewards make the list 3 * 192 = 576 wide; a longer list than the limit keeps the width
    // it has. The layout is updated at once so that the slots' positions match the new width.
    if (finds.length <= SHORT_LIST) {
      this.list1.width = SLOT_WIDTH * finds.length;
      this.list1.getComponent(Flow)!.updateLayout();
    }
    return finds;
  }

  private addSlot({ name, quality, createCell }: Reward): Find {
    const slot = cloneNode(this.slot);
    const prize = slot.getChildByName('prize')!;
    const halo = prize.getChildByName('halo')!;
    const caption = prize.getChildByName('name')!.getComponent(Label)!;
    // Qualities start at 1, and those above the last light share it: 4 gives index 3, while 9
    // gives 6.
    const index = Math.min(quality, LIGHTS.length) - 1;
    slot.active = true;
    halo.active = quality >= GREAT_QUALITY;
    for (const sprite of halo.getComponentsInChildren(Sprite)) sprite.color = LIGHTS[index];
    caption.string = name;
    caption.color = popLevel[index];
    this.list1.addChild(slot);
    // A cell may arrive after its slot is gone, and would then belong to no parent, so it is
    // destroyed.
    createCell((cell) => (slot.isValid ? prize.getChildByName('cell')!.addChild(cell) : cell.destroy()));
    return { slot, prize, caption, quality };
  }
}
