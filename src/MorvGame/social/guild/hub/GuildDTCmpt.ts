/*
 * Writes the guild's log as lines of text, in the order in which `GuildMgr` holds the entries.
 * Each `show` empties the list first, so calling it again replaces the lines instead of doubling
 * them.
 */
import type { Prefab } from '#engine/assets';
import type { Node } from '#engine/Node';
import { Label } from '#engine/widgets/Label';
import { GuildMgr } from '#game/social/guild/GuildMgr';
import { GameTime } from '#main/core/time/GameTime';
import { lang } from '#main/lang/Language';
import type { TextKey } from '#main/lang/TextKey';
import { Authority, type GuildLogEntry, GuildNews } from '#main/net/contracts/guild';
import { UICmpt } from '#main/ui/UICmpt';

const TEXTS: Readonly<Record<number, TextKey>> = {
  [GuildNews.joined]: 'jrghjl',
  [GuildNews.left]: 'tcghjl',
  [GuildNews.appointed]: 'rmguildhz',
  [GuildNews.kicked]: 'quitguildjl',
};

/** The guild's log. */
export class GuildDTCmpt extends UICmpt {
  list: Node;
  dtItemPrefab: Prefab;

  override start(): void {
    this.show();
  }

  show(): void {
    this.list.destroyAllChildren();
    for (const entry of GuildMgr.Instance.GuildDynamic) {
      const line = this.dtItemPrefab.create();
      line.getComponentInChildren(Label)!.string = describe(entry);
      this.list.addChild(line);
    }
  }
}

function describe({
  type,
  time,
  opratorName,
  toName = '',
  authority = Authority.member,
}: GuildLogEntry): string {
  // A type without a text shows as its bare number, so the entry still gets a line.
  if (!TEXTS[type]) return String(type);
  // The parameter's default keeps this key complete for entries that carry no office.
  const office = lang.format(`guildAuthority${authority}`);
  // Each type gets the same four values. The operator goes in twice, so a text may use either
  // name.
  const news = lang.format(TEXTS[type], { val: opratorName, val1: opratorName, val2: toName, val3: office });
  return `${GameTime.GetReignLeadTime(time)} ${news}`;
}
