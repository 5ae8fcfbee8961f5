/*
 * Fills the rows of the damage tables from `DamageEntry` figures. The base row writes the icon,
 * the card count and the numbers; the live row runs that first, then adds the name and the share
 * bar. Both pass their numbers through `format`, which the live row overrides, so the shared code
 * prints them in either style.
 */
import { Component } from '#engine/Component';
import { showSkillIcon } from '#game/battle_ui/skills/showSkillIcon';
import { skillName } from '#game/battle_ui/skills/skillName';
import type { DamageEntry } from '#game/battle_ui/statistics/damageEntries';
import { BundleID } from '#main/core/assets/BundleID';
import { CurrencyUtil } from '#main/core/util/CurrencyUtil';
import {
  getLabelByPath,
  getNodeByPath,
  getProgressBarByPath,
  getSpriteByPath,
} from '#main/core/view/NodeUtil';
import { ViewUtil } from '#main/core/view/ViewUtil';
import { ExcelWallSkillNew } from '#main/tables/wall/ExcelWallSkillNew';

/** One skill or wall device in the damage ranking, with large numbers abbreviated. */
export class SkillRowView extends Component {
  setSkillInfo({ skillId, total, perSecond, cardCount }: DamageEntry): void {
    const { node } = this;
    // A row that `hide` switched off earlier comes back when an entry falls to it again.
    node.active = true;
    const device = deviceOf(skillId);
    const icon = getSpriteByPath(node, 'SkillIcon/Skill')!;
    if (device) ViewUtil.setSprite(icon, BundleID.PropIcon, `wallSkillIcon/${device.id}`);
    else showSkillIcon(icon, skillId);
    getNodeByPath(node, 'SkillIcon/CountBadge')!.active = !device;
    // A wall device has no card count, so its text is blanked along with the badge.
    this.write('SkillIcon/skilllevel', device ? '' : String(cardCount));
    // Only the total is rounded here; `damageEntries` has already floored the damage per second.
    this.write('DamageNum', this.format(Math.round(total)));
    this.write('PerNum', this.format(perSecond));
  }

  hide(): void {
    this.node.active = false;
  }

  protected format(value: number): string {
    return CurrencyUtil.formatNumberToWanOrOriginal(value);
  }

  protected write(path: string, text: string): void {
    getLabelByPath(this.node, path)!.string = text;
  }
}

/** One row of the live table, with its name, its share and numbers written out in full. */
export class SkillRowView2 extends SkillRowView {
  override setSkillInfo(entry: DamageEntry): void {
    super.setSkillInfo(entry);
    const { skillId, share } = entry;
    this.write('skillName', deviceOf(skillId)?.skillname ?? skillName(skillId));
    getProgressBarByPath(this.node, 'ProgressBar')!.progress = share;
  }

  protected override format(value: number): string {
    return String(value);
  }
}

/**
 * Returns nothing for an ordinary skill, which is how the rows tell the two kinds apart. Skill 12,
 * for instance, is looked up as `wallskill12`.
 */
const deviceOf = (skillId: number) =>
  ExcelWallSkillNew.Inst.getExcelWallSkillDataByKey(`wallskill${skillId}`);
