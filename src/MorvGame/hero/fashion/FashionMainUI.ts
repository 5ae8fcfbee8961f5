/*
 * Shows the fashion screen with two tabs, of which one content node at most is visible. The skill
 * tab's content is already in the scene, while the dress tab gets its view and controller when it
 * is first opened. Taps on the toggles switch the content here, and messages from elsewhere open
 * the skill tab's toggle, show a skill's tips or renew the red points. The controller must be set
 * before the screen starts.
 */
import type { Node } from '#engine/Node';
import { Toggle } from '#engine/widgets/Toggle';
import { FashionCtrl } from '#game/hero/fashion/FashionCtrl';
import type { FashionMainCtrl } from '#game/hero/fashion/FashionMainCtrl';
import { DRESS_TAB } from '#game/hero/fashion/FashionMainModel';
import { FashionUI } from '#game/hero/fashion/FashionUI';
import { canAdvanceAny } from '#game/hero/fashion/fashionRules';
import { SkinSkillDescCmpt } from '#game/hero/fashion/SkinSkillDescCmpt';
import { Core } from '#main/core/Core';
import { BtnUtil } from '#main/core/view/BtnUtil';
import { SPlayer } from '#main/player/SPlayer';
import { BaseView } from '#main/ui/BaseView';
import { UIID } from '#main/ui/UIID';

const DRESS_TOGGLE = 'UIBottom/ToggleBtn/ToggleDress';
const SKILL_TOGGLE = 'UIBottom/ToggleBtn/ToggleDressSkill';

/** The fashion screen: the outfits on one tab and their battle skills on the other. */
export class FashionMainUI extends BaseView {
  ctrl: FashionMainCtrl;
  private dress: Node;
  private skills: Node;

  override onLoad(): void {
    this.dress = this.getNode('UICenterNode/DressUI')!;
    this.skills = this.getNode('UICenterNode/DressSkillUI')!;
  }

  override onEnable(): void {
    this.listen(Core.message, 'ShowSkinSkillDesc', (_event, skillId) => this.showTips(skillId));
    this.listen(Core.message, 'ListSkinSkills', () => {
      this.getNode(SKILL_TOGGLE)!.getComponent(Toggle)!.isChecked = true;
    });
    for (const change of ['UpdateSkinSkill', 'skinRedMessage', 'upgrade_skin_star'] as const) {
      // Whichever of the three messages arrives, the red points of both tabs are worked out again.
      this.listen(Core.message, change, this.updateRed);
    }
  }

  override start(): void {
    BtnUtil.btnTween(this.getNode('UIBottom/BtnBack')!, () => this.ctrl.close());
    this.getNode(DRESS_TOGGLE)!.on('toggle', () => {
      // The content is switched here and not left to the controller, which ignores a request for
      // the tab it already has as current.
      this.updateToggleState(this.dress);
      this.ctrl.initFashion(DRESS_TAB);
    });
    this.getNode(SKILL_TOGGLE)!.on('toggle', () => this.updateToggleState(this.skills));
    this.updateRed();
    this.ctrl.viewOnStart();
  }

  initFashion(isFirstTime: boolean): void {
    // Both contents are hidden first, so that the dress node is inactive while its component is
    // added. FashionUI uses its controller as soon as it is enabled, and setView sets that
    // controller only after addComponent has returned. Showing the node last therefore enables a
    // view that is ready for it.
    this.updateToggleState(null);
    if (isFirstTime) new FashionCtrl().setView(this.dress.addComponent(FashionUI));
    this.updateToggleState(this.dress);
  }

  /** Shows one tab's content, or none. */
  updateToggleState(shown: Node | null): void {
    // With null neither node matches, so both are hidden.
    for (const content of [this.dress, this.skills]) content.active = content === shown;
  }

  updateRed(): void {
    this.setNodeActive(this.getNode(`${DRESS_TOGGLE}/redPoint`), this.getSkinRed());
    this.setNodeActive(this.getNode(`${SKILL_TOGGLE}/redPoint`), SPlayer.Inst.hSkin.getSkinSkillRed());
  }

  getSkinRed(): boolean {
    return canAdvanceAny();
  }

  showTips(skillId: string): void {
    this.getNode('Tips')!.getComponent(SkinSkillDescCmpt)!.show(skillId);
  }

  override close(): void {
    Core.gui.remove(UIID.Fashion);
  }
}
