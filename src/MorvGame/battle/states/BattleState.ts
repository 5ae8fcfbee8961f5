import { LoadingCtrl } from '#boot/LoadingCtrl';
import type { Node } from '#engine/Node';
import { type WarmPictures, warmPictures } from '#engine/warmPictures';
import { Combat } from '#game/battle/Combat';
import type { CombatCtrl } from '#game/battle/CombatCtrl';
import type { CombatModel } from '#game/battle/CombatModel';
import type { CombatView } from '#game/battle/CombatView';
import { battlePictures } from '#game/battle/states/battlePictures';
import { StateBattlefieldToMain } from '#game/battle/states/StateBattlefieldToMain';
import { GameState } from '#game/states/GameState';
import { StateGameRun } from '#game/states/StateGameRun';
import type { SoundId } from '#main/core/audio/EmSoundConfig';
import { playBGM } from '#main/core/audio/GlobalSoundCtrl';
import { Core } from '#main/core/Core';
import { LogicFormula } from '#main/player/formulas/LogicFormula';
import { Morv } from '#main/player/Morv';
import { SPlayer } from '#main/player/SPlayer';
import { systemConfigs } from '#main/tables/initConfig';
import type { MMonsterExcelData } from '#main/tables/monsters/MMonsterExcelData';
import { clearCombatKeys } from '#main/ui/combatKeys';
import { EUIName } from '#main/ui/UIConst';
import { UIID } from '#main/ui/UIID';
import { UIMgrCmpt } from '#main/ui/UIMgrCmpt';

/** Seconds for the battle's UI to slide out. */
const LEAVE_SECONDS = 1;

/** The part of the loading bar that warming the pictures fills. */
const WARM_FROM = 0.3;
const WARM_SHARE = 0.6;

/** Takes the player from the city into a battle, and back when it is over. Each mode has a subclass. */
export abstract class BattleState<Model extends CombatModel = CombatModel> extends GameState {
  protected abstract readonly music: SoundId;
  protected abstract readonly view: new () => CombatView;
  /** The page of the city that leads into this battle, and that the player returns to. */
  protected readonly page: EUIName = EUIName.MainCity;
  protected model: Model;
  protected reopen = false;

  private combatCtrl: CombatCtrl;
  private warming: Promise<WarmPictures | undefined> | undefined;
  private untilLeft: number | undefined;

  /** Builds the mode's model, with the player's skills and gems. */
  protected abstract createModel(attack: number): Model;

  /** Tells the server about a new battle, then calls `started` or `abandon`. Skipped when resuming. */
  protected abstract start(): void;

  protected abstract showBackground(): void;

  /** The monsters that this battle sends. Their pictures are prepared behind the loading screen. */
  protected abstract monsters(): readonly MMonsterExcelData[];

  setReopen(reopen: boolean): void {
    this.reopen = reopen;
  }

  override stateBegin(): void {
    if (this.reopen) LoadingCtrl.Inst.showBar();
    else clearCombatKeys();
    LogicFormula.calculateSkillLeaning();
    this.model = this.createModel(LogicFormula.calculateTotalAttack());
    this.model.setDefensiveWallMaxHP(systemConfigs.Level_Wall_HP_Basic || 0);
    Combat.model = this.model;
    Core.message.on('MainUIHasBeenHidden', this.onMainUIHidden, this);
    Core.message.on('LeavingTheBattle', this.onLeaving, this);
    playBGM(this.music);
    LoadingCtrl.Inst.setProgress(WARM_FROM);
    this.step = this.reopen ? this.started : this.start;
  }

  override stateUpdate(dt: number): void {
    if (this.untilLeft === undefined) super.stateUpdate(dt);
    else this.awaitHandOver(this.untilLeft - dt);
  }

  override stateEnd(): void {
    super.stateEnd();
    Core.message.off('MainUIHasBeenHidden', this.onMainUIHidden, this);
    Core.message.off('LeavingTheBattle', this.onLeaving, this);
    this.model?.doDestroy();
    void this.warming?.then((warm) => warm?.release());
  }

  /** Gives a model the player's skills and the gems of the plan in use. */
  protected equip(model: Model): void {
    const { hSkills, hGemstones, hEquipments } = SPlayer.Inst;
    model.setSkills(hSkills.getAllUnlockedSkill());
    model.setGemstones(hGemstones.getInlayGems(hEquipments.planId));
  }

  protected started(): void {
    this.step = this.leaveCity;
  }

  /** Returns to the city without a battle. Any resume keys that `start` has written are the mode's to remove. */
  protected abandon(): void {
    LoadingCtrl.Inst.hide();
    this.machine.setState(new StateGameRun(this.machine));
    Combat.clearAll();
    Morv.mainUICtrl.stayInCity();
  }

  /** Reopens the screen that leads into this battle, if it isn't a page of the city. */
  protected openEntrance(): void {}

  /** Winds the battle down. A subclass may add to this. */
  protected leave(): void {
    UIMgrCmpt.Instance.LeaveBattlePanel ??= this.page;
    this.untilLeft = LEAVE_SECONDS;
    this.combatCtrl.prepareToLeaveTheBattleScene();
    Morv.bkgCtrl.switchBackground2Main();
  }

  private leaveCity(): void {
    Morv.mainUICtrl.doReadyToBattle();
    this.showBackground();
    this.warming = this.warm();
  }

  /** The battle also works with cold pictures, so a failure here doesn't stop it. */
  private async warm(): Promise<WarmPictures | undefined> {
    try {
      const things = battlePictures(this.monsters());
      return await warmPictures(things, (share) =>
        LoadingCtrl.Inst.setProgress(WARM_FROM + share * WARM_SHARE),
      );
    } catch (error) {
      console.error(error);
      return undefined;
    }
  }

  private onMainUIHidden(): void {
    Morv.mainUICtrl.hideWithFight();
    void this.warming?.then(() => {
      this.step = this.openBattle;
    });
  }

  private openBattle(): void {
    const onAdded = (node: Node) => {
      this.combatCtrl = node.addComponent(this.view).ctrl;
      this.combatCtrl.init();
      LoadingCtrl.Inst.setProgress(1);
      LoadingCtrl.Inst.hide();
    };
    Core.gui.open(UIID.CombatNode, null, { onAdded });
  }

  private onLeaving(): void {
    this.step = this.leave;
  }

  private awaitHandOver(untilLeft: number): void {
    this.untilLeft = untilLeft;
    LoadingCtrl.Inst.setProgress(Math.min(1, 1 - untilLeft / LEAVE_SECONDS));
    if (untilLeft > 0) return;
    const next = new StateBattlefieldToMain(this.machine);
    next.setCombatCtrl(this.combatCtrl);
    next.onReturned = () => this.openEntrance();
    this.machine.setState(next);
  }
}
