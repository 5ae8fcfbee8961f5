import type { SkillListView } from '#game/battle_ui/skills/SkillListView';
import type { SkillView } from '#game/battle_ui/skills/SkillView';
import type { CSkillCtrl } from '#game/skills/CSkillCtrl';
import { Core } from '#main/core/Core';

/** The row of skills shown while the player picks cards between abyss layers. */
export class SkillListCtrl {
  private _view: SkillListView;
  private _skills: SkillView[] = [];

  setView(view: SkillListView): void {
    this._view = view;
  }

  setSkillView(view: SkillView): void {
    this._skills.push(view);
  }

  viewOnLoad(): void {
    this._view.node.active = false;
    this.subscribe('on');
  }

  viewOnDestroy(): void {
    this.subscribe('off');
    for (const skill of this._skills) skill.doDestroy();
    this._skills = [];
  }

  showUI(): void {
    this._view.node.active = true;
  }

  /** Pass false to keep the list for the next pick. */
  hideUI(destroy = true): void {
    if (!this._view.isValid) return;
    this._view.node.active = false;
    if (destroy) this._view.hide();
  }

  private subscribe(how: 'on' | 'off'): void {
    Core.message[how]('CreateNewSkill', this.onCreateNewSkillEvent, this);
    Core.message[how]('abyssCreateNewSkill', this.onCreateNewSkillEvent, this);
    Core.message[how]('abyssRemoveNewSkill', this.onRemoveNewSkillEvent, this);
  }

  private onCreateNewSkillEvent(_event: string, { model }: CSkillCtrl): void {
    const slot = this.slotOf(model.id) ?? this._skills.find(({ node }) => !node.active);
    if (!slot) return;
    slot.setData(model);
    slot.node.active = true;
  }

  /** The hidden slot keeps its data, so that the skill returns to it. */
  private onRemoveNewSkillEvent(_event: string, skillId: number): void {
    const slot = this.slotOf(skillId);
    if (slot) slot.node.active = false;
  }

  private slotOf(skillId: number): SkillView | undefined {
    return this._skills.find((slot) => slot.getData()?.id === skillId);
  }

  // Nothing calls the members below

  getSkillList(): readonly SkillView[] {
    return this._skills;
  }
}
