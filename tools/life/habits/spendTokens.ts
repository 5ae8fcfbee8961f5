import type { Node } from '#engine/Node';
import { Sprite } from '#engine/widgets/Sprite';
import { GuildMgr } from '#game/social/guild/GuildMgr';
import { GuildShopItemCmpt } from '#game/social/guild/work/GuildShopItemCmpt';
import { Item } from '#main/player/items/Item';
import { shown } from '../Person';
import type { Player } from '../Player';
import type { Habit } from './Habit';

const FAIRS = ['yrjMain', 'labourDayMain'];
const GUILD_SHOP_TAB = 'tab5';
/** What is worth guild coins: scrolls, drawings, wall runes, and pieces of the rune circle. */
const WARES = new Set<string>([Item.scrolls, Item.drawings, Item.wallRunes, Item.circleShards]);
const DIAMOND = 'item_10001';

/** Spends what only one place takes: the fairs' keys on draws, and guild coins in the guild's shop. */
export const spendTokens: Habit = {
  async act(player) {
    for (const fair of FAIRS.flatMap((name) => shown(name) ?? [])) {
      const draw = ['draw5', 'draw1'].flatMap((name) => shown(name, fair) ?? []).find(costsKeys);
      if (draw && player.isWorthTrying(draw)) return player.tryOut(draw);
    }
    const guild = shown('guildmain');
    return !!guild && shopAtGuild(player, guild);
  },
};

/** The button shows what will pay for the draw. */
const costsKeys = (draw: Node): boolean =>
  draw
    .getComponentsInChildren(Sprite)
    .some(({ frame }) => /^item_/.test(frame?.name ?? '') && frame?.name !== DIAMOND);

async function shopAtGuild(player: Player, guild: Node): Promise<boolean> {
  const coins = GuildMgr.Instance.getSelf()?.GCoin ?? 0;
  const ware = guild
    .getComponentsInChildren(GuildShopItemCmpt)
    .find(
      ({ _params: { itemID }, buyBtn, buyBtnLabel }) =>
        WARES.has(itemID) && buyBtn.isLive && Number(buyBtnLabel.string) <= coins,
    );
  if (ware && player.isWorthTrying(ware.buyBtn) && (await player.bringIntoView(ware.buyBtn)))
    return player.tryOut(ware.buyBtn);
  const tab = shown(GUILD_SHOP_TAB, guild);
  if (!tab || player.visited.has(GUILD_SHOP_TAB)) return false;
  player.visited.add(GUILD_SHOP_TAB);
  return player.tap(tab);
}
