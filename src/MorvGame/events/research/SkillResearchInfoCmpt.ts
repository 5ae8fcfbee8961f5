/*
 * Fills a single list with either the wheel's prize chances or its written rules, depending on the
 * tab. Both views clear the list and build their lines through addLine. The chances come from the
 * weights of the template's wheel rows, and the name colours from the prizes' quality.
 */
import type { Prefab } from '#engine/assets';
import { rgb } from '#engine/color';
import type { Node } from '#engine/Node';
import { Label } from '#engine/widgets/Label';
import type { Toggle } from '#engine/widgets/Toggle';
import { prizeFor, sharesOf } from '#game/events/research/researchRules';
import { stackText } from '#main/lang/stackText';
import { textByKey } from '#main/lang/textByKey';
import type { Prize } from '#main/net/contracts/research';
import { itemConfigs, ruleConfigs, skillResearchWheelRewardConfig } from '#main/tables/initConfig';
import { UICmpt } from '#main/ui/UICmpt';

/**
 * Used when an item has no config row or no quality there.
 */
const DEFAULT_QUALITY = 3;
const QUALITIES = [1, 2, 3, 4, 5, 6, 7, 8] as const;

/** The plain quality colours, purple above all, are hard to read on the dark rows. */
function lightened(color: string): string {
  // Lifts a channel by 100 and flattens it, so hex 00 becomes 100 and hex 64, which is 100,
  // becomes 165. The offsets 1, 3 and 5 skip the leading # of #rrggbb.
  const channel = (at: number) => 100 + 0.65 * Number.parseInt(color.slice(at, at + 2), 16);
  return rgb(channel(1), channel(3), channel(5));
}

/** A placeholder's quality is the last digit of its picture's name. */
function colorOf(prize: Prize): string | undefined {
  const quality = prize.id
    ? (itemConfigs.GetConfig(prize.id)?.quality ?? DEFAULT_QUALITY)
    : prizeFor(0, prize).id.at(-1);
  // Narrows the number to one that has a colour text. Anything outside 1 to 8, including NaN from
  // a non-digit, finds nothing, and the line keeps the prefab's colour.
  const known = QUALITIES.find((each) => each === Number(quality));
  return known && lightened(textByKey(`qualityColor${known}`));
}

/** The wheel's odds and rules. Its parameter is the event's template. */
export class SkillResearchInfoCmpt extends UICmpt {
  /**
   * With declare, the class only narrows the type and creates no field that could overwrite the
   * parameter.
   */
  declare _params: number;
  list: Node;
  /** What the odds leave out. */
  oddsNote: Node;
  ratePrefab: Prefab;
  paragraphPrefab: Prefab;

  override start(): void {
    this.showRates();
  }

  onTap(toggle: Toggle, tab: string): void {
    if (!toggle.isChecked) return;
    this.oddsNote.active = tab === '1';
    if (tab === '1') this.showRates();
    else this.showRules();
  }

  private showRates(): void {
    const slots = skillResearchWheelRewardConfig.GetConfigsByTemplateId(this._params);
    // The shares keep the order of the slots, so the index below matches them. Three equal weights
    // give 33.33, 33.33 and 33.34.
    const shares = sharesOf(slots.map(({ weight }) => weight));
    this.list.destroyAllChildren();
    for (const [i, { reward, showName }] of slots.entries()) {
      const prize: Prize = reward[0];
      // A placeholder has no item id, so the row's own showName stands in.
      const name = (prize.id && itemConfigs.GetConfig(prize.id)?.name) || showName;
      this.addLine(this.ratePrefab, [stackText(name, prize.count), `${shares[i]}%`], colorOf(prize));
    }
  }

  private showRules(): void {
    this.list.destroyAllChildren();
    for (const { type, text } of ruleConfigs.GetAllRule('SkillResearch2')) {
      if (type === 'p') this.addLine(this.paragraphPrefab, [text]);
    }
  }

  private addLine(prefab: Prefab, texts: readonly string[], color?: string): void {
    const line = prefab.create();
    // Texts go to labels by position, so the prefab must not have more labels than there are
    // texts.
    for (const [i, label] of line.getComponentsInChildren(Label).entries()) {
      label.string = texts[i];
      if (color) label.color = color;
    }
    this.list.addChild(line);
  }
}
