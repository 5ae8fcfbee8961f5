import { Component } from '#engine/Component';
import type { Node } from '#engine/Node';
import { Edges } from '#engine/widgets/Edges';
import type { Label } from '#engine/widgets/Label';
import type { ProgressBar } from '#engine/widgets/ProgressBar';
import { Combat } from '#game/battle/Combat';
import { FloatingDigitalSystem } from '#game/battle/effects/FloatingDigitalSystem';
import { BossBarView } from '#game/battle_ui/enemies/BossBarView';
import { CountdownView } from '#game/battle_ui/enemies/CountdownView';
import { punch } from '#game/battle_ui/punch';
import { TOP_WAY } from '#game/battle_ui/slide';
import { CombatUITopCtrl } from '#game/battle_ui/top/CombatUITopCtrl';
import { RewardListView } from '#game/battle_ui/top/RewardListView';
import { BtnUtil } from '#main/core/view/BtnUtil';
import { getLabelByPath, getNodeByPath, getProgressBarByPath } from '#main/core/view/NodeUtil';
import { textByIndex, textByKey } from '#main/lang/textByKey';
import { SPlayer } from '#main/player/SPlayer';
import { systemConfigs } from '#main/tables/initConfig';

/** The campaign levels that unlock the buttons. */
const SPEED_LEVEL = 1;
const STATISTICS_LEVEL = 3;

export class CombatUITopView extends Component {
  readonly ctrl = new CombatUITopCtrl();
  private _levelNum: Label;
  private _playerLevel: Label;
  private _playerUpgrade: ProgressBar;
  private _barFullEffect: Node;
  private _playTime: Label;

  get rootNode(): Node {
    return this.node;
  }

  /** How far the bar has slid down. It moves by its distance from the edge, so it follows a resized window. */
  get drop(): number {
    return this.getComponent(Edges)!.top! + TOP_WAY;
  }

  set drop(drop: number) {
    this.getComponent(Edges)!.top = drop - TOP_WAY;
  }

  override onLoad(): void {
    this.ctrl.setView(this);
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

  override onDestroy(): void {
    this.ctrl.doDestroy();
  }

  setLevel(text: string): void {
    this._levelNum.string = text;
  }

  updateBattleDuration(text: string): void {
    this._playTime.string = text;
  }

  updateBattleExp(exp: number, totalExp: number): void {
    this._playerUpgrade.progress = exp / totalExp;
    this._barFullEffect.active = exp >= totalExp;
  }

  /** A mode without battle levels has a `maxLevel` of 0. */
  updateBattleLevel(level: number, maxLevel: number): void {
    const text = maxLevel ? `${level}/${maxLevel}` : '';
    if (text !== this._playerLevel.string) punch(this.child('LevelBadge'), 1.4);
    this._playerLevel.string = text;
    this.label('LevelBadge/Label').string = maxLevel ? String(level) : '';
    this.child('LevelBadge/Star').active = !maxLevel;
  }

  setGameSpeed(speed: number): void {
    if (speed > 1) this.child('BtnLayout/FastForward/FastForward').active = true;
    this.label('BtnLayout/FastForward/Label').string = `X${speed.toFixed(1)}`;
  }

  showFloatingText(isOn: boolean): void {
    this.child('BtnLayout/BtnHide/off').active = !isOn;
  }

  doDestroy(): void {
    this.destroy();
  }

  private bindReadouts(): void {
    this._levelNum = this.label('PlayerLevel/LevelNum');
    this._playerLevel = this.label('PlayerLevel/PlayerLevel');
    this._playerUpgrade = getProgressBarByPath(this.node, 'PlayerUpgrade')!;
    this._barFullEffect = this.child('fx_jindutiao_002');
    this._playTime = this.label('Timer/Time');
    this._levelNum.string = textByIndex(23);
    this._playerUpgrade.progress = 0;
    BtnUtil.btnClick(this._levelNum.node, () => this.ctrl.forceCardPick(), null, null, false);
  }

  private bindButtons(): void {
    const { ctrl } = this;
    this.button('BtnPause', () => ctrl.btnGamePause());
    this.button('BtnLayout/FastForward', () => ctrl.combatSpeedChanged(), SPEED_LEVEL);
    this.button('BtnLayout/BtnSecret', () => ctrl.showSecret());
    this.button('BtnLayout/BtnDamage', () => ctrl.showDamage(), STATISTICS_LEVEL);
    this.button('BtnLayout/BtnReward', () => ctrl.btnRewardClick());
    this.button('BtnLayout/BtnHide', () => ctrl.toggleFloatingText(), systemConfigs.CloseTX_Unlock);
    this.label('BtnLayout/BtnSecret/Label').string = textByKey('secret_script_btn_01');
    this.showFloatingText(FloatingDigitalSystem.Inst.showWord);
  }

  private button(path: string, onTap: () => void, unlockLevel = 0): void {
    const node = this.child(path);
    node.active = SPlayer.Inst.hGlobal.max_level >= unlockLevel;
    BtnUtil.btnTween(node, () => {
      // The press animation delays a tap, and the battle may end meanwhile.
      if (this.isValid && !Combat.combatSystem.isGameEnd()) onTap();
    });
  }

  private child(path: string): Node {
    return getNodeByPath(this.node, path)!;
  }

  private label(path: string): Label {
    return getLabelByPath(this.node, path)!;
  }
}
