/*
 * Turns counts of what the player does into time-limited pack offers. A record call adds to its
 * activity's counter and then tries a push, which needs a tally at its threshold, no live push and
 * a remaining push for the day. Counters live in storage, not in this object: `getCounter` reads
 * them anew and `change` writes a merged copy back, so a counter in hand goes stale after a write.
 * Listing the live packs can write, too, because a pack that is no longer on offer is replaced or
 * its push ended.
 */
import { gameEvents } from '#engine/EventBus';
import { tween } from '#engine/motion/Tween';
import type { Node } from '#engine/Node';
import {
  activityOf,
  getNextTierConfig,
  giftOnOffer,
  type PackRow,
  SmartGiftPushType,
} from '#game/recharge/push/giftTiers';
import { offerLater } from '#game/recharge/quietOffers';
import { Badge } from '#game/redpoint/badges';
import { redPoint } from '#game/redpoint/RedPointMgr';
import { Core } from '#main/core/Core';
import { GameTime } from '#main/core/time/GameTime';
import { DAY } from '#main/core/time/seconds';
import { SPlayer } from '#main/player/SPlayer';
import { shopNewConfig } from '#main/tables/initConfig';
import { UIe } from '#main/ui/RES';
import { UIMgrCmpt } from '#main/ui/UIMgrCmpt';

export interface ActivePack {
  config: PackRow;
  activeEnd: number;
  type: SmartGiftPushType;
}

type Tally = 'success' | 'lack' | 'normalKey' | 'brightKey' | 'diamond';
type Tallies = Partial<Record<Tally, number>>;

/** What the player did today in one activity, and the push that came of it. */
interface Counter extends Record<Tally, number> {
  /**
   * The start of the day the counts belong to. A record with another value is ignored by
   * `getCounter`.
   */
  day: number;
  typePushCount: number;
  unreadRed: boolean;
  /** When the push ends; 0 for none. */
  activeEnd: number;
  pushedConfigId: string;
}

/** An older form of the record counted the pushes by tier. */
type StoredCounter = Partial<Counter> & { tierTrigger?: Record<string, number> };

const { Skill, Equip, Gem, GemWash, EquipBreakthrough, Formation } = SmartGiftPushType;
const ACTIVITIES = Object.values(SmartGiftPushType);

/** An activity pushes once any of its tallies reaches the threshold. */
const thresholds: Record<SmartGiftPushType, Tallies> = {
  [Skill]: { success: 5, lack: 3 },
  [Equip]: { success: 5, lack: 3 },
  [Gem]: { brightKey: 20, normalKey: 20, diamond: 2500 },
  [GemWash]: { success: 3 },
  [EquipBreakthrough]: { success: 3 },
  [Formation]: { success: 3 },
};

/**
 * Counted for each activity on its own, so a push for gems takes nothing from the limit for
 * skills.
 */
const PUSHES_A_DAY = 2;
const DEFAULT_SECONDS = 7200;
const FLIGHT = { seconds: 0.45, scale: 0.12 };

/** Offers a time-limited pack that fits what the player is busy with, or short of. */
export class SmartGiftPushMgr {
  private static instance: SmartGiftPushMgr | undefined;

  static get Instance(): SmartGiftPushMgr {
    SmartGiftPushMgr.instance ??= new SmartGiftPushMgr();
    return SmartGiftPushMgr.instance;
  }

  private entryNode: Node | null | undefined;

  // What the player does

  recordSkillUpgradeSuccess(n = 1): void {
    this.record(Skill, { success: n });
  }

  recordSkillLack(): void {
    this.record(Skill, { lack: 1 });
  }

  recordEquipUpgradeSuccess(n = 1): void {
    this.record(Equip, { success: n });
  }

  recordEquipLack(): void {
    this.record(Equip, { lack: 1 });
  }

  recordGemBoxConsume(boxId: string, keys: number, diamonds: number): void {
    // Any box other than "box2" counts towards the normal keys. Keys and diamonds are saved
    // together, followed by a single attempt to push.
    this.record(Gem, { [boxId === 'box2' ? 'brightKey' : 'normalKey']: keys, diamond: diamonds });
  }

  recordGemWashSuccess(n = 1): void {
    this.record(GemWash, { success: n });
  }

  recordEquipBreakthroughSuccess(n = 1): void {
    this.record(EquipBreakthrough, { success: n });
  }

  recordFormationAdvanceSuccess(n = 1): void {
    this.record(Formation, { success: n });
  }

  // Pushes

  tryPushByType(type: SmartGiftPushType, open = true): void {
    this.endIfExpired(type);
    const counter = this.getCounter(type);
    // Tallies aren't reset by a push. With 5 successes and one push behind it, Equip can push
    // again as soon as the first has ended; after the second it waits for the next day.
    if (isLive(counter) || counter.typePushCount >= PUSHES_A_DAY || !isConditionReached(type, counter))
      return;
    const gift = giftOnOffer(type, counter.pushedConfigId);
    // Leaving before the change means that an attempt without a gift doesn't use up one of the
    // day's pushes.
    if (!gift) return;
    // A push never outlasts the day. One made at 23:00 without its own `coolDown` would run 7200
    // seconds, but ends at midnight after 3600.
    this.change(type, {
      typePushCount: counter.typePushCount + 1,
      activeEnd: Math.min(GameTime.Now + (gift.coolDown ?? DEFAULT_SECONDS), GameTime.TodayZeroSec + DAY),
      pushedConfigId: gift._id,
      unreadRed: true,
    });
    this.notifyEntryUpdate();
    if (open) offerLater(`${UIe.Prefab.tslb}_${type}`, () => this.present(type));
  }

  /** Returns whether the push is still live. */
  private present(type: SmartGiftPushType): boolean {
    // Time may pass before the offer is presented, so the pack is looked up again: the push may
    // have ended or moved on to another gift.
    const pack = this.getActivePushedGifts().find((each) => each.type === type);
    if (pack) UIMgrCmpt.Instance.openUnasked(UIe.Prefab.tslb, pack.config);
    return !!pack;
  }

  /** Returns the live pushes, the first to end first. */
  getActivePushedGifts(): ActivePack[] {
    const packs: ActivePack[] = [];
    for (const type of ACTIVITIES) {
      const counter = this.getCounter(type);
      if (!isLive(counter)) continue;
      const config = giftOnOffer(type, counter.pushedConfigId);
      // The stored gift may no longer be the one on offer. A replacement keeps the push's end
      // time; without one the push ends here and is left out of the list.
      if (config?._id !== counter.pushedConfigId) this.offerInstead(type, config);
      if (config) packs.push({ config, activeEnd: counter.activeEnd, type });
    }
    return packs.sort((a, b) => a.activeEnd - b.activeEnd);
  }

  tickExpiredSessions(): void {
    // `filter` visits every activity, so all expired pushes are closed before the first new one is
    // tried.
    const ended = ACTIVITIES.filter((type) => this.endIfExpired(type));
    for (const type of ended) this.tryPushByType(type);
    if (ended.length > 0) this.notifyEntryUpdate();
  }

  /** Moves a live push on to the next tier and returns it, or else ends the push. */
  markBought(id: string): PackRow | undefined {
    const type = activityOf(shopNewConfig.GetConfig(id));
    if (!type) return undefined;
    // A purchase that completes after the push has ended gets no next tier.
    const next = isLive(this.getCounter(type)) ? getNextTierConfig(type, id) : undefined;
    // The end time stays as it is: bought with 600 seconds left, the next tier is also on offer
    // for 600 seconds.
    this.offerInstead(type, next);
    this.notifyEntryUpdate();
    return next;
  }

  // The city's entry button

  hasEntryVisible(): boolean {
    return this.getActivePushedGifts().length > 0;
  }

  getEntryRemainSec(): number {
    // The list is sorted by end time, so the first pack gives the shortest countdown.
    const [first] = this.getActivePushedGifts();
    return first ? first.activeEnd - GameTime.Now : 0;
  }

  hasRedPoint(): boolean {
    return ACTIVITIES.map((type) => this.getCounter(type)).some((each) => isLive(each) && each.unreadRed);
  }

  /** Marks one activity's push as seen, or all of them. */
  markRedRead(type?: SmartGiftPushType): void {
    const unread = (type ? [type] : ACTIVITIES).filter((each) => this.getCounter(each).unreadRed);
    for (const each of unread) this.change(each, { unreadRed: false });
    // Nothing is written or announced when no push was unread.
    if (unread.length > 0) this.notifyEntryUpdate();
  }

  notifyEntryUpdate(): void {
    redPoint.updateRed(Badge.PushedPacks);
    Core.message.dispatchEvent('MainUILeftUpdateBtnShow');
    gameEvents.emit('tslbRedUpdate');
  }

  registerEntryNode(node: Node | null): void {
    this.entryNode = node;
  }

  canFlyToEntryOnClose(): boolean {
    return !!this.entryNode?.isValid && this.hasEntryVisible();
  }

  /** Shrinks a pop-up's "bg" into the entry button. */
  playFlyToEntryAndClose(node: Node, done: () => void): void {
    const bg = node.getChildByName('bg');
    // `done` runs at once when there is nothing to animate, so callers can leave their cleanup to
    // it in both cases.
    if (!bg || !this.entryNode?.isValid) {
      done();
      return;
    }
    const entry = this.entryNode.toWorld(0, 0);
    // "bg" is positioned within `node`, so the button's world position is converted into that
    // node's coordinates.
    const { x, y } = node.toLocal(entry.x, entry.y);
    tween(bg)
      .to(FLIGHT.seconds, { x, y, scaleX: FLIGHT.scale, scaleY: FLIGHT.scale }, { easing: 'sineIn' })
      .call(done)
      .start();
  }

  // Counters

  /** A record of an earlier day counts as absent, so midnight also ends a live push. */
  getCounter(type: SmartGiftPushType): Counter {
    const fresh = freshCounter();
    const { tierTrigger = {}, ...stored } = Core.storage.getJson<StoredCounter>(storageKey(type), {});
    if (stored.day !== fresh.day) return fresh;
    // An older record with tier counts of 1 and 1 becomes a push count of 2, which keeps the daily
    // limit intact.
    if (typeof stored.typePushCount !== 'number')
      stored.typePushCount = Object.values(tierTrigger).reduce((sum, count) => sum + count, 0);
    // Fields that the stored record lacks take their fresh values.
    return { ...fresh, ...stored };
  }

  private record(type: SmartGiftPushType, gains: Tallies): void {
    const counter = this.getCounter(type);
    for (const [tally, gain] of entriesOf(gains)) counter[tally] += gain;
    // The tallies must be saved before the attempt, because `tryPushByType` reads the counter from
    // storage again.
    this.change(type, counter);
    this.tryPushByType(type);
  }

  private endIfExpired(type: SmartGiftPushType): boolean {
    const counter = this.getCounter(type);
    const isExpired = counter.activeEnd > 0 && !isLive(counter);
    // Setting the end to 0 makes an expiry count once; the next call finds nothing to end.
    if (isExpired) this.change(type, { activeEnd: 0 });
    return isExpired;
  }

  /** Without a gift, the push ends. */
  private offerInstead(type: SmartGiftPushType, gift: PackRow | undefined): void {
    this.change(type, gift ? { pushedConfigId: gift._id } : { activeEnd: 0, pushedConfigId: '' });
  }

  private change(type: SmartGiftPushType, changes: Partial<Counter>): void {
    // Merges into the counter as stored now, so fields that aren't named keep their values.
    Core.storage.set(storageKey(type), { ...this.getCounter(type), ...changes });
  }
}

/**
 * The player's id keeps accounts on one device apart; 0 is used while there is none.
 */
const storageKey = (type: SmartGiftPushType) => `SmartGiftPush_${SPlayer.Inst.id || 0}_${type}`;

const entriesOf = (tallies: Tallies) => Object.entries(tallies) as [Tally, number][];

/**
 * In the very second of its end a push is no longer live.
 */
const isLive = ({ activeEnd }: Counter) => activeEnd > GameTime.Now;

function isConditionReached(type: SmartGiftPushType, counter: Counter): boolean {
  return entriesOf(thresholds[type]).some(([tally, threshold]) => counter[tally] >= threshold);
}

function freshCounter(): Counter {
  return {
    day: GameTime.TodayZeroSec,
    success: 0,
    lack: 0,
    normalKey: 0,
    brightKey: 0,
    diamond: 0,
    typePushCount: 0,
    unreadRed: false,
    activeEnd: 0,
    pushedConfigId: '',
  };
}
