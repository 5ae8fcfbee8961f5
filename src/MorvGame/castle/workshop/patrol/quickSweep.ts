/** The quick sweep: the rewards of the highest three-star level, for stamina and without a battle. */
import { markSeen } from '#game/city/common/seenFlags';
import { UnlockCheck } from '#game/city/gates/UnlockCheck';
import { owned } from '#game/city/items/purse';
import { showRewardBox } from '#game/city/rewards/AwardDialogUI';
import { RedPointName } from '#game/redpoint/RedPointConst';
import { monthlyCardIsValid } from '#game/shop/monthCards';
import { features } from '#main/core/features';
import { C2S } from '#main/net/C2S';
import { MainTask, type MainTaskType } from '#main/net/contracts/tasks';
import { ProtoCmd } from '#main/net/ProtoCmd';
import { HttpCombatSweep } from '#main/net/requests/HttpCombatSweep';
import { isAwaiting } from '#main/net/spendGuard';
import { Item } from '#main/player/items/Item';
import { ItemManager } from '#main/player/items/ItemManager';
import type { RewardReply } from '#main/player/RewardReply';
import { SPlayer } from '#main/player/SPlayer';
import { ExcelMLevel } from '#main/tables/campaign/ExcelMLevel';
import { systemConfigs } from '#main/tables/initConfig';
import { openPanel } from '#main/ui/openPanel';
import { UIe } from '#main/ui/RES';

/**
 * Means that no daily limit applies. Real counts are clamped to 0 or more, so they can't collide
 * with it.
 */
export const UNLIMITED = -1;
/**
 * Limits a batch however much stamina there is: at 6 a sweep, 100 stamina would pay for 16 and is
 * cut to 10, while 45 pays for 7.
 */
const LARGEST_BATCH = 10;

/** The main tasks that count swept items. */
const ITEM_TASKS = [
  { type: MainTask.sweptScrolls, from: 90000, to: 90015 },
  { type: MainTask.sweptDrawings, from: 40000, to: 40006 },
  { type: MainTask.sweptCoins, from: 10002, to: 10002 },
];

const stamina = (): number => owned(Item.stamina);

export const dailySweeps = (): number => systemConfigs.DailySweepingFrequency || 0;

/**
 * The clamp matters: 6 sweeps against a limit of 5 would otherwise give -1, which is `UNLIMITED`.
 * It also keeps the test for 0 in `quickSweep` valid.
 */
export const sweepsLeft = (): number =>
  monthlyCardIsValid() ? UNLIMITED : Math.max(0, dailySweeps() - SPlayer.Inst.hGlobal.sweepCount);

/** Returns the stamina of one sweep. */
export const sweepCost = (): number =>
  ExcelMLevel.Inst.getDataById(SPlayer.Inst.hGlobal.max_sweep_level)?.psCost ?? 0;

/** Returns how many sweeps the stamina pays for at once; at least one. */
export const batchSize = (): number =>
  Math.max(1, Math.min(LARGEST_BATCH, Math.floor(stamina() / (sweepCost() || 1))));

export function offerCardForSweeps(): void {
  openPanel(UIe.Prefab.monthCardPop);
}

/** Sweeps, or tells the player what is missing. */
export function quickSweep(count: number, onDone: () => void): void {
  // Ends silently, without calling `onDone`, when sweeping is locked or there is no level to
  // sweep.
  if (!HttpCombatSweep.checkSweepUnlock() || SPlayer.Inst.hGlobal.max_sweep_level <= 0) return;
  // The branches exclude each other, so the player sees one offer at a time, stamina first. A tap
  // while an earlier sweep awaits its reply does nothing.
  if (stamina() < sweepCost()) offerStamina();
  else if (sweepsLeft() === 0) offerCardForSweeps();
  else if (!isAwaiting(ProtoCmd.CmdPVESweep)) send(count, onDone);
}

function offerStamina(): void {
  openPanel(UIe.Prefab.physicalBuyPop);
}

function send(count: number, onDone: () => void): void {
  markSeen(RedPointName.Sweep);
  C2S.c2h(
    HttpCombatSweep.f('', count, ({ jsonData }) => {
      // This step also passes the gained items to `ItemManager`, so it comes before the level
      // check and before `onDone`, which lets the caller redraw.
      advanceTasks(jsonData);
      showRewardBox(jsonData);
      UnlockCheck.checkLevelUp();
      onDone();
    }),
  );
}

function advanceTasks(reply: RewardReply): void {
  const advance = (type: MainTaskType, amount: number) => {
    if (amount > 0) features.mainTasks.setMainTaskDate(type, amount);
  };
  // Counts the entries of each list, not their amounts. A list that the reply leaves out counts as
  // empty.
  const countFinds = ({ gemList = {}, equipmentList = {} }: RewardReply) => {
    advance(MainTask.sweptGems, Object.keys(gemList).length);
    advance(MainTask.sweptGear, Object.keys(equipmentList).length);
  };
  countFinds(reply);
  // Without a result there are no gains, and the item tasks below stay as they are.
  const gains = ItemManager.Instance.UpdateItems(reply.items) ?? [];
  for (const { type, from, to } of ITEM_TASKS) {
    // Both ends of a range belong to it: 3 of item 90002 and 2 of item 90015 advance
    // `sweptScrolls` by 5.
    const counted = gains.filter(({ id }) => Number(id) >= from && Number(id) <= to);
    advance(
      type,
      counted.reduce((sum, { count }) => sum + count, 0),
    );
  }
  // Each entry of `res` adds its own gems and gear. Items are taken from the top level of the
  // reply alone.
  for (const round of reply.res ?? []) countFinds(round);
}
