/*
 * Looks up the battle UI's child nodes, adds a view component to the ones that need one, and
 * passes the resulting controllers to a single CombatUICtrl. onLoad does the binding that is
 * needed in every mode and then opens the first introductory guide the player has not finished.
 * From start on, the onGuideStop event carries that chain of guides forward. The abyss panels stay
 * out of onLoad: callers bind or hide them through the two public methods.
 */
import { gameEvents } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import { Combat } from '#game/battle/Combat';
import { AbyssCardSelectView } from '#game/battle/cards/abyss/AbyssCardSelectView';
import { AffixCardShowView } from '#game/battle/cards/abyss/AffixCardShowView';
import { CombatUICtrl } from '#game/battle_ui/CombatUICtrl';
import { EnemyAffixView } from '#game/battle_ui/enemies/EnemyAffixView';
import { EnemyListView } from '#game/battle_ui/enemies/EnemyListView';
import { GuildUITopView, MorvUITopView, PhantomUITopView } from '#game/battle_ui/modeBars/BossTopView';
import { TeamraidUITopView } from '#game/battle_ui/modeBars/TeamraidUITopView';
import { CombatUIRightView } from '#game/battle_ui/skills/CombatUIRightView';
import { SkillListView } from '#game/battle_ui/skills/SkillListView';
import { SkinSkillBtnCtrl } from '#game/battle_ui/skills/SkinSkillBtnCtrl';
import { SkinSkillBtnView } from '#game/battle_ui/skills/SkinSkillBtnView';
import { CombatUITopView } from '#game/battle_ui/top/CombatUITopView';
import type { TopBarView } from '#game/battle_ui/top/TopBarView';
import { isGuideDone } from '#game/guide/GuideData';
import { Morv } from '#main/player/Morv';
import { SPlayer } from '#main/player/SPlayer';
import { PathView } from '#main/ui/PathView';

/**
 * These are child node names. initAllAbyssUI lists the same five by hand, so a new panel has to be
 * added in both places.
 */
const ABYSS_PANELS = ['EnemyAffix', 'EnemyList', 'SkillList', 'AffixCardShow', 'AbyssCardSelect'];
/**
 * Maps the name of a child node to the id of the guide that points at it; bindGuides registers
 * each pair.
 */
export const GUIDE_ANCHORS = {
  Guide03: '3003',
  Guide04: '3004',
  Guide05: '3005',
  Guide1002: '1002',
} as const;
/** Told one after another. A battle that is played again goes on where they were cut off. */
const FIRST_WORDS = ['3003', '1002', '3004'];

/** Binds the panels that lie over the battlefield. */
export class CombatUIView extends PathView {
  readonly ctrl = new CombatUICtrl();

  override onLoad(): void {
    const { ctrl } = this;
    ctrl.setView(this);
    this.bindRightBar();
    this.bindTopBars();
    ctrl.setMonsterDesc(this.hide('Notes/MonsterDesc'));
    ctrl.setBgMask(this.hide('bgMask'));
    ctrl.setWallSkillBtns(this.child('WallSkillBtns'));
    this.bindSkinSkillButtons();
    this.bindGuides();
  }

  override start(): void {
    this.listen(gameEvents, 'onGuideStop', this.onGuideStop);
  }

  hideAllAbyssUI(): void {
    for (const name of ABYSS_PANELS) this.hide(name);
  }

  /**
   * Unlike hideAllAbyssUI, which can be repeated freely, each call adds the five components again,
   * so it is meant to run once per view.
   */
  initAllAbyssUI(): void {
    const { ctrl } = this;
    ctrl.setEnemyAffixCtrl(this.show('EnemyAffix').addComponent(EnemyAffixView).ctrl);
    ctrl.setEnemyListCtrl(this.show('EnemyList').addComponent(EnemyListView).ctrl);
    ctrl.setSkillListCtrl(this.show('SkillList').addComponent(SkillListView).ctrl);
    ctrl.setAffixCardShowCtrl(this.show('AffixCardShow').addComponent(AffixCardShowView).ctrl);
    ctrl.setAbyssCardSelectCtrl(this.show('AbyssCardSelect').addComponent(AbyssCardSelectView).ctrl);
  }

  private bindRightBar(): void {
    const bar = this.child('CombatUIRight');
    this.ctrl.setUIRightCtrl(bar.addComponent(CombatUIRightView).ctrl);
    // Relative to where the bar already stands, so binding it a second time would push it another
    // 100 units.
    bar.x += 100;
  }

  /** Every bar is loaded in every mode and only then hidden: the campaign's bar always sets the game speed. */
  private bindTopBars(): void {
    const { ctrl } = this;
    const { model } = Combat;
    // This bar serves both the campaign and abyss runs, while each of the other four belongs to
    // one mode.
    ctrl.setUITopCtrl(this.bindBar('CombatUITop', CombatUITopView, model.isPVE || model.isAbyss).ctrl);
    ctrl.setPhantomUITopCtrl(this.bindBar('PhantomUITop', PhantomUITopView, model.isPhantom).ctrl);
    ctrl.setMorvUITopCtrl(this.bindBar('MorvUITop', MorvUITopView, model.isMorv).ctrl);
    ctrl.setGuildUITopCtrl(this.bindBar('GuildUITop', GuildUITopView, model.isGuild).ctrl);
    ctrl.setTeamraidUITopCtrl(this.bindBar('TeamraidUITop', TeamraidUITopView, model.isTeamraid).ctrl);
  }

  /**
   * Returns the concrete view type, so the caller can pass its ctrl to the matching setter without
   * a cast.
   */
  private bindBar<View extends TopBarView>(name: string, type: new () => View, isShown: boolean): View {
    const view = this.child(name).addComponent(type);
    view.node.active = isShown;
    return view;
  }

  private bindSkinSkillButtons(): void {
    const { hSkin } = SPlayer.Inst;
    const bar = this.child('SkinSkillBtns');
    // Skill i goes to button i, and the shorter list decides how many pairs there are. With three
    // buttons and two skills, both skills are bound and the third button is hidden below; with
    // four skills, the fourth gets no button.
    const ctrls = hSkin.skillUse
      .slice(0, bar.children.length)
      .map(({ skillId }, i) => new SkinSkillBtnCtrl(bar.children[i].addComponent(SkinSkillBtnView), skillId));
    for (const button of bar.children.slice(ctrls.length)) button.active = false;
    this.ctrl.setSkinSkillBtns(bar);
    this.ctrl.setSkinSkillCtrls(ctrls);
    // Comes last, when ctrl already holds the bar and the skill controllers.
    hSkin.initSkill();
  }

  /**
   * Registers every anchor before opening a guide, so the guide's node is known by the time it is
   * opened. If 3003 is done and 1002 is not, 1002 opens; if all three are done, none does.
   */
  private bindGuides(): void {
    for (const [name, guideId] of Object.entries(GUIDE_ANCHORS)) {
      Morv.mainUICtrl.setGuideNode(this.child(name), guideId);
    }
    const next = FIRST_WORDS.find((guideId) => !isGuideDone(guideId));
    if (next) Morv.mainUICtrl.openGuideNode(next);
  }

  /**
   * When 3003 stops, its index 0 leads to 1002. After 3004, index 2, the chain ends because 3 is
   * not below the length of 3. Guides outside the chain give -1 and are ignored.
   */
  private onGuideStop(guideId: string): void {
    const at = FIRST_WORDS.indexOf(guideId);
    if (at >= 0 && at + 1 < FIRST_WORDS.length) Morv.mainUICtrl.openGuideNode(FIRST_WORDS[at + 1]);
  }

  /**
   * Object.assign returns the node it was given, so switching it on and using it fit in one
   * expression.
   */
  private show(name: string): Node {
    return Object.assign(this.child(name), { active: true });
  }

  private hide(name: string): Node {
    return Object.assign(this.child(name), { active: false });
  }
}
