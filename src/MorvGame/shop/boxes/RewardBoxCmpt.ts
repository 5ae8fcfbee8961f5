/*
 * Shows one treasure box and runs draws from it, or stands behind the reward of an ad draw. The
 * params decide this in start(): a FreeDraw brings its reward along and hides the draw buttons,
 * odds and wish bottle. A paid draw goes from draw() through drawBox to present(), which parks the
 * reward in fields and lets shopBoxReward() open the reward pop-up. Closing that one leads to
 * onRewardClosed(), which closes this pop-up too or draws again. Prices, odds and limits are read
 * afresh from the ShopBox whenever show() runs.
 */
import type { Prefab } from '#engine/assets';
import { gameEvents } from '#engine/EventBus';
import { FrameAnimation } from '#engine/motion/FrameAnimation';
import type { Node } from '#engine/Node';
import type { Button } from '#engine/widgets/Button';
import type { Label } from '#engine/widgets/Label';
import type { ProgressBar } from '#engine/widgets/ProgressBar';
import type { RichText } from '#engine/widgets/RichText';
import type { Sprite } from '#engine/widgets/Sprite';
import {
  chestArt,
  hideBehindHeroInfo,
  leadToGemGuide,
  popLevel,
  showPrice,
  showStyle,
  showWishGauge,
  vaultArt,
} from '#game/shop/boxes/boxViews';
import { AGAIN_DELAY, type BoxReward, type DrawSize, drawBox } from '#game/shop/boxes/drawBox';
import { type BoxRow, qualityName, ShopBox } from '#game/shop/boxes/ShopBox';
import { ShopRewardBoxTipCmpt } from '#game/shop/boxes/ShopRewardBoxTipCmpt';
import { showSoldOutStamp, showWord } from '#game/shop/wordArt';
import { playEffect } from '#main/core/audio/GlobalSoundCtrl';
import { lang } from '#main/lang/Language';
import { TEN } from '#main/player/boxKinds';
import { systemConfigs } from '#main/tables/initConfig';
import { openPanel } from '#main/ui/openPanel';
import { RES, UIe } from '#main/ui/RES';
import { UICmpt } from '#main/ui/UICmpt';

/** The result of an ad draw, for which the pop-up is only a backdrop. */
export interface FreeDraw {
  data: BoxRow;
  itemlist?: BoxReward;
  isFree: true;
}

/** The pop-up of one treasure box: its odds, its guarantee, its wish bottle and the two draw buttons. */
export class RewardBoxCmpt extends UICmpt {
  declare _params: BoxRow | FreeDraw;
  itemName: Label;
  buyPrice1: Label;
  buyPrice10: Label;
  /** What ten draws add to the wish bottle. */
  WishBottlescore: Label;
  wishNum: Label;
  /** The caption of the large draw. */
  times: RichText;
  icon1: Sprite;
  icon10: Sprite;
  box_icon: Sprite;
  vault: Sprite;
  title: Sprite;
  light: Sprite;
  wishTitle: Sprite;
  soldout: Sprite;
  /** The odds. */
  list: Node;
  /** Holds the box, and has an animation. */
  centent: Node;
  /** The glow. */
  guang: Node;
  btnlist: Node;
  /** The silhouette of a hero box. */
  jianying: Node;
  wishM: Node;
  wishBox: Node;
  /** Opens the odds notice of a hero box. */
  gl_btn: Node;
  btn1: Button;
  btn10: Button;
  progress: ProgressBar;
  shopRewardBoxTipPrefab: Prefab;
  shopRewardBoxTip1Prefab: Prefab;

  isFree = false;
  reward: BoxReward = {};
  /** A draw's reward is waiting to be shown. */
  playDH = false;
  /** The size of the last draw. */
  click_btn: DrawSize = 1;
  private box: ShopBox;

  override onLoad(): void {
    hideBehindHeroInfo(this);
  }

  override onEnable(): void {
    // shopBoxReward is reached from here and directly from present(). The playDH flag lets the
    // first of the two calls open the reward pop-up and makes the other return at once.
    this.listen(this.centent.getComponent(FrameAnimation)!.events, 'finished', this.shopBoxReward);
  }

  override start(): void {
    this.listen(gameEvents, 'newDay', this.show);
    const params = this._params;
    this.box = new ShopBox('data' in params ? params.data : params);
    // Has to be set before show(), which hides the odds and buttons by it.
    this.isFree = 'isFree' in params;
    // The zero is appended as text: a configured 2 reads 20%, and a missing or zero value reads
    // 10%.
    this.WishBottlescore.string = lang.format('wishJia1', { val: `${systemConfigs.WishBottlescore || 1}0%` });
    this.show();
    if ('isFree' in params) this.present(params.itemlist ?? {});
  }

  show(): void {
    const { box } = this;
    RES.loadAnimAsync(showStyle[box.id].openClip);
    this.jianying.active = this.gl_btn.active = box.holdsHeroes;
    this.itemName.string = box.name;
    this.title.node.active = !box.holdsHeroes;
    this.light.color = popLevel[box.guarantee - 1];
    showWord(this.title, showStyle[box.id].title);
    showSoldOutStamp(this.soldout);
    RES.loadImgUiAsync(chestArt(box.id), this.box_icon);
    RES.loadImgUiAsync(`${vaultArt(box.id)}_pop`, this.vault);
    showWishGauge(this, box.id);
    this.showButtons();
    this.showOdds();
    this.list.active = this.wishBox.active = !this.isFree;
  }

  onUseItem1(): void {
    this.draw(1);
  }

  onUseItem10(): void {
    this.draw(TEN);
  }

  /** Hands the pending reward to the reward pop-up. */
  shopBoxReward(): void {
    if (!this.playDH) return;
    this.playDH = false;
    // A paid draw can move the prices, the draws left and the guarantee, so they are redrawn
    // behind the reward pop-up.
    if (!this.isFree) this.show();
    const { reward, isFree, click_btn: count } = this;
    openPanel(
      UIe.Prefab.boxRewardPop,
      { reward, data: this.box.row, count, isFree },
      { onDone: this.onRewardClosed, owner: this },
    );
    // Replaced rather than emptied, because the params just handed to the reward pop-up refer to
    // the old object.
    this.reward = {};
  }

  onTapWish(): void {
    const refresh = () => {
      this.fun?.call(this.target);
      if (this.isValid) this.show();
    };
    openPanel(UIe.Prefab.shopWishPop, this.box.id, { onDone: refresh });
  }

  onHeroGl(): void {
    if (this.box.holdsHeroes) openPanel(UIe.Prefab.shopHeroGL, this.box.id);
  }

  override doClose(): void {
    // Refuses to close while a reward is still parked, since closing would lose it before the
    // reward pop-up takes it over.
    if (this.playDH) return;
    leadToGemGuide();
    super.doClose();
  }

  /**
   * The callbacks may arrive after this pop-up is gone, so whatever touches its nodes checks
   * isValid first. The button is disabled from onSent until the draw returns or fails, which keeps
   * a second tap from sending it again.
   */
  private draw(size: DrawSize): void {
    const button = size === 1 ? this.btn1 : this.btn10;
    const release = () => {
      if (this.isValid) button.interactable = true;
    };
    const onDrawn = (reward: BoxReward) => {
      release();
      if (this.isValid) {
        playEffect('S26');
        this.present(reward);
        return;
      }
      // The pop-up was closed meanwhile, but the player has paid and still sees what came.
      openPanel(UIe.Prefab.boxRewardPop, { reward, data: this.box.row, count: size, isFree: true });
      // This path skips present(), so the opener's callback is made here instead.
      this.fun?.call(this.target);
    };
    const onSent = () => {
      this.click_btn = size;
      if (this.isValid) button.interactable = false;
    };
    drawBox(this.box, size, { onSent, onDrawn, onFailed: release });
  }

  private present(reward: BoxReward): void {
    // Raised before shopBoxReward(), which returns early without it.
    this.playDH = true;
    this.reward = reward;
    this.shopBoxReward();
    this.fun?.call(this.target);
  }

  private onRewardClosed(closeToo = false): void {
    if (!this.isValid) return;
    // The reward pop-up passes true to close this one as well. Otherwise the last draw is repeated
    // at the same size after AGAIN_DELAY.
    if (closeToo) this.doClose();
    else this.scheduleOnce(() => this.draw(this.click_btn), AGAIN_DELAY);
  }

  private showButtons(): void {
    const { box } = this;
    // Clamped to between 0 and ten. With 3 draws left the large draw is captioned and priced for
    // 3, yet its button stays hidden because it needs a full ten. No draw yet today means infinity
    // and so ten, while a used-up limit gives 0 and shows the stamp.
    const most = Math.max(0, Math.min(TEN, box.drawsLeft));
    showPrice(this.buyPrice1, this.icon1, box.priceOf(1));
    showPrice(this.buyPrice10, this.icon10, box.priceOf(most));
    this.times.string = lang.format('times10', { val: most });
    this.btn1.node.active = !this.isFree && most > 0;
    this.btn10.node.active = !this.isFree && most === TEN;
    this.soldout.node.active = !this.isFree && most === 0;
  }

  private showOdds(): void {
    const { odds, guarantee, drawsToGuarantee, holdsHeroes, kindWord } = this.box;
    this.list.destroyAllChildren();
    for (const { quality, weight, name, heroSpecial } of odds) {
      const title = heroSpecial ? lang.format('sLevel') + name : name;
      ShopRewardBoxTipCmpt.addTo(this.list, this.shopRewardBoxTipPrefab).showRate(
        title,
        weight,
        popLevel[quality - 1],
      );
    }
    // A box counter of 4 gives 11 - 4 = 7 draws to go. The line is added after the loop so that it
    // follows the odds.
    const count = lang.format(holdsHeroes ? 'sybd2' : 'sybd', { val: drawsToGuarantee });
    const prize = lang.format('sybd1', {
      val2: popLevel[guarantee - 1],
      val3: qualityName(guarantee),
      val4: kindWord,
    });
    ShopRewardBoxTipCmpt.addTo(this.list, this.shopRewardBoxTip1Prefab).titleLabel.string =
      `${count}  ${prize}`;
  }
}
