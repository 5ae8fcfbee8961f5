import { AwardScreenView } from '#game/city/rewards/AwardScreenView';
import { LevelBoxAwardCtrl } from '#game/city/rewards/LevelBoxAwardCtrl';

/** The dialog that follows a claim. */
export class LevelBoxAwardView extends AwardScreenView {
  readonly ctrl = new LevelBoxAwardCtrl(this);
  /** The rewards come from level boxes, so the dialog leads on to the next level. */
  isLevelBox = false;
  protected readonly stagger = 0.1;

  override onLoad(): void {
    super.onLoad();
    this.ctrl.viewOnLoaded();
  }

  hasGetAllLevelBox(): void {
    if (!this.isLevelBox) return;
    this.node.find('Note')!.active = true;
    this.setConfirmText('morv_common_tips_28');
  }

  override close(): void {
    this.ctrl.close();
  }
}
