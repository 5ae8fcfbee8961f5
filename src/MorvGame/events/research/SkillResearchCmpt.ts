/*
 * Runs the main screen of a timed event: one page lists rewards by skill level, the other spins a
 * prize wheel. Messages and item changes come in through the listeners set in start and redraw
 * from the record getter. A draw passes from draw through payFor, send and spin to stopAt, and
 * reveal then opens the rewards. The isPlay flag ties these paths together: while the pointer
 * turns, it refuses another draw and holds back the full redraw and the draw counters.
 */
import type { Prefab, SpriteFrame } from '#engine/assets';
import { gameEvents } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import type { ProgressBar } from '#engine/widgets/ProgressBar';
import type { RichText } from '#engine/widgets/RichText';
import type { Sprite } from '#engine/widgets/Sprite';
import type { Toggle } from '#engine/widgets/Toggle';
import { ItemCmpt } from '#game/city/cells/ItemCmpt';
import { canPay, diamonds, owned } from '#game/city/items/purse';
import { drawsLeft, levelOf, pointProgress, prizeFor, SLOTS } from '#game/events/research/researchRules';
import { SkillDisplay } from '#game/events/research/SkillDisplay';
import { SkillResearchActivityMgr } from '#game/events/research/SkillResearchActivityMgr';
import { SkillResearchItemCmpt } from '#game/events/research/SkillResearchItemCmpt';
import { angleIn, spinPointer } from '#game/events/research/spinPointer';
import { timeLeftText } from '#game/events/shared/timeLeftText';
import { Badge } from '#game/redpoint/badges';
import { redPoint } from '#game/redpoint/RedPointMgr';
import { askToPay } from '#game/shop/payInstead';
import { fillCells } from '#game/shop/RowCell';
import { playEffect } from '#main/core/audio/GlobalSoundCtrl';
import { Core } from '#main/core/Core';
import { DebugSwitch } from '#main/core/config/DebugSwitch';
import { GameTime } from '#main/core/time/GameTime';
import { Utils } from '#main/core/util/Utils';
import { punch } from '#main/core/view/punch';
import { lang } from '#main/lang/Language';
import { stackText } from '#main/lang/stackText';
import type { ResearchRecord } from '#main/net/contracts/calendar';
import { MOST_DRAWS } from '#main/net/contracts/research';
import { isAwaiting } from '#main/net/spendGuard';
import { Item } from '#main/player/items/Item';
import { SPlayer } from '#main/player/SPlayer';
import {
  itemConfigs,
  skillResearchLvRewardConfig,
  skillResearchWheelRewardConfig,
  systemConfigs,
} from '#main/tables/initConfig';
import { TipsMgr } from '#main/ui/notices/TipsMgr';
import { openPanel } from '#main/ui/openPanel';
import { UIe } from '#main/ui/RES';

const Page = { research: 1, wheel: 2 } as const;
const Stored = { ten: 'SkillResearch', skip: 'SkillResearchSkip' } as const;
/**
 * Leaves the winning slot lit for a moment before the rewards open over it. A skipped spin uses 0
 * instead.
 */
const REVEAL_SECONDS = 0.5;

const manager = () => SkillResearchActivityMgr.Instance;
/**
 * Only the first text takes the colour; the rest stays inside the outline but outside the colour
 * tag, so a red 30 can stand before a plain /80.
 */
const outlined = (color: string, text: string | number, rest = '') =>
  `<outline width=2 color=black><color=${color}>${text}</>${rest}</>`;

/** The skill research: the rewards for the target's levels on one page, the wheel on the other. */
export class SkillResearchCmpt extends SkillDisplay {
  Node1: Node;
  Node2: Node;
  timeLabel: Label;
  skillLvLabel: Label;
  /** Diamonds and tickets. */
  item1CountLabel: Label;
  item2CountLabel: Label;
  list1: Node;
  itemPrefab: Prefab;

  wheelNode: Node;
  pointerNode: Node;
  playMaskNode: Node;
  isTen: Toggle;
  isSkip: Toggle;
  hundredGM: Toggle;
  hundredGMNode: Node;
  /** The draws until the guarantee, and the draws of the whole event. */
  drawCountLabel: RichText;
  drawLeftLabel: RichText;
  drawCostLabel: RichText;
  drawCostIcon: Sprite;
  /** The ticket and the diamond. */
  drawCostIcons: SpriteFrame[];
  btnLabel: Label;
  activityLabel: RichText;
  activityCountLabel: Label;
  activityProgress: ProgressBar;

  redToggle2: Node;
  redDraw: Node;
  redPack: Node;
  redActivity: Node;

  btnType: number = Page.research;
  /**
   * Set by show from the record's finish, and 0 without a record, which showTime treats as already
   * over.
   */
  limitTime = 0;
  readonly itemId = Item.researchTickets;
  /** The wheel's rows and highlights, by slot. */
  rewardIds: (string | undefined)[] = [];
  /**
   * Filled by showWheel together with rewardIds, so the wheel page must have been drawn before
   * light can mark a slot.
   */
  selects: Node[] = [];
  /** The guaranteed prize. */
  Pity: { id: string; count: number } | undefined;
  /**
   * True from the start of a spin until the pointer stops, not until the rewards open.
   */
  isPlay = false;

  /** The last record seen. It outlives the event, so that an open screen keeps its contents. */
  private seen: ResearchRecord | undefined;
  /** Opens the rewards of the draw that is being shown. */
  private openRewards: (() => void) | undefined;

  /**
   * Reading it also refreshes the kept copy. It is undefined only while the manager has not yet
   * given this screen a record.
   */
  private get record(): ResearchRecord | undefined {
    this.seen = manager().getData() ?? this.seen;
    return this.seen;
  }

  private get ticketName(): string {
    return itemConfigs.GetConfig(this.itemId)?.name ?? '';
  }

  private get isBatch(): boolean {
    return this.isTen.isChecked || this.hundredGM.isChecked;
  }

  override start(): void {
    this.listen(Core.message, 'SkillResearchUpdateSkill', this.showPages);
    this.listen(Core.message, 'SkillResearchUpdateRed', this.showBadges);
    this.listen(gameEvents, 'ITEM_MODIFIED', this.showBadges);
    this.listen(gameEvents, 'customActivitiesFiled', this.show);
    this.hundredGMNode.active = DebugSwitch.isShowGM;
    // The answer can arrive after the screen is gone, hence the check. Meanwhile the show call
    // below draws what is already known.
    manager().getInfo(this.record?.activityGmId, () => this.isValid && this.showLabels());
    this.show();
  }

  override onDisable(): void {
    redPoint.updateRed(Badge.SkillResearch);
  }

  /** A screen that is closed from outside during a spin still shows what was won. */
  override doClose(): void {
    // Must come before the base class closes the screen. A timer left over from stopAt then finds
    // no callback to run a second time.
    this.reveal();
    super.doClose();
  }

  onTap(toggle: Toggle, page: string): void {
    // A toggle that was switched off, or one for the page already shown, changes nothing.
    if (!toggle.isChecked || Number(page) === this.btnType) return;
    this.btnType = Number(page);
    this.showPage();
  }

  onTapHelp(): void {
    openPanel(UIe.Prefab.rule, 'SkillResearch1');
  }

  onTapHelp2(): void {
    openPanel(UIe.Prefab.skillResearchInfo, this.record?.activityId);
  }

  onTapSelect(): void {
    if (this.checkOpen()) openPanel(UIe.Prefab.skillResearchSelect);
  }

  onTapShop(): void {
    if (this.checkOpen()) openPanel(UIe.Prefab.skillResearchShop, this.record?.activityId);
  }

  onTapToggleTen(): void {
    Core.storage.set(this.storageKey(Stored.ten), this.isTen.isChecked ? '1' : '0');
    this.showCost();
  }

  /**
   * Unlike the other two toggles, this one is not stored, so it only changes the cost shown.
   */
  onTapToggleHundred(): void {
    this.showCost();
  }

  onTapToggleSkip(): void {
    Core.storage.set(this.storageKey(Stored.skip), this.isSkip.isChecked ? '1' : '0');
  }

  /**
   * The refusals go from the general to the particular: event over, no target skill, no draws
   * left. A tap during a spin or while the last request is unanswered is dropped without a tip.
   */
  draw(): void {
    const { record } = this;
    if (!this.checkOpen() || !record) return;
    if (!record.skillId) TipsMgr.show('srt3');
    else if (drawsLeft(record) === 0) TipsMgr.show('srt4');
    else if (!this.isPlay && !isAwaiting('task_drawSkillResearchWheel')) this.payFor(this.drawsOf(record));
  }

  /**
   * Claims the tickets earned with activity points. When none is waiting, a hint names the points
   * that one ticket takes.
   */
  getActivityReward(): void {
    const { record } = this;
    if (!this.checkOpen() || !record) return;
    const { step, claimable } = pointProgress(record);
    if (claimable > 0) {
      manager().getActivityReward(() => this.isValid && this.showLabels());
      return;
    }
    const hint = lang.format('srt6', { val: step, name: this.ticketName });
    TipsMgr.show5(lang.format('tip'), hint, lang.format('sure'));
  }

  /**
   * Shows the tip itself, so callers only have to stop when it returns false.
   */
  private checkOpen(): boolean {
    const isOpen = manager().isOpen();
    if (!isOpen) TipsMgr.show('Eventover');
    return isOpen;
  }

  /**
   * Keeps the choices apart by event and player: activity 7 and player 42 give SkillResearch_7_42.
   */
  private storageKey(name: string): string {
    return `${name}_${this.record?.activityId}_${SPlayer.Inst.playerInfo.id}`;
  }

  private drawsOf(record: ResearchRecord): number {
    // A batch shrinks to what the event still allows: with 4 draws left, a ten-draw becomes 4, and
    // with none left it becomes 0. A single draw stays 1 even then, so draw has to check for zero
    // itself.
    return this.isBatch ? Math.min(this.hundredGM.isChecked ? MOST_DRAWS : 10, drawsLeft(record)) : 1;
  }

  /**
   * Tickets are used first and diamonds cover the shortfall. For 10 draws with 7 tickets, missing
   * is 3 and the price is three times the diamond cost. With 12 tickets missing is -2, so the
   * negative price must not be used; that is why missing is tested before the balance.
   */
  private payFor(count: number): void {
    const missing = count - owned(this.itemId);
    const price = missing * systemConfigs.SkillResearch_DiamondCost;
    if (missing > 0 && !canPay(diamonds(price))) {
      TipsMgr.show('NoItem');
    } else if (missing <= 0) {
      this.send(count);
    } else {
      const question = lang.format('srt7', { val: price, val2: missing, val3: count, name: this.ticketName });
      // The draw is sent only from the callback, with the count that the question named.
      askToPay(question, 'skillResearchDraw', () => this.send(count), price);
    }
  }

  private send(count: number): void {
    manager().draw(count, (results, openRewards) => {
      const last = results?.at(-1);
      // The wheel can stop only once, so the last result of a batch picks the slot. No results, or
      // an id that is not on the wheel, gives -1, and the rewards then open without a spin.
      const slot = last ? this.rewardIds.indexOf(last.id) : -1;
      if (slot >= 0 && this.isValid) this.spin(slot, openRewards);
      else openRewards?.();
    });
  }

  private spin(slot: number, openRewards: (() => void) | undefined): void {
    // A new draw may start in the pause after the last stop. Rewards still waiting from that draw
    // are opened here, before their callback is overwritten.
    this.reveal();
    this.openRewards = openRewards;
    this.isPlay = this.playMaskNode.active = true;
    // Skipping puts the pointer straight at its final angle and goes through the same stopAt, so
    // highlight, flag and rewards end up as after a full spin.
    if (this.isSkip.isChecked) {
      this.pointerNode.angle = angleIn(slot);
      this.stopAt(slot, 0);
      return;
    }
    const onSlot = (passed: number) => {
      this.light(passed);
      playEffect('BoxCard');
    };
    spinPointer(this.pointerNode, slot, onSlot, () => this.stopAt(slot, REVEAL_SECONDS));
  }

  /**
   * Lights one slot and darkens the others, so the previous highlight needs no separate clearing.
   */
  private light(slot: number): void {
    for (const [i, select] of this.selects.entries()) select.active = i === slot;
  }

  private stopAt(slot: number, delay: number): void {
    this.light(slot);
    punch(this.slotNode(slot), 1.3);
    // Cleared before the delay, since the show call in the timer returns early while the flag is
    // set.
    this.isPlay = this.playMaskNode.active = false;
    this.scheduleOnce(() => {
      // If another spin began during the delay, it has already opened this draw's rewards, and the
      // waiting callback belongs to the new spin. Going on would give away its result while the
      // pointer still turns.
      if (this.isPlay) return;
      this.reveal();
      this.show();
    }, delay);
  }

  private reveal(): void {
    const { openRewards } = this;
    // Cleared before the call, so that closing, a new spin and the timer together open the rewards
    // once at most.
    this.openRewards = undefined;
    openRewards?.();
  }

  /** Waits for the end of a spin, since the record is ahead of the wheel or may belong to the next run. */
  private show(): void {
    if (this.isPlay) return;
    this.limitTime = this.record?.finish ?? 0;
    // Scheduled before the first call, because showTime removes the schedule itself when no time
    // is left.
    this.schedule(this.showTime, 1);
    this.showTime();
    this.showPage();
  }

  private showTime(): void {
    const left = this.limitTime - GameTime.Now;
    this.timeLabel.string = timeLeftText(left);
    if (left <= 0) this.unschedule(this.showTime);
  }

  /**
   * Sets which page is active first, since showPages reads those flags to decide what to draw.
   * Without a record both pages stay hidden.
   */
  private showPage(): void {
    this.Node1.active = this.btnType === Page.research && !!this.record;
    this.Node2.active = this.btnType === Page.wheel && !!this.record;
    this.showPages();
  }

  /** The target stands above both pages. */
  private showPages(): void {
    const { record } = this;
    // 0 stands for no chosen target.
    const skillId = record?.skillId ?? 0;
    this.showSkill(skillId);
    this.skillLvLabel.string = skillId ? lang.format('Lv', { val: levelOf(skillId) }) : lang.format('srt5');
    if (record && this.Node1.active) this.showLevels();
    if (record && this.Node2.active) this.showWheel(record);
    this.showLabels();
  }

  /** After the event's end nothing can be claimed, so the rows stay as they were. */
  private showLevels(): void {
    const running = manager().getData();
    if (!running) return;
    const rows = skillResearchLvRewardConfig.GetConfigsByTemplateId(running.activityId);
    // Gives a row its neighbours' levels for the track. With levels 5, 10 and 20, the middle row
    // gets 5 and 20, while the first has no lvLast and the last no lvNext.
    const steps = rows.map((config, i) => ({
      config,
      lvLast: rows[i - 1]?.level,
      lvNext: rows[i + 1]?.level,
    }));
    fillCells(this.list1, steps, [this.itemPrefab, SkillResearchItemCmpt]);
  }

  /**
   * Slots count from 0 but the nodes are named from 1, so slot 0 is item1.
   */
  private slotNode(slot: number): Node {
    return this.wheelNode.getChildByName(`item${slot + 1}`)!;
  }

  private showWheel({ activityId, skillId }: ResearchRecord): void {
    const rows = skillResearchWheelRewardConfig.GetConfigsByTemplateId(activityId);
    // Reset first, so that a wheel without a guaranteed row does not keep the prize of an earlier
    // one.
    this.Pity = undefined;
    // Runs over the slots and not the rows, so a slot without a row or prize is hidden rather than
    // left with old contents.
    for (let slot = 0; slot < SLOTS; slot++) {
      const row = rows.at(slot);
      const prize = row?.reward[0] && prizeFor(skillId, row.reward[0]);
      const node = this.slotNode(slot);
      // Holds the id of the config row, not of the item shown; send looks up the draw's result in
      // this list.
      this.rewardIds[slot] = row?._id;
      this.selects[slot] = this.wheelNode.getChildByPath(`center/select${slot + 1}`)!;
      node.active = !!prize;
      node.getChildByName('grand')!.active = !!row?.pity;
      if (prize) node.getChildByName('item')!.getComponent(ItemCmpt)!.showReward(prize.id, prize.count);
      if (row?.pity) this.Pity = prize;
    }
    // Both choices are off until stored. They are restored before showPages reaches showLabels,
    // whose cost depends on the ten-draw toggle.
    this.isTen.setSilently(Core.storage.get(this.storageKey(Stored.ten), '0') === '1');
    this.isSkip.setSilently(Core.storage.get(this.storageKey(Stored.skip), '0') === '1');
  }

  private showLabels(): void {
    const { record, Pity } = this;
    this.showBadges();
    // Badges, balances and cost are refreshed even during a spin; the two counters below would
    // reveal that the draw is already booked.
    if (!record || this.isPlay) return;
    const prizeName = Pity && itemConfigs.GetConfig(Pity.id)?.name;
    // Counts down to the guarantee: with a limit of 50 and a DrawCount of 12, it shows 38.
    this.drawCountLabel.string = lang.format('srt1', {
      count: systemConfigs.SkillResearch_PityCount - record.DrawCount,
      name: prizeName ? stackText(prizeName, Pity.count) : lang.format('reward'),
    });
    const max = systemConfigs.SkillResearch_DrawCount;
    this.drawLeftLabel.string = lang.format('srt2', { count: record.DrawTotalCount, max });
  }

  /**
   * With 30 points and a step of 80, the bar stands at 0.375 and the text reads 30/80.
   */
  private showPoints(record: ResearchRecord): void {
    const { step, claimable, points } = pointProgress(record);
    this.activityCountLabel.string = String(claimable);
    this.activityProgress.progress = points / step;
    this.activityLabel.string = outlined('red', points, `/${step}`);
  }

  private showCost(): void {
    const { record } = this;
    if (!record) return;
    const count = this.drawsOf(record);
    const tickets = owned(this.itemId);
    // The price covers the whole count, yet it appears only when no ticket is held, where it
    // equals what payFor asks.
    const price = count * systemConfigs.SkillResearch_DiamondCost;
    this.drawCostIcon.frame = this.drawCostIcons[tickets > 0 ? 0 : 1];
    // With 7 tickets for 10 draws the label is a red 7/10, even if diamonds could pay for the
    // other 3.
    this.drawCostLabel.string =
      tickets > 0
        ? outlined(tickets >= count ? 'green' : 'red', Utils.propertyNumberToString(tickets), `/${count}`)
        : outlined(canPay(diamonds(price)) ? 'green' : 'red', `×${price}`);
    const caption = drawsLeft(record) === 0 ? 'bqycm' : this.isBatch ? 'cq10' : 'cq1';
    this.btnLabel.string = lang.format(caption, { val: count });
  }

  /** Also draws the counts that the badges follow. */
  private showBadges(): void {
    const { record } = this;
    this.redActivity.active = manager().showRedActivity();
    this.redDraw.active = manager().showRedDraw();
    this.redPack.active = manager().showRedShop();
    this.redToggle2.active = this.redActivity.active || this.redDraw.active || this.redPack.active;
    this.item1CountLabel.string = Utils.propertyNumberToString(owned(Item.diamonds));
    this.item2CountLabel.string = Utils.propertyNumberToString(owned(this.itemId));
    // Tickets and diamonds may both have changed, and the cost's icon, colour and text depend on
    // them.
    this.showCost();
    if (record) this.showPoints(record);
  }
}
