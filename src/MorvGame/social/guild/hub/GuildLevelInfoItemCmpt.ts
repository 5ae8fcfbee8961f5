/*
 * Works out what a guild level brings by comparing tables. The seats are the difference from the
 * level before, and the other two lines show only if some row of the shop or the bargain table
 * names exactly this level.
 */
import type { Label } from '#engine/widgets/Label';
import { lang } from '#main/lang/Language';
import { guildDuoDuoConfig, guildLevelConfig, guildShopConfig } from '#main/tables/initConfig';
import type { ConfigRow } from '#main/tables/store/ConfigRow';
import { UICmpt } from '#main/ui/UICmpt';

/** Shown where the table adds no seats. */
const USUAL_SEATS = 3;
const SHORT_HEIGHT = 120;

/** What one guild level brings. */
export class GuildLevelInfoItemCmpt extends UICmpt {
  declare _params: ConfigRow<'GuildLevel'>;
  title: Label;
  desc1: Label;
  desc2: Label;
  desc3: Label;

  override start(): void {
    const level = Number(this._params._id);
    // With 35 members here and 30 one level lower this gives 5. Without a lower row it gives NaN,
    // which the fallback below replaces just as it replaces 0.
    const seats = this._params.member - Number(guildLevelConfig.GetConfig(level - 1)?.member);
    const opensHere = (row: { guildLevel: number }) => Number(row.guildLevel) === level;
    this.title.string = lang.format('Level', level);
    this.desc1.string = lang.format('guildLevelInfo1', seats || USUAL_SEATS);
    this.desc2.string = lang.format('guildLevelInfo2');
    this.desc3.string = lang.format('guildLevelInfo3');
    this.desc2.node.active = guildShopConfig.GetArrConfig().some(opensHere);
    this.desc3.node.active = guildDuoDuoConfig.GetArrConfig().some(opensHere);
    // One hidden line is enough for the short height; two hidden lines give the same.
    if (!this.desc2.node.active || !this.desc3.node.active) this.node.height = SHORT_HEIGHT;
  }
}
