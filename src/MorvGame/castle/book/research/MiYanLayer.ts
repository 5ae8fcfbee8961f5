/*
 * Runs the secret research popup: it lists the skills that can be raised, shows the price in
 * scrolls and offers a video ad with a reward. Candidates and price are worked out afresh from
 * `skillsToResearch` and the purse on each redraw, so no copy of them is kept in a field. A tap on
 * the start button sends the request; its reply is applied to the player's skills first, then the
 * popup is redrawn and the success popup opens on top. The ad button depends on the research
 * videos left, and the start button moves to make room for it.
 */
import { cloneNode } from '#engine/cloneNode';
import { BookNode } from '#game/castle/book/BookNode';
import { applySkillLevel } from '#game/castle/book/details/upgradeSkill';
import { SkillLevelUpSuccess } from '#game/castle/book/research/SkillLevelUpSuccess';
import { researchVideosLeft } from '#game/city/common/waitingRewards';
import { costMarkup } from '#game/city/items/costMarkup';
import { owned } from '#game/city/items/purse';
import { showRewardBox } from '#game/city/rewards/AwardDialogUI';
import { RedPointEventName } from '#game/redpoint/RedPointConst';
import { Core } from '#main/core/Core';
import { Utils } from '#main/core/util/Utils';
import { TweenUtil } from '#main/core/view/TweenUtil';
import type { CodeTextKey } from '#main/lang/TextKey';
import { textByKey } from '#main/lang/textByKey';
import { HttpFunction } from '#main/net/http/HttpFunction';
import { isAwaiting } from '#main/net/spendGuard';
import { Item } from '#main/player/items/Item';
import { Morv } from '#main/player/Morv';
import { ADID } from '#main/player/progress/ADID';
import { skillsToResearch } from '#main/player/skills/skillGrowth';
import { SDKMgr } from '#main/sdk/SDKMgr';
import { ExcelMSkillUnlock } from '#main/tables/skills/ExcelMSkillUnlock';
import { MBaseView } from '#main/ui/MBaseView';
import { closePopup, openPopup } from '#main/ui/openPopup';
import { UIID } from '#main/ui/UIID';

const BOOK_SCALE = 0.86;
const START_BESIDE_AD = 235;

const TEXTS = [
  ['bg/title/Label', 'castle_book_tips_1'],
  ['bg/upgradeNode/startBtn/Label', 'castle_book_tips_1'],
  ['bg/rule', 'castle_book_tips_7'],
  ['bg/adBtn/Label', 'castle_book_tips_8'],
] as const;

/** Secret research: scrolls raise one of the lowest skills, which the server picks. */
export class MiYanLayer extends MBaseView {
  override start(): void {
    const onTap = (path: string, action: () => void) =>
      this.setBtnCallBack(this, this.getNode(path)!, action);
    TweenUtil.commonLayerPop(this.node);
    for (const [path, key] of TEXTS) this.setLabelStr(this.getNode(path), textByKey(key));
    onTap('BackGround', () => this.close());
    onTap('bg/CloseBtn', () => this.close());
    onTap('bg/adBtn', () => this.watchAd());
    onTap('bg/upgradeNode/startBtn', () => this.research());
    // The number of videos left can change while the popup is open, so the button is checked again
    // whenever this message arrives.
    this.listen(Core.message, 'Protocol_10610', this.showAdButton);
    this.showCandidates();
    this.showCost();
    this.showAdButton();
  }

  override close(): void {
    closePopup(UIID.MiYanLayer, this.node);
  }

  /**
   * Rebuilds the whole list from the current skill levels. It runs at the start and again after
   * each research, so the old books are cleared first; otherwise they would pile up.
   */
  private showCandidates(): void {
    const list = this.getNode('bg/scroll/view/content');
    if (!list) return;
    list.destroyAllChildren();
    for (const id of skillsToResearch().keys()) {
      const node = cloneNode(this.getNode('bg/BookNode')!);
      // The clone is switched on explicitly, so the template itself can stay hidden in the layout.
      node.active = true;
      node.setScale(BOOK_SCALE);
      list.addChild(node);
      // Each candidate must have a row in the unlock table, since the result is used without a
      // check.
      const info = ExcelMSkillUnlock.Inst.getDataByUnlockSkills(id)!;
      node.addComponent(BookNode).init(info, Morv.skillSystem.getSkillDataById(id), undefined, false);
    }
  }

  /**
   * Shows the scrolls held against the scrolls needed, and greys the start button when research
   * isn't allowed. Grey is just the look here: `research` checks the cost itself and answers with
   * a toast.
   */
  private showCost(): void {
    const { have, need, isAllowed } = researchCost();
    const held = Utils.propertyNumberToString(have);
    this.setRichTextStr(this.getNode('bg/upgradeNode/RLab'), costMarkup(held, need, isAllowed, 3));
    Utils.setGray(this.getNode('bg/upgradeNode/startBtn'), !isAllowed);
  }

  private showAdButton(): void {
    // The ad's reply can arrive after the popup has been closed, when there are no nodes left to
    // change.
    if (!this.isValid) return;
    const hasViews = researchVideosLeft() > 0;
    for (const path of ['bg/adBtn', 'bg/adBtn/RedPoint']) this.setNodeActive(this.getNode(path), hasViews);
    // With one video left the start button sits at x 235, beside the ad button; with none left it
    // goes back to x 0.
    this.getNode('bg/upgradeNode')!.x = hasViews ? START_BESIDE_AD : 0;
  }

  /**
   * Nothing is claimed from the server until the ad reports success. The two other outcomes just
   * show a toast, each with its own text.
   */
  private watchAd(): void {
    SDKMgr.Inst.openAd({
      cpAdId: '',
      success: () => this.claimScrolls(),
      fail: () => toast('combat_card_ad_watch_error1'),
      error: () => toast('combat_card_ad_watch_error'),
    });
  }

  private claimScrolls(): void {
    HttpFunction.reqLookAD(String(ADID.MiYan), true, (reply) => {
      showRewardBox(reply);
      // The reply may have changed both the purse and the number of videos left, so the price and
      // the ad button are redrawn, and the castle button's red point is told to update.
      this.showCost();
      this.showAdButton();
      Core.message.dispatchEvent(RedPointEventName.EquipCastleBtn);
      toast('combat_card_ad_watch_success');
    });
  }

  private research(): void {
    if (!researchCost().isAllowed) {
      toast('castle_book_tips_14');
      return;
    }
    // A second tap while the first request is still under way is dropped, so one research isn't
    // paid for twice.
    if (isAwaiting('skill_secret_study')) return;
    HttpFunction.reqSkillSecretStudy((reply) => {
      const { id, level } = reply.skillInfo;
      // This has to come before the redraw, because the candidates and the price are read from the
      // player's skills and not from the reply.
      applySkillLevel(reply);
      this.showCandidates();
      this.showCost();
      openPopup(UIID.SkillLevelUpSuccess, SkillLevelUpSuccess, (view) => view.init(id, level));
    });
  }
}

/** Once every skill is at its top level, nothing is needed and nothing is allowed. */
function researchCost(): { have: number; need: number; isAllowed: boolean } {
  // The first candidate's level stands for all of them when the price is set. An empty map leaves
  // `level` undefined.
  const [level] = skillsToResearch().values();
  const have = owned(Item.secretScrolls);
  // The price is the level to be reached: from level 3 it is 4 scrolls, so 4 held are enough and 3
  // are not. With no candidate it is 0, which `isAllowed` turns down however many scrolls are
  // held.
  const need = level === undefined ? 0 : level + 1;
  return { have, need, isAllowed: need > 0 && have >= need };
}

function toast(key: CodeTextKey): void {
  Core.gui.toast(textByKey(key));
}
