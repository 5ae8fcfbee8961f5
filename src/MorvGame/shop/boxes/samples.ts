/*
 * Supplies parameters for trying out the shop's box, wish and payment screens without a draw. Each
 * `params` is a function, so the tables are read when a sample is opened and not while the module
 * loads. Chest rows come from the price table, while the hero box is a literal.
 */
import type { BoxRewardParams } from '#game/shop/boxes/BoxRewardPopCmpt';
import type { DrawSize } from '#game/shop/boxes/drawBox';
import { payInstead } from '#game/shop/payInstead';
import { Item } from '#main/player/items/Item';
import { boxPriceConfig, itemConfigs } from '#main/tables/initConfig';
import type { ScreenSamples } from '#main/ui/ScreenSample';

const chest = (id: string) => boxPriceConfig.GetConfig(id)!;
const heroBox = { _id: '3006', itemID: 'b70002', times: 50 };

/** A draw of one gem for each quality. */
function drawOf(id: string, count: DrawSize, ...qualities: number[]): BoxRewardParams {
  // Gem `i` takes entry `3 * i` of the purple gem item's rewards and splits its id into gem and
  // type. Nine qualities reach entry 24, so that row needs at least 25 rewards.
  const gemList = qualities.map((quality, i) => {
    const [gem, type] = itemConfigs.GetConfig(Item.purpleGems)!.itemReward![3 * i].id.split('_');
    return { id: gem, type: Number(type), quality, count: 1 };
  });
  const gear = { id: itemConfigs.GetConfig('EquipBox4')!.itemReward![0].id, count: 1 };
  // A large draw adds one piece of gear to its gems: nine qualities and the gear make the ten
  // rewards of the `box2` sample.
  return { data: chest(id), count, reward: { gemList, equipmentList: count > 1 ? [gear] : [] } };
}

export const samples: ScreenSamples = {
  rewardBox: [{ params: () => chest('box1') }, { params: () => chest('box2') }, { params: () => heroBox }],
  boxRewardPop: [
    { params: () => drawOf('box2', 10, 3, 3, 4, 3, 6, 3, 4, 3, 5) },
    { params: () => drawOf('box1', 1, 2) },
    {
      params: () => ({
        data: heroBox,
        reward: { heroList: [{ uid: 'h', id: '74101', type: 4, quality: '5' }] },
      }),
    },
  ],
  shopWishPop: [{ params: () => 'box2' }, { params: () => 'b70002' }],
  shopHeroGL: { params: () => 'b70002' },
  Tips4: {
    open: () => payInstead({ id: Item.fineGemKeys, count: 10 }, { id: Item.diamonds, count: 2280 }, () => {}),
  },
};
