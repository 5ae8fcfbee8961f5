import { tween } from '#engine/motion/Tween';
import { Combat } from '#game/battle/Combat';
import type { CombatModel } from '#game/battle/CombatModel';
import type { CombatUIRightView } from '#game/battle_ui/skills/CombatUIRightView';
import type { SkillShowCtrl } from '#game/battle_ui/skills/SkillShowCtrl';
import { SIDE_WAY, SLIDE_SECONDS } from '#game/battle_ui/slide';

/** Makes room for the team raid's taller top bar. */
const TEAM_RAID_DROP = 250;

/** The skill bar at the right edge: one slot for each of the player's skills. */
export class CombatUIRightCtrl {
  private _view: CombatUIRightView;
  private _skillViews: SkillShowCtrl[] = [];

  setView(view: CombatUIRightView): void {
    this._view = view;
  }

  addSkillView(slot: SkillShowCtrl): void {
    this._skillViews.push(slot);
  }

  initUIData(model: CombatModel): void {
    if (model.isPhantom) for (const slot of this._skillViews.slice(-2)) slot.setActive(false);
  }

  /** Reserves the first free slot, even a hidden one. */
  getOneUnusedSkillShowCtrl(): SkillShowCtrl | undefined {
    const slot = this._skillViews.find((each) => !each.isUsed());
    slot?.setUsed(true);
    return slot;
  }

  showUIInBegin(): void {
    const y = Combat.model.isTeamraid ? -TEAM_RAID_DROP : 0;
    tween(this._view.rootNode).by(SLIDE_SECONDS, { x: -SIDE_WAY, y }).start();
  }

  hideUIInEnd(): void {
    tween(this._view.rootNode)
      .by(SLIDE_SECONDS, { x: SIDE_WAY })
      .call(() => this.doDestroy())
      .start();
  }

  doDestroy(): void {
    for (const slot of this._skillViews) slot.doDestroy();
    this._skillViews = [];
    this._view.destroy();
  }
}
