/*
 * Fills one list with either of two contents: rows for the guild levels, or paragraphs of the
 * rules. Tab "1" chooses the levels and any other value the rules. Both paths empty the list
 * before they fill it, so the tabs can be switched in any order.
 */
import type { Prefab } from '#engine/assets';
import type { Node } from '#engine/Node';
import { Label } from '#engine/widgets/Label';
import { GuildMgr } from '#game/social/guild/GuildMgr';
import { fillList } from '#game/social/guild/guildViews';
import { lang } from '#main/lang/Language';
import { guildLevelConfig, ruleConfigs } from '#main/tables/initConfig';
import { UICmpt } from '#main/ui/UICmpt';

/** What the coming guild levels bring, and the guild's rules. */
export class GuildLevelInfoCmpt extends UICmpt {
  list: Node;
  itemPrefab: Prefab;
  title: Label;
  /** A paragraph of the rules. */
  info: Prefab;
  readonly ruleId = 'Guild';

  override start(): void {
    this.show();
  }

  onTapChange(_event: unknown, tab: string): void {
    if (tab === '1') this.show();
    else this.showRule();
  }

  show(): void {
    const rows = guildLevelConfig.GetArrConfig().slice(1);
    const { level } = GuildMgr.Instance;
    // With rows for levels 2 to 10, a guild at level 4 sees 4 to 10. The last row is kept
    // regardless, so a guild beyond the table still sees one.
    const coming = rows.filter((row) => Number(row._id) >= level || row === rows.at(-1));
    this.title.string = lang.format('guildLevelInfo');
    fillList(this.list, this.itemPrefab, coming);
  }

  showRule(): void {
    this.list.destroyAllChildren();
    for (const { type, text = '' } of ruleConfigs.GetAllRule(this.ruleId)) {
      // If the rules hold no heading, the title keeps its former text.
      if (type === 'h') this.title.string = text;
      if (type !== 'p') continue;
      const paragraph = this.info.create();
      paragraph.getComponentInChildren(Label)!.string = text;
      this.list.addChild(paragraph);
    }
  }
}
