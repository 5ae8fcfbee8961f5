/*
 * Offers the skills that the event allows as target and sends the player's choice. Start creates
 * one cell for each offered skill, and a tapped cell reports back through onPick. The pick stays
 * local until onConfirm, so leaving the panel another way sends nothing from here.
 */
import type { Prefab } from '#engine/assets';
import type { Node } from '#engine/Node';
import type { RichText } from '#engine/widgets/RichText';
import { SkillDisplay } from '#game/events/research/SkillDisplay';
import { SkillResearchActivityMgr } from '#game/events/research/SkillResearchActivityMgr';
import { SkillResearchSelectItemCmpt } from '#game/events/research/SkillResearchSelectItemCmpt';
import { lang } from '#main/lang/Language';
import { skillResearchSelectConfig } from '#main/tables/initConfig';

const currentTarget = (): number => SkillResearchActivityMgr.Instance.getData()?.skillId ?? 0;

/** Lets the player choose the skill to research. */
export class SkillResearchSelectCmpt extends SkillDisplay {
  info: RichText;
  list: Node;
  itemPrefab: Prefab;

  /** Undefined until a cell is tapped; 0 when the pick was cleared. */
  private pick: number | undefined;

  private get chosen(): number {
    // Uses ?? because a cleared pick is 0 and must not fall back to the current target.
    return this.pick ?? currentTarget();
  }

  override start(): void {
    const record = SkillResearchActivityMgr.Instance.getData();
    const offered = record && skillResearchSelectConfig.GetConfig(record.SkillResearchId)?.selectable;
    this.info.string = lang.format('srt8');
    for (const skillId of offered ?? []) {
      const cell = this.itemPrefab.create();
      cell.getComponent(SkillResearchSelectItemCmpt)!.initParams([Number(skillId), this.onPick, this]);
      this.list.addChild(cell);
    }
    this.showChosen();
  }

  onConfirm(): void {
    // An unchanged choice needs no request. Otherwise the panel closes only when the manager calls
    // back.
    if (this.chosen === currentTarget()) this.doClose();
    else SkillResearchActivityMgr.Instance.sendChangeSkill(this.chosen, () => this.doClose());
  }

  private onPick(skillId: number): void {
    // Tapping the same cell twice in a row clears the pick: 7, then 7 again, gives 0.
    this.pick = this.pick === skillId ? 0 : skillId;
    this.showChosen();
  }

  private showChosen(): void {
    this.showSkill(this.chosen);
    for (const node of this.list.children) {
      const cell = node.getComponent(SkillResearchSelectItemCmpt)!;
      // A choice of 0 matches no offered skill, so all marks go out.
      cell.picked.active = cell._params === this.chosen;
    }
  }
}
