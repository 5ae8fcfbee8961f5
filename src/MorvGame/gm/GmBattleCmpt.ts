import type { Node } from '#engine/Node';
import type { Touch } from '#engine/Touch';
import type { Label } from '#engine/widgets/Label';
import { Combat } from '#game/battle/Combat';
import { offerWheel } from '#game/battle/owedPicks';
import { BattleTool } from '#game/gm/BattleTool';
import { createRange } from '#game/gm/rangeMarks';
import { createDebuff } from '#game/gm/testDebuffs';
import type { ACEnemySystem } from '#game/modes/abyss/ACEnemySystem';
import { TeamRaidMgr } from '#game/modes/raid/TeamRaidMgr';
import { Core } from '#main/core/Core';
import { GM } from '#main/core/config/GM';
import { GameSpeed } from '#main/core/time/GameSpeed';
import { lang } from '#main/lang/Language';
import { UIMgrCmpt } from '#main/ui/UIMgrCmpt';

type Flag = 'STOP' | 'REMOVE' | 'STOPCREATE' | 'SHOWSKILLRANGE' | 'SKILLFORGET';

const CLEARING_SECONDS = 1;

/** The developers' panel over every battle. Its flags outlast the battle, so a lamp shows which are on. */
export class GmBattleCmpt extends BattleTool {
  buttons: Node;
  timeScaleLabel: Label;
  /** Named after their flags. */
  lamps: Node[] = [];
  private timeScale = 1;

  override start(): void {
    UIMgrCmpt.Instance.GMNode = this.node;
    GM.tools = { createRange, createDebuff };
    UIMgrCmpt.Instance.OpenPrefabByType('GM/WallGM');
  }

  override update(): void {
    const isPicking = Combat.bgMask.active;
    // The abyss shows its picks below this panel.
    this.buttons.active = !isPicking;
    // No screen over the battle can open while time stands still.
    if (this.timeScale === 0 && (isPicking || Core.gui.popup.children.length)) this.setTimeScale(1);
    for (const lamp of this.lamps) lamp.active = GM[lamp.name as Flag];
  }

  /** The timer that would clear the flag dies with the panel. */
  override onDestroy(): void {
    super.onDestroy();
    GM.REMOVE = false;
  }

  onToggle(_touch: Touch, flag: string): void {
    GM[flag as Flag] = !GM[flag as Flag];
  }

  onRemoveAllMonsters(): void {
    GM.REMOVE = true;
    this.scheduleOnce(() => {
      GM.REMOVE = false;
    }, CLEARING_SECONDS);
  }

  showCardWheelUI(): void {
    offerWheel();
  }

  showCardSelectUI(): void {
    Combat.uiRootCtrl.showCardSelectUI();
  }

  onTapPanel(_touch: Touch, name: string): void {
    if (!Core.gui.ui.getChildByName(name)) UIMgrCmpt.Instance.OpenPrefabByType(`GM/${name}`);
  }

  /** Wins the battle, and the partner's raid with it. In the abyss it skips the layer. */
  onTapPass(): void {
    const { model, combatSystem, enemySystem } = Combat;
    if (model.isAbyss) {
      (enemySystem as ACEnemySystem).doNext();
      return;
    }
    if (model.isTeamraid) {
      TeamRaidMgr.Instance.gmPass = true;
      combatSystem.updateTeamraid();
      TeamRaidMgr.Instance.gmPass = false;
    }
    model.defensiveWallRestoreHP(1000);
    Core.message.dispatchEvent('GameSuccess');
  }

  onSetTimeScaleAdd(): void {
    this.setTimeScale(this.timeScale + (this.timeScale >= 1 ? 0.5 : 0.1));
  }

  onSetTimeScaleReduce(): void {
    this.setTimeScale(this.timeScale - (this.timeScale >= 1 ? 0.5 : 0.1));
  }

  private setTimeScale(scale: number): void {
    this.timeScale = Math.max(0, Math.round(scale * 10) / 10);
    this.timeScaleLabel.string = lang.format('gm_speed', this.timeScale);
    GameSpeed.Inst.setTimeScale(this.timeScale);
  }
}
