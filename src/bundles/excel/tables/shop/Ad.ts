/*
 * Describes the places where a player can watch an ad: how often a day, how long to wait in
 * between and what it gives. `place` turns positional arguments into a `Place`, and the table then
 * converts these into rows, filling in defaults. Ids are written out and not counted, since other
 * tables refer to them: the ad goods 1011 and 1012 in "Shop" take their reward and limit from
 * here.
 */
import { type ColumnsOf, type Text, table, text } from '#bundles/excel/table';
import { type Goods, gives } from '#bundles/excel/things/goods';

interface Place {
  id: number;
  name: Text;
  /** Views per day. */
  limit: number;
  /**
   * Left out where the table has no goods to name, as for the chests, the card refresh or the
   * double reward.
   */
  reward?: Goods;
  /** Seconds between views. */
  cooldown?: number;
}

/**
 * The cooldown comes after the reward, so a place with a cooldown but no reward has to pass
 * undefined in between.
 */
const place = (
  id: number,
  cn: string,
  en: string,
  limit: number,
  reward?: Place['reward'],
  cooldown?: number,
): Place => ({
  id,
  name: text(cn, en),
  limit,
  reward,
  cooldown,
});

/**
 * Place 5, for example, allows 3 views a day at least 300 seconds apart, each for 2000 coins, so
 * 6000 coins a day. The ids have gaps and must stay unique.
 */
const places: readonly Place[] = [
  place(1, '普通装备宝箱', 'Common Gear Chest', 1),
  place(2, '璀璨装备宝箱', 'Radiant Gear Chest', 1),
  place(3, '普通宝石宝箱', 'Common Gem Chest', 1),
  place(4, '璀璨宝石宝箱', 'Radiant Gem Chest', 1),
  place(5, '金币', 'Coins', 3, { coins: 2000 }, 300),
  place(6, '随机图纸', 'Random Blueprints', 3, { drawings: 5 }, 600),
  place(7, '炼金收益', 'Alchemy Yield', 3, { coins: 3000 }, 600),
  place(8, '随机宝石', 'Random Gem', 2, { gems: 1 }, 600),
  place(9, '秘卷', 'Secret Scroll', 1, { secretScrolls: 1 }),
  place(10, '体力补给', 'Energy', 3, { stamina: 15 }, 300),
  place(11, '双倍奖励', 'Double Reward', 10),
  place(12, '刷新卡牌', 'New Cards', 50),
  place(13, '随机卷轴', 'Random Scrolls', 3, { scrolls: 5 }, 600),
  place(14, '免费钻石', 'Free Diamonds', 1, { diamonds: 50 }),
  place(15, '每日体力', 'Daily Energy', 2, { stamina: 20 }),
  place(16, '每周钻石', 'Weekly Diamonds', 7, { diamonds: 30 }, 3600),
  place(17, '扫荡补给', 'Sweep Supply', 2, { scrolls: 3 }),
  place(18, '快速扫荡', 'Quick Sweep', 1),
  place(19, '普通英雄宝箱', 'Common Hero Chest', 1),
  place(20, '普通宝箱', 'Common Chest', 1),
  place(21, '璀璨宝箱', 'Radiant Chest', 1),
  place(23, '协会建设', 'Guild Building', 1),
  place(25, '联合守卫额外奖励', 'Team Raid Extra Reward', 2, { raidTickets: 1 }, 300),
  place(101, '卷轴礼包', 'Scroll Pack', 2, { scrolls: 5 }),
  place(102, '图纸宝箱', 'Blueprint Chest', 2, { drawings: 8 }),
  place(103, '城墙宝箱', 'Wall Chest', 2, { wallStones: 15 }),
  place(104, '战斗宝箱', 'Battle Chest', 50),
  place(1011, '洗练石', 'Refining Stone', 3, { washing: 1 }),
  place(1012, '法阵碎片', 'Circle Shards', 3, { circleShards: 2 }),
  place(1501, '金币援助', 'Coin Aid', 5, { coins: 1000 }),
  place(1601, '新人签到', 'Welcome Gifts', 2, { diamonds: 60 }),
];

/**
 * Without a reward, `Reward` stays undefined and `gives` isn't called. A missing cooldown becomes
 * 0, so `cdTime` is a number in every row.
 */
const adTable = table(
  'Ad',
  places.map(({ id, name, limit, reward, cooldown }) => ({
    _id: id,
    name,
    limit,
    Reward: reward && gives(reward),
    cdTime: cooldown ?? 0,
    resourcePrice: 20,
  })),
);

export default adTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    Ad: ColumnsOf<typeof adTable> & { type?: number };
  }
}
