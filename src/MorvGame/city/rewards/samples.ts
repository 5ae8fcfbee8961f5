/*
 * Supplies example data for opening the reward screens on their own. The constants and helpers
 * build rewards of each kind, and `samples` maps screen names to ways of opening them. Most data
 * is built inside functions, so the tables, the language and the player's record are touched when
 * a sample is opened, not when the module loads.
 */
import { showRewardBox } from '#game/city/rewards/AwardDialogUI';
import { flyGains } from '#game/city/rewards/flyGains';
import { openAwardDialog } from '#game/city/rewards/openAwardDialog';
import { showPowerBanner } from '#game/city/rewards/powerEffect';
import type { RewardPopParams } from '#game/city/rewards/RewardPopCmpt';
import { lang } from '#main/lang/Language';
import { Item } from '#main/player/items/Item';
import type { RewardReply } from '#main/player/RewardReply';
import { SPlayer } from '#main/player/SPlayer';
import { darkmoonTotalConfig, itemConfigs } from '#main/tables/initConfig';
import { openPanel } from '#main/ui/openPanel';
import { UIe } from '#main/ui/RES';
import type { ScreenSamples } from '#main/ui/ScreenSample';

const items = [
  { id: Item.coins, count: 12500 },
  { id: Item.diamonds, count: 60 },
  { id: '90003', count: 8 },
  { id: '40004', count: 5 },
  { id: 'FW1003', count: 2 },
  { id: Item.fineGemKeys, count: 1 },
  { id: 'WS_piece_1601', count: 10 },
];

function gear(): Pick<RewardReply, 'gemList' | 'equipmentList' | 'frameList'> {
  // Takes the first reward of a box from the item table, so the box must exist there and have
  // rewards.
  const first = (box: string) => itemConfigs.GetConfig(box)!.itemReward![0].id;
  // The reward's id packs three values joined by underscores, in the order id, type, quality.
  const [id, type, quality] = first(Item.redGems).split('_');
  return {
    gemList: [{ id, type: Number(type), quality: Number(quality), count: 1 }],
    equipmentList: [{ id: first('EquipBox5'), count: 1 }],
    frameList: ['2006'],
  };
}

/**
 * Writes the first `count` items to the player's record of recent gains and returns a reply with
 * empty `items`, so the amounts come from that record. It replaces what the record held.
 */
function replyWith(count: number): RewardReply {
  SPlayer.Inst.hItems.cacheRewards = items.slice(0, count);
  return { items: {} };
}

const preview = (params: RewardPopParams) => openPanel(UIe.Prefab.rewardPopOld, params);

/**
 * Kept as a function because it reads the tier table and the current language. Each tier shows its
 * first reward, captioned with the draws it takes.
 */
const tiers = (): RewardPopParams => ({
  yrj: true,
  title: lang.format('jlyl'),
  notic: lang.format('ddklq'),
  items: darkmoonTotalConfig.GetArrConfig().map(({ rewards, extractNum }) => ({
    ...rewards[0],
    extractNum,
    yrj: `${extractNum} ${lang.format('ci')}`,
  })),
});

/**
 * The two `rewardPop` samples cover both layouts of the list: 7 items and 3 pieces of gear make 10
 * cells in 3 rows, while 2 items make a single row 325 wide.
 */
export const samples: ScreenSamples = {
  AwardDialog: [
    { open: () => openAwardDialog(replyWith(3)) },
    { open: () => showRewardBox({ ...replyWith(7), ...gear() }) },
  ],
  rewardPop: [
    { open: () => preview({ items, ...gear(), type: 1, showHelp: true }) },
    { open: () => preview({ items: items.slice(0, 2), title: lang.format('jlyl'), btnHide: true }) },
  ],
  rewardPopYrj: { params: tiers },
  'Widget/Gain': { open: () => flyGains([{ id: Item.diamonds, count: 20 }]), textMoves: true },
  CommonAttackUpgrade: [
    { open: () => showPowerBanner(128400, 139650, 11250) },
    { open: () => showPowerBanner(128400, 129650, 1250) },
  ],
};
