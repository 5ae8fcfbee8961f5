/*
 * Draws the title progress and the cornucopia from the shared rules, and turns taps into requests.
 * `start` wires the buttons and listeners and then draws once; later redraws come from a change of
 * power, a new day or a successful request. A redraw reads the player's state afresh and keeps no
 * copy of it, so requests must update that state before they call back.
 */
import { gameEvents } from '#engine/EventBus';
import { Particles } from '#engine/motion/Particles';
import { showPicture } from '#game/hero/fashion/fashionViews';
import { celebrate } from '#game/hero/growthViews';
import { CornucopiaInfo } from '#game/hero/profile/CornucopiaInfo';
import { fillBar, showCrest } from '#game/hero/profile/profileViews';
import { sendPickCornucopia, sendPTUpgrade } from '#game/hero/profile/titleRequests';
import {
  type Condition,
  canTakeTitle,
  cornucopiaState,
  currentTitle,
  isMet,
  nextConditions,
  titleRow,
} from '#game/hero/profile/titleRules';
import { Core } from '#main/core/Core';
import { Utils } from '#main/core/util/Utils';
import { BtnUtil } from '#main/core/view/BtnUtil';
import type { CodeTextKey } from '#main/lang/TextKey';
import { textByKey } from '#main/lang/textByKey';
import { LogicFormula } from '#main/player/formulas/LogicFormula';
import { highestPassedLevel } from '#main/player/progress/highestPassedLevel';
import { SPlayer } from '#main/player/SPlayer';
import { BaseView } from '#main/ui/BaseView';
import { TipsMgr } from '#main/ui/notices/TipsMgr';
import { openPanel } from '#main/ui/openPanel';
import { openPopup } from '#main/ui/openPopup';
import { UIe } from '#main/ui/RES';
import { UIID } from '#main/ui/UIID';

/**
 * Keys are node paths inside the view. Both level rows get the same caption, as either may be the
 * one on show.
 */
const CAPTIONS: Readonly<Record<string, CodeTextKey>> = {
  'PreviewBtn/Label': 'label_playerTitle_info',
  'level/caption': 'label_level',
  'highestLevel/caption': 'label_level',
  'stage/caption': 'label_chapter',
  'power/caption': 'label_CE',
};

/** The part of the player's card that shows the title, the way to the next one, and the cornucopia. */
export class TitleProgressView extends BaseView {
  override start(): void {
    for (const [path, key] of Object.entries(CAPTIONS)) this.setLabelStr(this.getNode(path), textByKey(key));
    BtnUtil.btnClick(this.getNode('UpgradeBtn')!, () => this.onUpgrade());
    BtnUtil.btnClick(this.getNode('PreviewBtn')!, () => openPanel(UIe.Prefab.playerTitleInfo));
    BtnUtil.btnClick(this.getNode('CornucopiaBtn')!, () => this.onCornucopia());
    // The event brings the new power, so the title part is redrawn without calculating it again.
    // The cornucopia doesn't depend on power.
    this.listen(Core.message, 'update_CE', (_event, power) => this.showTitle(power));
    this.listen(gameEvents, 'newDay', this.refresh);
    this.refresh();
  }

  private refresh(): void {
    // Replies to requests call this too, and may come after the view has closed.
    if (!this.isValid) return;
    this.showTitle(LogicFormula.calculateTotalCE());
    this.showCornucopia();
  }

  /** At the highest title every condition shows as met, and the level's bar needs no room for a text beside it. */
  private showTitle(power: number): void {
    const conditions = nextConditions(power);
    // At the highest title there are no conditions, so all three names are undefined and
    // `showCondition` draws its full form.
    const [level, stage, strength] = conditions ?? [];
    showCrest(this.getNode('crest'), currentTitle());
    this.setLabelStr(this.getNode('titleName'), titleRow(currentTitle())?.titleName ?? '');
    this.setLabelStr(
      this.getNode('level/needed'),
      level ? textByKey('morv_common_tips_31', level.needed) : '',
    );
    this.setNodeActive(this.getNode('level'), !!conditions);
    this.setNodeActive(this.getNode('highestLevel'), !conditions);
    // Only one of the two level rows is visible, and this fills that one.
    this.showCondition(conditions ? 'level' : 'highestLevel', SPlayer.Inst.level.value, level);
    this.showCondition('stage', highestPassedLevel(), stage);
    this.showCondition('power', power, strength);
    this.setNodeActive(this.getNode('UpgradeBtn'), !!conditions);
    // Gray marks a title that can't be taken yet; `onUpgrade` answers a tap in that state with a
    // tip.
    Utils.setGray(this.getNode('UpgradeBtn'), !canTakeTitle(power));
    this.setNodeActive(this.getNode('UpgradeBtn/RedPoint'), canTakeTitle(power));
    this.setNodeActive(this.getNode('highest'), !conditions);
  }

  private showCondition(row: string, held: number, condition: Condition | undefined): void {
    // Without a condition the held value is its own goal: 80 held gives 80 of 80, a full bar, the
    // met mark and the plain text 80. With 80 held and 100 needed the bar stands at 0.8 and the
    // text is 80/100.
    const needed = condition?.needed ?? held;
    fillBar(this.getNode(`${row}/bar`), held, needed);
    this.setLabelStr(this.getNode(`${row}/bar/lab`), condition ? `${held}/${needed}` : held);
    this.setNodeActive(this.getNode(`${row}/met`), held >= needed);
  }

  private showCornucopia(): void {
    const { points, max, isClaimed, canClaim } = cornucopiaState();
    const bar = this.getNode('CornucopiaBtn/bar');
    fillBar(bar, points, max);
    this.setLabelStr(this.getNode('CornucopiaBtn/bar/lab'), `${points}/${max}`);
    // Exactly one of the bar, the picked mark and the ready mark shows, because `canClaim` is
    // false once today's reward is claimed.
    this.setNodeActive(bar, !canClaim && !isClaimed);
    this.setNodeActive(this.getNode('CornucopiaBtn/picked'), isClaimed);
    this.setNodeActive(this.getNode('CornucopiaBtn/ready'), canClaim);
    showPicture(this.getNode('CornucopiaBtn/icon'), `player/reward${canClaim ? 1 : 0}`);
  }

  private onUpgrade(): void {
    // The first unmet condition wins, in the order level, stage, power, so a player short of level
    // and power hears about the level. At the highest title nothing is missing either; it is the
    // hidden button that keeps a request from being sent there.
    const missing = nextConditions(LogicFormula.calculateTotalCE())?.find((condition) => !isMet(condition));
    if (missing) TipsMgr.show(textByKey(missing.tip, missing.needed));
    else sendPTUpgrade(() => this.onPromoted());
  }

  private onPromoted(): void {
    // The redraw comes first so that the new crest is requested before the sparks play. The view
    // may have closed while the request ran, hence the check before its nodes are looked up.
    this.refresh();
    if (this.isValid)
      celebrate(this.getNode('crest/sparks')!.getComponent(Particles)!, this.getNode('crest')!);
  }

  private onCornucopia(): void {
    // The state is read again at the tap, since the day may have changed since the last redraw.
    if (cornucopiaState().canClaim) sendPickCornucopia(() => this.refresh());
    else openPopup(UIID.CornucopiaInfo, CornucopiaInfo);
  }
}
