/*
 * Wires the abyss panel's buttons to its controller and writes the figures that come back.
 * `onLoad` binds the taps, the badge and the rewards; `onEnable` then brings the lock and the
 * numbers up to date through `updateData`, which calls `setData`.
 */
import { AbyssChallengeCtrl } from '#game/modes/abyss/AbyssChallengeCtrl';
import { ChallengePanel } from '#game/modes/challenge/ChallengePanel';
import { RPChallengeAbyss } from '#game/redpoint/nodeNames';
import { RedPointName } from '#game/redpoint/RedPointConst';
import { RedPointModuleMgr } from '#game/redpoint/RedPointModuleMgr';
import { Utils } from '#main/core/util/Utils';
import { textByKey } from '#main/lang/textByKey';
import { systemConfigs } from '#main/tables/initConfig';

/** The abyss's panel on the challenge page. */
export class AbyssChallengeView extends ChallengePanel {
  /**
   * The controller may only store the view here: `feature` and `ruleId` aren't assigned yet.
   */
  readonly ctrl = new AbyssChallengeCtrl(this);
  protected readonly feature = RedPointName.Abyss;
  protected readonly ruleId = 'AbyssRule1';

  override onLoad(): void {
    super.onLoad();
    this.onTap('BtnEntry', () => this.ctrl.btnEntryClick());
    this.onTap('BtnQuickSweep', () => this.ctrl.btnSweep());
    RedPointModuleMgr.Inst.addCommonBtn(this.child('BtnEntry'), RPChallengeAbyss);
    this.showRewards(systemConfigs.Abyss_show_item);
  }

  override onEnable(): void {
    this.showLock();
    Utils.setGray(this.child('BtnQuickSweep'), !this.isUnlocked);
    this.ctrl.updateData();
  }

  setData(layer: number, attempts: number): void {
    this.write('LevelNumBg/LevelNums', textByKey('morv_tips_3', layer));
    // With 2 attempts left and a daily limit of 3, this reads 2/3.
    this.write('LevelDayTimeNum', `${attempts}/${systemConfigs.Abyss_Times_Daily}`);
  }
}
