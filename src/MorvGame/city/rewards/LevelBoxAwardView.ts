import { AwardScreenView } from '#game/city/rewards/AwardScreenView';
import { LevelBoxAwardCtrl } from '#game/city/rewards/LevelBoxAwardCtrl';

/** The dialog that follows a claim. */
export class LevelBoxAwardView extends AwardScreenView {
  readonly ctrl = new LevelBoxAwardCtrl(this);
  /** The rewards come from level boxes, so the dialog leads on to the next level. */
  isLevelBox = false;
  note = '';
  protected readonly stagger = 0.1;

  override onLoad(): void {
    super.onLoad();
    if (this.note) this.showNote(this.note);
    this.ctrl.viewOnLoaded();
  }

  hasGetAllLevelBox(): void {
    if (!this.isLevelBox) return;
    this.node.find('Note')!.active = true;
    this.setConfirmText('morv_common_tips_28');
  }

  private showNote(text: string): void {
    const note = this.node.find('Note')!;
    this.setLabelStr(note, text);
    note.active = true;
  }

  override close(): void {
    this.ctrl.close();
  }
}
