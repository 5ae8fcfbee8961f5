/*
 * Spends special currencies in a fixed order, one step per call: draws at an open fair, then the
 * guild's wares, then the choice of a research spell, and last the star diamonds. An open guild
 * screen ends the search, even if nothing there can be bought. The research step returns false
 * when it has nothing to do, which lets the exchange have its turn.
 */
import type { Node } from '#engine/Node';
import { Sprite } from '#engine/widgets/Sprite';
import { owned } from '#game/city/items/purse';
import { SkillResearchActivityMgr } from '#game/events/research/SkillResearchActivityMgr';
import { SkillResearchSelectItemCmpt } from '#game/events/research/SkillResearchSelectItemCmpt';
import { ExchangeShopItemCmpt } from '#game/shop/exchange/ExchangeShopItemCmpt';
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
/** What is worth star diamonds. The coins there would use them up. */
const STAR_WARES = new Set<string>([
  Item.fineGemKeys,
  Item.wallRunes,
  Item.scrollChoices,
  Item.drawingChoices,
]);
/** Less buys nothing of it. */
const FEW_STARS = 15;

/** Spends what only one place takes: the fairs' keys on draws, guild coins, star diamonds and research tickets. */
export const spendTokens: Habit = {
  async act(player) {
    for (const fair of FAIRS.flatMap((name) => shown(name) ?? [])) {
      // The draw of five is tested first, so the single one gets its turn only if the other isn't
      // shown or doesn't show a key as its price.
      const draw = ['draw5', 'draw1'].flatMap((name) => shown(name, fair) ?? []).find(costsKeys);
      if (draw && player.isWorthTrying(draw)) return player.tryOut(draw);
    }
    const guild = shown('guildmain');
    if (guild) return shopAtGuild(player, guild);
    return (await chooseResearch(player)) || exchangeStars(player);
  },
};

/** Tickets can be used once a spell is chosen. The first one will do. */
async function chooseResearch(player: Player): Promise<boolean> {
  const choice = shown('skillResearchSelect');
  if (choice) {
    const spells = choice.getComponentsInChildren(SkillResearchSelectItemCmpt);
    // Choosing takes two calls: the first tries a spell, and once one is marked as picked, the
    // next tries the confirm button.
    const isChosen = spells.some(({ picked }) => picked.active);
    const next = shown(isChosen ? 'confirm' : 'skill', choice);
    return !!next && player.isWorthTrying(next) && player.tryOut(next);
  }
  const page = shown('skillResearch');
  // A skillId in the data means that a spell is already set, so the target is left alone.
  const target = page && !SkillResearchActivityMgr.Instance.getData()?.skillId && shown('target', page);
  return !!target && player.isWorthTrying(target) && player.tryOut(target);
}

async function exchangeStars(player: Player): Promise<boolean> {
  const stall = shown('exchangeShopUI');
  const stars = owned(Item.starDiamonds);
  if (!stall) {
    const page = shown('activityUI');
    // With 14 star diamonds the shop isn't opened, with 15 it is.
    const way = page && stars >= FEW_STARS && shown('Shop', page);
    return !!way && player.isWorthTrying(way) && player.tryOut(way);
  }
  // The first ware that fits is taken, not the cheapest. With 18 stars, one that costs 20 is
  // passed over for a later one at 15.
  const ware = stall
    .getComponentsInChildren(ExchangeShopItemCmpt)
    .find(
      ({ data, BuyBtn, Cost }) =>
        STAR_WARES.has(String(data.payReward?.[0]?.id)) && BuyBtn.isLive && Number(Cost.string) <= stars,
    )?.BuyBtn;
  return !!ware && player.isWorthTrying(ware) && (await player.bringIntoView(ware)) && player.tryOut(ware);
}

/** The button shows what will pay for the draw. */
const costsKeys = (draw: Node): boolean =>
  draw
    .getComponentsInChildren(Sprite)
    .some(({ frame }) => /^item_/.test(frame?.name ?? '') && frame?.name !== DIAMOND);

async function shopAtGuild(player: Player, guild: Node): Promise<boolean> {
  // Without a guild record of the player's own, the coins count as 0.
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
  // Noted before the tap, so the tab isn't tried again while the name stays in visited, even if
  // this tap fails.
  player.visited.add(GUILD_SHOP_TAB);
  return player.tap(tab);
}
