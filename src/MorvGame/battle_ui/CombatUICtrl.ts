import { tween } from '#engine/motion/Tween';
import type { Node } from '#engine/Node';
import { Combat } from '#game/battle/Combat';
import type { CombatModel } from '#game/battle/CombatModel';
import type { AbyssCardSelectCtrl } from '#game/battle/cards/abyss/AbyssCardSelectCtrl';
import type { AffixCardShowCtrl } from '#game/battle/cards/abyss/AffixCardShowCtrl';
import { CCardBoxView } from '#game/battle/cards/chest/CCardBoxView';
import { CCardSelectView } from '#game/battle/cards/select/CCardSelectView';
import { CardWheelView } from '#game/battle/cards/wheel/CardWheelView';
import type { CEnemyModel } from '#game/battle/enemies/CEnemyModel';
import { areCardsOpen, isNextOffer, openOwedPrize } from '#game/battle/owedPicks';
import type { CombatUIView } from '#game/battle_ui/CombatUIView';
import { openEndScreen } from '#game/battle_ui/end/CombatEndView';
import { showBossBanner } from '#game/battle_ui/enemies/BossAppearsView';
import type { EnemyAffixCtrl } from '#game/battle_ui/enemies/EnemyAffixCtrl';
import type { EnemyListCtrl } from '#game/battle_ui/enemies/EnemyListCtrl';
import { isIntroduced, noteOf, setIntroduced } from '#game/battle_ui/enemies/introductions';
import { MonsterInfoView, type MonsterNote } from '#game/battle_ui/enemies/MonsterInfoView';
import type { BossTopCtrl } from '#game/battle_ui/modeBars/BossTopCtrl';
import type { TeamraidUITopCtrl } from '#game/battle_ui/modeBars/TeamraidUITopCtrl';
import type { CombatUIRightCtrl } from '#game/battle_ui/skills/CombatUIRightCtrl';
import type { SkillListCtrl } from '#game/battle_ui/skills/SkillListCtrl';
import { SIDE_WAY, SLIDE_SECONDS } from '#game/battle_ui/slide';
import type { CombatUITopCtrl } from '#game/battle_ui/top/CombatUITopCtrl';
import { GuideId } from '#game/guide/GuideId';
import { Core } from '#main/core/Core';
import { DebugSwitch } from '#main/core/config/DebugSwitch';
import { Morv } from '#main/player/Morv';
import { hasPassed } from '#main/player/progress/highestPassedLevel';
import { systemConfigs } from '#main/tables/initConfig';
import { ExcelMMonster } from '#main/tables/monsters/ExcelMMonster';
import { openScreen } from '#main/ui/openScreen';
import { UIe } from '#main/ui/RES';
import { UIID } from '#main/ui/UIID';
import { UIMgrCmpt } from '#main/ui/UIMgrCmpt';

const DRAG_OPACITY = 100;

type Leader = Pick<CEnemyModel, 'idInLevel' | 'dead'>;

/** The battle's single entry to its user interface; exposed as `Combat.uiRootCtrl`. */
export class CombatUICtrl {
  /** Card picks waiting behind the one on screen. */
  selectCount = 0;
  /** The wall skill bar has slid in. */
  isShowLeft = false;
  /** The skin skill bar has slid in. */
  isShowLeft2 = false;
  skinSkillCtrls: readonly { doDestroy(): void }[] = [];

  private _view: CombatUIView;
  private _model: CombatModel | undefined;
  private _uiRightCtrl: CombatUIRightCtrl | undefined;
  private _uiTopCtrl: CombatUITopCtrl | undefined;
  private _monsterDesc: Node;
  /** The notes that needn't be shown. Reading a stored value is slow. */
  private readonly known = new Set<string>();
  private notes: readonly MonsterNote[] = [];
  /** They came while cards were open. */
  private waitingBosses: readonly Leader[] = [];
  /** The one on the latest banner. */
  private announced: Leader | undefined;
  private _uiPhantomTopCtrl: BossTopCtrl;
  private _uiMorvTopCtrl: BossTopCtrl;
  private _uiGuildTopCtrl: BossTopCtrl;
  private _uiTeamraidTopCtrl: TeamraidUITopCtrl;
  private abyssPanels: { hideUI(): void }[] = [];

  // Binding

  setView(view: CombatUIView): void {
    this._view = view;
  }

  setUIRightCtrl(ctrl: CombatUIRightCtrl): void {
    this._uiRightCtrl = ctrl;
    Combat.uiRightCtrl = ctrl;
  }

  setUITopCtrl(ctrl: CombatUITopCtrl): void {
    this._uiTopCtrl = ctrl;
    Combat.uiTopCtrl = ctrl;
  }

  setPhantomUITopCtrl(ctrl: BossTopCtrl): void {
    this._uiPhantomTopCtrl = ctrl;
  }

  setMorvUITopCtrl(ctrl: BossTopCtrl): void {
    this._uiMorvTopCtrl = ctrl;
  }

  setGuildUITopCtrl(ctrl: BossTopCtrl): void {
    this._uiGuildTopCtrl = ctrl;
  }

  setTeamraidUITopCtrl(ctrl: TeamraidUITopCtrl): void {
    this._uiTeamraidTopCtrl = ctrl;
  }

  setEnemyAffixCtrl(ctrl: EnemyAffixCtrl): void {
    this.abyssPanels.push(ctrl);
    Combat.enemyAffixCtrl = ctrl;
  }

  setEnemyListCtrl(ctrl: EnemyListCtrl): void {
    this.abyssPanels.push(ctrl);
    Combat.enemyListCtrl = ctrl;
  }

  setSkillListCtrl(ctrl: SkillListCtrl): void {
    this.abyssPanels.push(ctrl);
    Combat.skillListCtrl = ctrl;
  }

  setAffixCardShowCtrl(ctrl: AffixCardShowCtrl): void {
    this.abyssPanels.push(ctrl);
    Combat.affixCardShowCtrl = ctrl;
  }

  setAbyssCardSelectCtrl(ctrl: AbyssCardSelectCtrl): void {
    this.abyssPanels.push(ctrl);
    Combat.abyssCardSelectCtrl = ctrl;
  }

  setMonsterDesc(node: Node): void {
    this._monsterDesc = node;
  }

  setBgMask(node: Node): void {
    Combat.bgMask = node;
  }

  setWallSkillBtns(node: Node): void {
    Combat.wallSkillBtns = node;
  }

  setSkinSkillBtns(node: Node): void {
    Combat.skinSkillBtns = node;
  }

  setSkinSkillCtrls(ctrls: CombatUICtrl['skinSkillCtrls']): void {
    this.skinSkillCtrls = ctrls;
  }

  initUIData(model: CombatModel): void {
    this._model = model;
    this._uiTopCtrl?.initUIData(model);
    this._uiRightCtrl?.initUIData(model);
    for (const bar of this.modeBars) bar.initUIData(model);
  }

  private get modeBars() {
    return [this._uiPhantomTopCtrl, this._uiMorvTopCtrl, this._uiGuildTopCtrl, this._uiTeamraidTopCtrl];
  }

  hideAllAbyssUI(): void {
    this._view.hideAllAbyssUI();
  }

  initAllAbyssUI(): void {
    this._view.initAllAbyssUI();
  }

  // Sliding

  showUI(): void {
    this._uiRightCtrl?.showUIInBegin();
    this._uiTopCtrl?.showUIInBegin();
    for (const bar of this.modeBars) bar.showUIInBegin();
    // A newcomer's wall skills wait for their guide, which the wall starts.
    if (hasPassed(1)) this.showUIInBegin();
    this.showUIInBegin2();
    if (DebugSwitch.isShowGM) this.showGM();
  }

  hideUI(): void {
    this._uiRightCtrl?.hideUIInEnd();
    this._uiTopCtrl?.hideUIInEnd();
    this._uiTeamraidTopCtrl.hideUIInEnd();
    this.hideUIInEnd();
    this.hideUIInEnd2();
    this._uiPhantomTopCtrl.doDestroy();
    this._uiMorvTopCtrl.doDestroy();
    for (const panel of this.abyssPanels) panel.hideUI();
    this.abyssPanels = [];
    this._uiRightCtrl = undefined;
    this._uiTopCtrl = undefined;
    this._model = undefined;
  }

  /** Slides the wall skill bar in, then activates the wall skills' triggers. */
  showUIInBegin(): void {
    if (!Combat.wallSkillBtns || this.isShowLeft) return;
    this.isShowLeft = true;
    slide(Combat.wallSkillBtns, SIDE_WAY, () => {
      Combat.triggerSystem?.initWallSkill();
      if (!hasPassed(1)) Morv.mainUICtrl.openGuideNode(GuideId.wallSkill, true);
      UIMgrCmpt.Instance.inWallGuide = false;
    });
  }

  hideUIInEnd(): void {
    this.isShowLeft = false;
    if (Combat.wallSkillBtns) slide(Combat.wallSkillBtns, -SIDE_WAY);
  }

  showUIInBegin2(): void {
    if (!Combat.skinSkillBtns || this.isShowLeft2) return;
    this.isShowLeft2 = true;
    slide(Combat.skinSkillBtns, -SIDE_WAY);
  }

  hideUIInEnd2(): void {
    this.isShowLeft2 = false;
    slide(Combat.skinSkillBtns, SIDE_WAY, () => {
      for (const button of this.skinSkillCtrls) button.doDestroy();
    });
  }

  /** Dims the interface while a wall skill is dragged. */
  setDrag(dragging: boolean): void {
    if (this._view.isValid) this._view.node.opacity = dragging ? DRAG_OPACITY : 255;
  }

  // Screens

  /** Opens the card pick, or queues one behind other cards, the entrance of a boss or a pause screen. */
  showCardSelectUI(): void {
    if (isPickBlocked()) this.selectCount++;
    else openCardSelect();
  }

  /** Opens the next wheel, chest or queued pick, and after the last one the banner of a boss that came meanwhile. */
  showCardSelectUI2(): void {
    if (Combat.combatSystem.isGameEnd()) return;
    openOwedPrize();
    if (this.selectCount > 0 && !isPickBlocked()) {
      this.selectCount--;
      openCardSelect();
    }
    if (areCardsOpen()) return;
    const boss = this.waitingBosses.findLast(({ dead }) => !dead);
    this.waitingBosses = [];
    if (boss) this.showBanner(boss);
  }

  /** Shows the banner of a boss or an elite, but not over open cards. */
  announceBoss(boss: Leader): void {
    if (areCardsOpen()) this.waitingBosses = [...this.waitingBosses, boss];
    else this.showBanner(boss);
  }

  private showBanner(boss: Leader): void {
    if (Core.gui.has(UIID.BossAppears)) return;
    this.announced = boss;
    showBossBanner(boss.idInLevel);
  }

  /** A prize doesn't wait for the end of a banner, since the battle could be won before. The banner comes again. */
  private putBannerOff(): void {
    if (!Core.gui.has(UIID.BossAppears)) return;
    Core.gui.remove(UIID.BossAppears);
    if (this.announced) this.waitingBosses = [...this.waitingBosses, this.announced];
  }

  showCardWheelUI(): void {
    this.putBannerOff();
    openScreen(UIID.CombatCardWheel, CardWheelView);
  }

  showChestUI(): void {
    this.putBannerOff();
    openScreen(UIID.CombatCardBox, CCardBoxView);
  }

  showGameSuccessUI(): void {
    Combat.combatSystem.prepareForEndScreen();
    openEndScreen(this._model, true);
  }

  showGameFailedUI(): void {
    Combat.combatSystem.prepareForEndScreen();
    openEndScreen(this._model, false);
  }

  showGM(): void {
    UIMgrCmpt.Instance.OpenPrefabByType(UIe.Prefab.GM);
  }

  // Monster notes

  /** Introduces a monster, once per player. One whose note was cut off by the battle's end is introduced again. */
  showDebuffNote(monsterId: string): void {
    const row = ExcelMMonster.Inst.getDataById(monsterId);
    if (!row || !this._model?.isPVE) return;
    const note = noteOf(row);
    if (this.known.has(note)) return;
    this.known.add(note);
    if (isIntroduced(row.id)) return;
    this.addNote({ monsterId: row.id, onRead: () => setIntroduced(row.id) });
  }

  /** Announces the treasure chest, in every battle that has one. */
  showBoxNote(): void {
    const monsterId = `${systemConfigs.Box_Monster_Id}_1`;
    if (this._model?.isPVE && !isIntroduced(monsterId)) this.addNote({ monsterId });
  }

  private addNote(note: MonsterNote): void {
    this.notes = [...this.notes, note];
    if (!this._monsterDesc.active) this.showNextNote();
  }

  private showNextNote(): void {
    const [note, ...others] = this.notes;
    if (!note) return;
    this.notes = others;
    this._monsterDesc.active = true;
    const view = this._monsterDesc.addComponent(MonsterInfoView);
    view.setOptions({ ...note, onClosed: () => this.showNextNote() });
  }
}

function slide(bar: Node, x: number, onDone?: () => void): void {
  tween(bar)
    .by(SLIDE_SECONDS, { x })
    .call(() => onDone?.())
    .start();
}

function isPickBlocked(): boolean {
  return !isNextOffer('CombatPickOffer') || Core.gui.has(UIID.BossAppears);
}

/** A hand that a closed page left open has already had its effects. */
function openCardSelect(): void {
  const isNew = !Core.storage.get('CombatPickOffer');
  openScreen(UIID.CombatCardSelect, CCardSelectView, () => isNew && Combat.triggerSystem?.getSkillCard());
}
