/*
 * Fills the phantom boss's panel from the player's record and hands its button taps to the
 * controller. `buildSelf` is the single redraw: it runs when the panel is enabled, on the two
 * messages subscribed to in `onLoad`, and after a sweep. It reads the record afresh through the
 * phantomState helpers, so the panel keeps no data of its own apart from the image now on the
 * stand.
 */
import { showFigure } from '#game/battle_ui/enemies/showFigure';
import { BossView3 } from '#game/city/map/bossFigures';
import { ChallengePanel } from '#game/modes/challenge/ChallengePanel';
import { BossChallengeCtrl } from '#game/modes/phantom/BossChallengeCtrl';
import {
  attemptsText,
  hasPhantomReward,
  secondsOfBossLeft,
  todaysBoss,
} from '#game/modes/phantom/phantomState';
import { RedPointName } from '#game/redpoint/RedPointConst';
import { Core } from '#main/core/Core';
import { textByKey } from '#main/lang/textByKey';
import { SPlayer } from '#main/player/SPlayer';
import { systemConfigs } from '#main/tables/initConfig';

const LARGEST_FIGURE = 2;

/** The phantom boss's panel on the challenge page. Its sweep button is bound, but the layout hides it. */
export class BossChallengeView extends ChallengePanel {
  readonly ctrl = new BossChallengeCtrl(this);
  protected readonly feature = RedPointName.Phantom;
  protected readonly ruleId = 'phatom';
  /**
   * Stays undefined until a first figure has been built.
   */
  private shownImage: string | undefined;

  override onLoad(): void {
    super.onLoad();
    this.onTap('BtnEntry', () => this.ctrl.btnEntryClick());
    this.onTap('BtnQuickSweep', () => this.ctrl.btnSweep());
    this.write('CardTips/TipsLabel', textByKey('phantom_tips_1'));
    this.showRewards(systemConfigs.phatom_show_item);
    this.listen(Core.message, 'task_phatom_info', this.buildSelf);
    this.listen(Core.message, 'PhantomRewardsClaimed', this.buildSelf);
  }

  override onEnable(): void {
    this.showLock();
    this.buildSelf();
    // While it was hidden, the page heard nothing of a new day.
    if (secondsOfBossLeft() < 0) this.ctrl.fetchInfo();
  }

  buildSelf(): void {
    this.write('LevelDayTimeNum', attemptsText());
    this.write('CopyLevel/Level', `Lv.${SPlayer.Inst.hPhantom.maxLevel}`);
    this.child('BtnEntry/RedPoint').active = hasPhantomReward();
    this.showBoss(todaysBoss()?.image);
  }

  refreshAfterSweep(): void {
    // The answer to a sweep can come after the panel is destroyed, when there are no nodes left to
    // write to.
    if (this.isValid) this.buildSelf();
  }

  private showBoss(image: string | undefined): void {
    // Redraws are frequent and the boss rarely changes, so the figure is rebuilt only for a new
    // image. Without a boss, the previous figure stays.
    if (!image || image === this.shownImage) return;
    this.shownImage = image;
    const stand = this.node.find('BossStand')!;
    stand.destroyAllChildren();
    showFigure(stand, image, LARGEST_FIGURE, (figure) => figure.addComponent(BossView3));
  }
}
