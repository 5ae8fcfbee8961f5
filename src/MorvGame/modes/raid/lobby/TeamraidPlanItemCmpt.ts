/*
 * Shows which plan of one kind goes into raids and lets the player pick another. A toggle changes
 * only the local choice; the button checks the unlock level and sends the choice to the server.
 * The marks are drawn from the player's record, so they move only after the server has accepted.
 */
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import type { Sprite } from '#engine/widgets/Sprite';
import type { Toggle } from '#engine/widgets/Toggle';
import { passesGate } from '#game/city/gates/passesGate';
import { LineupMgr } from '#game/hero/glyphs/LineupMgr';
import { TeamRaidMgr } from '#game/modes/raid/TeamRaidMgr';
import { lang } from '#main/lang/Language';
import { textByKey } from '#main/lang/textByKey';
import { planUnlockLevel } from '#main/player/equipment/planUnlockLevel';
import { RaidPlan } from '#main/player/progress/RaidPlan';
import { SPlayer } from '#main/player/SPlayer';
import { RES } from '#main/ui/RES';
import { UICmpt } from '#main/ui/UICmpt';

/**
 * Functions, so that the texts and the plan used outside raids are read when needed, not when the
 * module loads.
 */
const KINDS = {
  [RaidPlan.Equipment]: { title: () => lang.format('equip'), usual: () => SPlayer.Inst.hEquipments._planId },
  [RaidPlan.Lineup]: { title: () => lang.format('lineup'), usual: () => LineupMgr.Instance._planId },
  [RaidPlan.Skin]: { title: () => textByKey('equip_tips_1'), usual: () => SPlayer.Inst.hSkin.planId },
};

/** One kind of plan: its three plans, and a button that takes the checked one into raids. */
export class TeamraidPlanItemCmpt extends UICmpt {
  declare _params: RaidPlan;
  toggles: Toggle[];
  /** One for each plan; the one in use shows. */
  inUseMarks: Node[];
  icon: Sprite;
  title: Label;
  choose = 1;

  override start(): void {
    this.choose = this.inUse;
    // Plans count from 1 and toggles from 0, so plan 2 checks toggles[1].
    this.toggles[this.choose - 1].isChecked = true;
    this.title.string = KINDS[this._params].title();
    RES.loadImgUiAsync(`Teamraid/${this._params}`, this.icon);
    this.showInUse();
  }

  onToggle(_toggle: Toggle, plan: string): void {
    this.choose = Number(plan);
  }

  onTap(): void {
    if (!passesGate(planUnlockLevel(this.choose))) return;
    TeamRaidMgr.Instance.teamRaidSetPlan(this._params, this.choose, () => this.isValid && this.showInUse());
  }

  /**
   * The plan chosen for raids comes first. With || a planId of 0 counts as no choice and falls
   * back to the usual plan, and if that is 0 or not a number, to plan 1.
   */
  private get inUse(): number {
    const type = this._params;
    return Number(SPlayer.Inst.hGlobal.TeamRaid?.[type]?.planId || KINDS[type].usual()) || 1;
  }

  private showInUse(): void {
    for (const [index, mark] of this.inUseMarks.entries()) mark.active = index + 1 === this.inUse;
  }
}
