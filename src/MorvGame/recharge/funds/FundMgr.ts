/*
 * Tracks which fund tiers the player has bought and which rewards are claimed, and answers from
 * these flags what can be claimed now. A claim posts a request; its reply sets the flags, stores
 * and shows the gains, then refreshes the red dots. A purchase goes through a recharge order, and
 * the tier counts as bought only once the order's callback runs. `Init` has to run before the
 * queries, since both maps are empty until then.
 */
import { gameEvents } from '#engine/EventBus';
import { showGains, takeGains } from '#game/city/rewards/showGains';
import type { GiftEntry } from '#game/recharge/gifts/giftCells';
import { recharge } from '#game/recharge/RechargeManager';
import { Badge } from '#game/redpoint/badges';
import { redPoint } from '#game/redpoint/RedPointMgr';
import { ModuleBase } from '#main/core/ModuleBase';
import { FREE_TIER, type FundClaims } from '#main/net/contracts/funds';
import { ProductType } from '#main/net/contracts/orders';
import { MsgNames } from '#main/net/MsgNames';
import { postOnce } from '#main/net/spendGuard';
import { ItemManager } from '#main/player/items/ItemManager';
import { goalOf, rewardColumn, tiersOf } from '#main/player/progress/funds';
import { hasPassed } from '#main/player/progress/highestPassedLevel';
import type { EquipmentRecord, GemRecord, Keyed, Reply } from '#main/player/records';
import { SPlayer } from '#main/player/SPlayer';
import { foundationTypeConfig } from '#main/tables/initConfig';
import type { FundName } from '#main/tables/shop/fundTables';
import type { ConfigRow } from '#main/tables/store/ConfigRow';

export type FundRow = ConfigRow<FundName>;

/** One tier's reward of one row. */
export interface FundReward {
  /**
   * The three ids are the path into `fundData`, in this order, and the object is also the body of
   * the claim request.
   */
  typeId: string;
  id: string;
  costId: string;
}

type Done = (() => void) | null;

/** Holds which tiers of the growth funds are bought and which rewards are claimed, and sends their requests. */
export class FundMgr extends ModuleBase {
  /** Both are the player record's own objects. */
  fundData: Keyed<FundClaims> = {};
  /**
   * Keyed by cost id alone, while `fundData` nests by type, row and cost id.
   */
  fundBuy: Keyed<boolean> = {};
  /** Set by the first unreached row that is drawn. A screen clears it before it builds its rows. */
  isFinishIndex = false;

  static get Instance(): FundMgr {
    return ModuleBase.instanceOf(FundMgr);
  }

  /**
   * Without a stored map the manager starts from a new empty object, and marks made on it stay
   * here.
   */
  Init(): void {
    const global = SPlayer.Inst.playerInfo?.global;
    this.fundData = global?.fundData ?? {};
    this.fundBuy = global?.fundBuy ?? {};
  }

  // Queries

  isFinish(value: number, kind: string): boolean {
    // A level goal is inclusive: a goal of 10 is met at level 10. A kind other than 'stage' or
    // 'level' is never met.
    if (kind === 'stage') return hasPassed(value);
    return kind === 'level' && value <= SPlayer.Inst.level.value;
  }

  /**
   * A type that is unknown or has no condition is not offered.
   */
  isOffered(typeId: string): boolean {
    const condition = foundationTypeConfig.GetConfig(typeId)?.condition;
    return !!condition && this.isFinish(condition.value, condition.type);
  }

  /**
   * Takes undefined so that the result of `rowOf` can be passed straight in. An unknown row counts
   * as unreached.
   */
  isReached(row: FundRow | undefined): boolean {
    if (!row) return false;
    const { value, type } = goalOf(row);
    return this.isFinish(value, type);
  }

  rowsOf(typeId: string): FundRow[] {
    return [...(foundationTypeConfig.GetFundConfig(typeId)?.getArr().values() ?? [])];
  }

  rowOf(typeId: string, id: string): FundRow | undefined {
    return foundationTypeConfig.GetFundConfig(typeId)?.GetConfig(id);
  }

  /**
   * The free tier needs no entry in `fundBuy`.
   */
  isBuyFund(costId: string): boolean {
    return costId === FREE_TIER || !!this.fundBuy[costId];
  }

  /**
   * A gap at any depth of the map means unclaimed, so entries need not exist beforehand.
   */
  isReceiveFund(typeId: string, id: string, costId: string): boolean {
    return !!this.fundData[typeId]?.[id]?.[costId];
  }

  /** Counts the paid tiers too, bought or not. */
  isReceiveAll(typeId: string): boolean {
    // A type with no rows counts as fully claimed, because `every` is true for an empty list.
    return this.rowsOf(typeId).every(({ _id }) =>
      tiersOfType(typeId).every((tier) => this.isReceiveFund(typeId, _id, tier)),
    );
  }

  hasCanReceive(): boolean {
    return typeIds().some((typeId) => this.hasCanReceiveType(typeId));
  }

  /**
   * The type's own condition comes first: a reached row of a fund that isn't offered yet gives
   * nothing to claim.
   */
  hasCanReceiveType(typeId: string): boolean {
    return this.isOffered(typeId) && this.rowsOf(typeId).some(({ _id }) => this.isCanReward(typeId, _id));
  }

  /**
   * One bought, unclaimed tier is enough. With the free tier claimed and the paid one unbought
   * this is false, and buying the paid tier turns it true for each row already reached.
   */
  isCanReward(typeId: string, id: string): boolean {
    return (
      this.isReached(this.rowOf(typeId, id)) &&
      tiersOfType(typeId).some((tier) => this.isBuyFund(tier) && !this.isReceiveFund(typeId, id, tier))
    );
  }

  getRewards(typeId: string, id: string, costId: string): readonly GiftEntry[] | undefined {
    const fund = foundationTypeConfig.GetConfig(typeId);
    const column = fund && rewardColumn(fund, costId);
    return column && this.rowOf(typeId, id)?.[column];
  }

  // Changes

  setBuyFund(costId: string): void {
    this.fundBuy[costId] = true;
  }

  /**
   * Creates the missing levels on the way, so the first claim of a type or row needs no
   * preparation.
   */
  setReceiveFund(typeId: string, id: string, costId: string): void {
    this.fundData[typeId] ??= {};
    this.fundData[typeId][id] ??= {};
    this.fundData[typeId][id][costId] = true;
  }

  /**
   * The flag is set from the request's ids, not from the reply. `done` runs last, so a caller that
   * redraws in it sees the new state.
   */
  sendReceiveFund(reward: FundReward, done?: Done): void {
    postOnce(MsgNames.global_receive_fund, reward, (reply) => {
      const { gemInfo, equipmentInfo } = reply;
      this.setReceiveFund(reward.typeId, reward.id, reward.costId);
      this.celebrate(reply, gemInfo ? [gemInfo] : [], equipmentInfo ? [equipmentInfo] : []);
      done?.();
    });
  }

  oneClickClaim(typeId: string, done?: Done): void {
    postOnce(MsgNames.global_one_click_claim_fund, { typeId }, (reply) => {
      // The reply's map replaces all claims of this type, while those of other types stay.
      this.fundData[typeId] = reply.fundTypeInfo;
      this.celebrate(reply, Object.values(reply.gems ?? {}), Object.values(reply.equipments ?? {}));
      done?.();
    });
  }

  sendBuyFund(costId: string, _typeId: string, done?: Done): void {
    recharge.CreateOrder(costId, ProductType.Fund, () => {
      this.announcePurchase(costId);
      done?.();
    });
  }

  /** Books a confirmed order, and redraws the open screens. */
  announcePurchase(costId: string): void {
    // The mark comes before the events and the red dot update, because what they redraw is worked
    // out from `fundBuy`.
    this.setBuyFund(costId);
    gameEvents.emit('FundMainShow');
    gameEvents.emit('FundMainShowRed');
    redPoint.updateRed(Badge.Funds);
    gameEvents.emit('FundTypeRed');
  }

  /**
   * Brings both claim replies to one form: the finds passed in are joined with the reply's own
   * lists, stored, and only then shown.
   */
  private celebrate(reply: Reply, gems: GemRecord[], pieces: EquipmentRecord[]): void {
    const items = takeGains(reply);
    const gemList = byUid([...gems, ...Object.values(reply.gemList ?? {})]);
    const equipmentList = byUid([...pieces, ...Object.values(reply.equipmentList ?? {})]);
    ItemManager.Instance.UpdateGems(gemList);
    ItemManager.Instance.UpdateEquips(equipmentList);
    showGains({ gemList, equipmentList }, items);
    redPoint.updateRed(Badge.Funds);
    gameEvents.emit('FundMainShowRed');
    gameEvents.emit('FundTypeRed');
  }

  // Nothing calls the members below

  isUnlockBtn(): boolean {
    // Stays true while an offered fund has an unclaimed reward, even one that is unreached or
    // unbought.
    return typeIds().some((typeId) => this.isOffered(typeId) && !this.isReceiveAll(typeId));
  }
}

/**
 * Reads the keys at each call, so loading this module doesn't touch the table.
 */
const typeIds = (): string[] => [...foundationTypeConfig.getALL().keys()];

/**
 * An unknown type gives no tiers, which makes `isCanReward` false.
 */
function tiersOfType(typeId: string): string[] {
  const fund = foundationTypeConfig.GetConfig(typeId);
  return fund ? tiersOf(fund) : [];
}

/**
 * When two records share a uid, the later one wins, so a find listed twice in a reply is kept and
 * shown once.
 */
const byUid = <T extends { uid: string }>(records: T[]): Keyed<T> =>
  Object.fromEntries(records.map((record) => [record.uid, record]));
