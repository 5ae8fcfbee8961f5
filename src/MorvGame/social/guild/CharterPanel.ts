/*
 * Keeps the chosen flag and admission in protected fields for subclasses, while the two texts stay
 * in their edit boxes. Taps update these fields, and nothing is sent from here.
 */
import type { EditBox } from '#engine/widgets/EditBox';
import type { Sprite } from '#engine/widgets/Sprite';
import type { Toggle } from '#engine/widgets/Toggle';
import { stepFlag } from '#game/social/guild/guildRules';
import { showFlag } from '#game/social/guild/guildViews';
import { tellWhenFull } from '#game/social/tellWhenFull';
import { Admission } from '#main/net/contracts/guild';
import { UICmpt } from '#main/ui/UICmpt';

/** The form that founding and the settings share: flag, declaration, notice and admission. */
export class CharterPanel extends UICmpt {
  guildFlagSprite: Sprite;
  guildDescEdit: EditBox;
  guildNoticeEdit: EditBox;
  quickToggle: Toggle;

  protected flag = '1';
  protected publictype: Admission = Admission.open;

  override onLoad(): void {
    tellWhenFull(this.guildDescEdit, this.guildNoticeEdit);
  }

  onTapToggle(toggle: Toggle): void {
    this.publictype = toggle.isChecked ? Admission.open : Admission.reviewed;
  }

  onTapChangeFlag(_event: unknown, direction: string): void {
    this.setFlag(stepFlag(this.flag, direction));
  }

  /**
   * Change the flag through this method: assigning the field alone would leave the old picture in
   * the sprite.
   */
  protected setFlag(flag: string): void {
    this.flag = flag;
    showFlag(this.guildFlagSprite, flag);
  }
}
