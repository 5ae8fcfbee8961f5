import type { Node } from '#engine/Node';
import { Edges } from '#engine/widgets/Edges';
import type { Label } from '#engine/widgets/Label';
import type { ProgressBar } from '#engine/widgets/ProgressBar';
import { FloatingDigitalSystem } from '#game/battle/effects/FloatingDigitalSystem';
import { BossBarView } from '#game/battle_ui/enemies/BossBarView';
import { CountdownView } from '#game/battle_ui/enemies/CountdownView';
import { TOP_WAY } from '#game/battle_ui/slide';
import { RewardListView } from '#game/battle_ui/top/RewardListView';
import { TopBarView } from '#game/battle_ui/top/TopBarView';
import type { WaveTopCtrl } from '#game/battle_ui/top/WaveTopCtrl';
import { getProgressBarByPath } from '#main/core/view/NodeUtil';
import { punch } from '#main/core/view/punch';
import { Caption } from '#main/lang/codeTexts/Caption';
import { textByIndex, textByKey } from '#main/lang/textByKey';
import { hasPassed } from '#main/player/progress/highestPassedLevel';
import { systemConfigs } from '#main/tables/initConfig';

export abstract class WaveTopView extends TopBarView {
  abstract override readonly ctrl: WaveTopCtrl;
  protected readonly speedButton = 'BtnLayout/FastForward';
  protected _levelNum: Label;
  private _playerLevel: Label;
  private _playerUpgrade: ProgressBar;
  private _barFullEffect: Node;

  /** How far the bar has slid down. It moves by its distance from the edge, so it follows a resized window. */
  get drop(): number {
    return this.getComponent(Edges)!.top! + TOP_WAY;
  }

  set drop(drop: number) {
    this.getComponent(Edges)!.top = drop - TOP_WAY;
  }

  override onLoad(): void {
    super.onLoad();
    this.bindReadouts();
    this.bindButtons();
    const rewards = this.child('RewardList/RewardList').addComponent(RewardListView).ctrl;
    rewards.setFlyPosition(this.child('BtnLayout/BtnReward'));
    this.ctrl.setRewardListCtrl(rewards);
    this.ctrl.setCountdownView(this.child('Countdown').addComponent(CountdownView));
    this.child('BossBar').addComponent(BossBarView);
  }

  override start(): void {
    this.ctrl.viewOnStart();
  }

  setLevel(text: string): void {
    this._levelNum.string = text;
  }

  updateBattleExp(exp: number, totalExp: number): void {
    this._playerUpgrade.progress = exp / totalExp;
    this._barFullEffect.active = exp >= totalExp;
  }

  /** A mode without battle levels has a `maxLevel` of 0. */
  updateBattleLevel(level: number, maxLevel: number): void {
    const text = maxLevel ? textByKey('morv_tips_1', `${level}/${maxLevel}`) : '';
    if (text !== this._playerLevel.string) punch(this.child('LevelBadge'), 1.4);
    this._playerLevel.string = text;
    this.label('LevelBadge/Label').string = maxLevel ? String(level) : '';
    this.child('LevelBadge/Star').active = !maxLevel;
  }

  showFloatingText(isOn: boolean): void {
    this.child('BtnLayout/BtnHide/off').active = !isOn;
  }

  doDestroy(): void {
    this.destroy();
  }

  /** Hides a button until the player has passed a campaign level. */
  protected unlockAt(level: number, path: string): void {
    this.child(path).active = hasPassed(level);
  }

  private bindReadouts(): void {
    this._levelNum = this.label('PlayerLevel/LevelNum');
    this._playerLevel = this.label('PlayerLevel/PlayerLevel');
    this._playerUpgrade = getProgressBarByPath(this.node, 'PlayerUpgrade')!;
    this._barFullEffect = this.child('fx_jindutiao_002');
    this._levelNum.string = textByIndex(Caption.firstStage);
    this._playerUpgrade.progress = 0;
  }

  private bindButtons(): void {
    const { ctrl } = this;
    this.onTap('BtnLayout/BtnSecret', () => ctrl.showSecret());
    this.onTap('BtnLayout/BtnDamage', () => ctrl.showDamage());
    this.onTap('BtnLayout/BtnReward', () => ctrl.btnRewardClick());
    this.onTap('BtnLayout/BtnHide', () => ctrl.toggleFloatingText());
    this.unlockAt(systemConfigs.CloseTX_Unlock, 'BtnLayout/BtnHide');
    this.label('BtnLayout/BtnSecret/Label').string = textByKey('secret_script_btn_01');
    this.showFloatingText(FloatingDigitalSystem.Inst.showWord);
  }

  // Nothing calls the members below

  get rootNode(): Node {
    return this.node;
  }
}
