/*
 * Shows the hand of three slots, the refresh button and the skills taken so far, and leaves the
 * decisions to its controller. Loading pauses the battle outside team raids, connects the message
 * and the button, and then has the controller deal. The refresh count follows in start and is read
 * at each tap. After a pick the controller calls celebrate, and closes the screen once the cards
 * have finished their tweens.
 */
import { widgetOf } from '#engine/layout';
import { tween } from '#engine/motion/Tween';
import type { Node } from '#engine/Node';
import { Label } from '#engine/widgets/Label';
import { Combat } from '#game/battle/Combat';
import { CardScreen } from '#game/battle/cards/CardScreen';
import type { CCardModel } from '#game/battle/cards/CCardModel';
import { CCardSelectCtrl } from '#game/battle/cards/select/CCardSelectCtrl';
import { showTakenSkills } from '#game/battle/cards/takenSkills';
import { canClaimAdRewards, playsVideos } from '#game/shop/ads';
import { offerSpecialCard } from '#game/shop/monthCards';
import { Core } from '#main/core/Core';
import { BtnUtil } from '#main/core/view/BtnUtil';
import { textByKey } from '#main/lang/textByKey';
import { Morv } from '#main/player/Morv';

/** The ids under which the tutorial finds "Guide01" to "Guide05". */
export const PICK_GUIDES = ['3006', '3007', '3008', '3009', '3010'] as const;

/** The screen on which the player picks one of three cards. */
export class CCardSelectView extends CardScreen {
  /**
   * Created while the view is still being constructed, which works because the controller's
   * constructor only stores the reference.
   */
  readonly ctrl = new CCardSelectCtrl(this);
  /** The battle's free refreshes. */
  refreshCount = 0;

  override onLoad(): void {
    super.onLoad();
    // A queued pick opens after the previous one has resumed the battle.
    if (!Combat.model.isTeamraid) Combat.combatSystem.playPause();
    this.listen(Core.message, 'SelectOneCard', this.onSelectOneCard);
    for (const [i, id] of PICK_GUIDES.entries())
      Morv.mainUICtrl.setGuideNode(this.child(`Guide0${i + 1}`), id);
    BtnUtil.btnTween(this.child('BtnRefresh'), () => {
      if (canClaimAdRewards()) this.ctrl.btnRefreshClick(this.refreshCount);
      else offerSpecialCard();
    });
    // This comes last, since the controller closes the screen right here if there are no cards.
    this.ctrl.viewOnLoaded();
  }

  override start(): void {
    this.refreshCount = Combat.triggerSystem.getSkillRefreshCount();
    // With two free refreshes, one used shows "1/2", two used leave 0 and show the ad as "1/1",
    // and three used give -1 and hide the button.
    this.showRefreshes(this.refreshCount - Combat.adWatchCount);
    showTakenSkills(this.child('SkillList').children);
  }

  getCardNodeByIndex(index: number): Node | undefined {
    // Slots are named from 1, so index 0 is CardItem01. An index without a slot gives undefined,
    // and the controller skips that card.
    return this.node.getChildByPath(`CardList/CardItem0${index + 1}`) ?? undefined;
  }

  hideRefreshBtn(): void {
    this.child('BtnRefresh').active = false;
  }

  /** Bursts around the picked card and clears the view for the battle, which is already running. */
  celebrate(index: number): void {
    const burst = this.child('Burst');
    // Only x is copied, without conversion, so Burst and the card slots must share the same
    // horizontal origin.
    burst.x = this.getCardNodeByIndex(index)!.x;
    burst.active = true;
    // The cards are left out because the controller animates them. The nodes fade but stay active,
    // and a late refresh is ignored there because a card has been picked.
    for (const name of ['MaskBg', 'Heading', 'BtnRefresh', 'SkillList']) {
      tween(this.child(name)).to(0.3, { opacity: 0 }).start();
    }
  }

  private showRefreshes(left: number): void {
    if (left < 0) {
      this.hideRefreshBtn();
      return;
    }
    const isAd = left === 0;
    // The caption for ads is used only where videos are played; otherwise the ad refresh reads
    // like an ordinary one.
    const caption = textByKey(
      isAd && playsVideos() ? 'combat_card_ad_watch_count' : 'combat_card_refresh_count',
    );
    this.child('BtnRefresh/AD').active = isAd;
    widgetOf(this.child('BtnRefresh/RemainCount'), Label).string =
      caption + (isAd ? '1/1' : `${left}/${this.refreshCount}`);
  }

  private onSelectOneCard(event: string, card: CCardModel): void {
    this.ctrl.onSelectOneCardEvent(event, card);
  }
}
