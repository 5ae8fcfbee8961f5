import { askToRetry } from '#boot/askToRetry';
import type { SettlementReply } from '#game/battle/CombatModel';
import { refetchPlayer } from '#game/battle/refetchPlayer';
import { PostQueue } from '#main/net/http/PostQueue';
import type { HEquipmentSingleData } from '#main/player/equipment/HEquipmentSingleData';
import type { GemstoneData } from '#main/player/gems/GemstoneData';
import { Item } from '#main/player/items/Item';
import type { EquipmentRecord, GemRecord } from '#main/player/records';
import { SPlayer } from '#main/player/SPlayer';
import { UIMgrCmpt } from '#main/ui/UIMgrCmpt';

type Counts = ReadonlyMap<string, number>;

interface Stack {
  readonly count: { readonly value: number };
}

/** These follow each new record. */
const LISTS = /^(gem|equipment)_list$/;
const POLL_MS = 100;

/** What the player owns at one moment, to find out later what a lost reply has brought. */
export class Belongings {
  private readonly items = countAll(SPlayer.Inst.hItems.items);
  private readonly gems = countAll(SPlayer.Inst.hGemstones.gemList);
  private readonly gear = countAll(SPlayer.Inst.hEquipments.equipmentList);

  /** Reloads the player's record and returns the gains like the lost reply. After a failure the player may retry. */
  refetchGains(onDone: (reply: SettlementReply) => void): void {
    const { hGemstones, hEquipments } = SPlayer.Inst;
    const { gemList } = hGemstones;
    const { equipmentList } = hEquipments;
    const onFailure = () => askToRetry(() => this.refetchGains(onDone));
    const awaitLists = () => {
      // A list that arrives is a new map. One that is lost comes with the next record.
      const haveArrived = hGemstones.gemList !== gemList && hEquipments.equipmentList !== equipmentList;
      if (haveArrived) onDone(this.restoreReply());
      else if (PostQueue.holds(LISTS) || UIMgrCmpt.Instance.isRecordStale) setTimeout(awaitLists, POLL_MS);
      else onFailure();
    };
    refetchPlayer(awaitLists, onFailure);
  }

  private restoreReply(): SettlementReply {
    const { hItems, hGemstones, hEquipments } = SPlayer.Inst;
    const items = grown(hItems.items, this.items, (_, id, count) => ({ id, count }));
    return {
      r: 0,
      // Stamina also grows by itself.
      gains: items.filter(({ id }) => id !== Item.stamina),
      gemList: grown(hGemstones.gemList, this.gems, toGemRecord),
      equipmentList: grown(hEquipments.equipmentList, this.gear, toPieceRecord),
    };
  }
}

const toGemRecord = (gem: GemstoneData, uid: string, count: number): GemRecord => ({
  id: gem.id ?? '',
  uid,
  count,
  quality: gem.quality,
  type: gem.equipPos,
  isLock: 0,
  planList: {},
});

const toPieceRecord = (piece: HEquipmentSingleData, uid: string, count: number): EquipmentRecord => ({
  id: String(piece.id),
  uid,
  count,
  isLock: 0,
  planList: {},
  attributes: {},
  specialAttribute: {},
});

function countAll(stacks: ReadonlyMap<string, Stack>): Counts {
  return new Map(Array.from(stacks, ([key, { count }]) => [key, count.value]));
}

/** Describes each stack that has grown, with the amount. */
function grown<S extends Stack, Gain>(
  stacks: ReadonlyMap<string, S>,
  before: Counts,
  describe: (stack: S, key: string, gain: number) => Gain,
): Gain[] {
  return Array.from(stacks).flatMap(([key, stack]) => {
    const gain = stack.count.value - (before.get(key) ?? 0);
    return gain > 0 ? describe(stack, key, gain) : [];
  });
}
