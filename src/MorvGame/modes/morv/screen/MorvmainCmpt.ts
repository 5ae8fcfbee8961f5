/*
 * Shows the current season of the challenge and leads to its deck screen, rankings and battle.
 * `refreshUI` is the centre: it runs at the start, on `Morv_UPDATE` and on a new day, reads the
 * record from `MorvMgr` afresh, and rebuilds the boss, rewards and buffs when the season has
 * changed. Two timers run beside it, one for the countdown and one that asks for a new record once
 * the time is up. Entering the battle goes through checks of time and deck, then a write to the
 * server, and then the message that opens it.
 */
import type { Prefab } from '#engine/assets';
import { gameEvents } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import type { Touch } from '#engine/Touch';
import type { Label } from '#engine/widgets/Label';
import type { ScrollView } from '#engine/widgets/ScrollView';
import { showFigure } from '#game/battle_ui/enemies/showFigure';
import { BossView2 } from '#game/city/map/bossFigures';
import { DeckPanel } from '#game/modes/morv/deck/DeckPanel';
import { MorvMgr, MorvWrite } from '#game/modes/morv/MorvMgr';
import { SkillSelectMgr } from '#game/modes/morv/SkillSelectMgr';
import { MorvRewardItemCmpt } from '#game/modes/morv/screen/MorvRewardItemCmpt';
import { isReminderOff } from '#game/modes/morv/screen/MorvTipsCmpt';
import { PhantomBuffItemCmpt } from '#game/modes/morv/screen/PhantomBuffItemCmpt';
import { Core } from '#main/core/Core';
import { GameTime } from '#main/core/time/GameTime';
import { Utils } from '#main/core/util/Utils';
import { lang } from '#main/lang/Language';
import type { ReadyText, TextKey } from '#main/lang/TextKey';
import type { MorvRecord } from '#main/net/contracts/morv';
import { highestPassedLevel } from '#main/player/progress/highestPassedLevel';
import {
  limitRankDamageRewardConfig,
  limitRankingTypeConfig,
  limitRankMonsterConfig,
  systemConfigs,
} from '#main/tables/initConfig';
import type { ConfigRow } from '#main/tables/store/ConfigRow';
import { LayerType } from '#main/ui/layers/LayerType';
import { openPanel } from '#main/ui/openPanel';
import { UIe } from '#main/ui/RES';

const LARGEST_BOSS = 2.8;
const SEASON_POLL_SECONDS = 5;

/** A tier opens once the player has passed more campaign levels than this. */
const thresholdOf = (tier: number): number => systemConfigs.LimitRanking_levels?.[tier - 1] ?? 0;
/**
 * With a threshold of 20, a player who has passed 20 levels is still locked out and the 21st opens
 * the tier. This is why `explainTier` names the threshold plus 1. A tier without an entry in the
 * table has the threshold 0.
 */
const isTierLocked = (tier: number): boolean => highestPassedLevel() <= thresholdOf(tier);
const toast = (key: TextKey): void => Core.gui.toast(lang.format(key));

/** The door to the Morv challenge: the season's boss, the player's best, the rewards and the saved deck. */
export class MorvmainCmpt extends DeckPanel {
  namelabel: Label;
  avatarNode: Node;
  timeLabel: Label;
  /** The caption of the time. */
  djsLabel: Label;
  maxLvLb: Label;
  atkLb: Label;
  itemList: Node;
  itemPrefab: Prefab;
  itemScrollView: ScrollView;
  buffList: Node;
  buffPrefab: Prefab;
  gotoBtn: Node;
  rankBtn: Node;
  /** The button of the rank rewards. */
  jiangli: Node;
  /** Beckons while the deck is empty. */
  deckHint: Node;
  /**
   * In order of tier: index i holds tier i + 1.
   */
  stageNodes: Node[] = [];

  /** The record of the season on display. */
  private shownUid: string | undefined;

  get data(): MorvRecord | undefined {
    return MorvMgr.Instance.record;
  }

  get activityType(): number | undefined {
    return MorvMgr.Instance.limitRankingNow?.typ;
  }

  get activityState(): number {
    return this.data?.rankType ?? 1;
  }

  get activityType2(): number | undefined {
    return MorvMgr.Instance.limitRankingLast?.typ;
  }

  get activityState2(): number {
    return MorvMgr.Instance.limitRankingLast?.activityRecord?.rankType ?? 1;
  }

  get monsterId(): string {
    return limitRankingTypeConfig.GetConfig(this.activityType ?? '')?.monster ?? '';
  }

  get config(): ConfigRow<'LimitRankingMonster'> | undefined {
    return limitRankMonsterConfig.GetConfig(this.monsterId);
  }

  /** Seconds until the season stops taking battles. */
  get Timer(): number {
    // Never negative, and 0 when there is no record, so the checks for `Timer <= 0` cover both a
    // finished season and a missing one. A stop time 90 seconds ahead gives 90.
    return Math.max(0, (this.data?.stopTime ?? 0) - GameTime.Now);
  }

  override start(): void {
    this.listen(gameEvents, 'Morv_UPDATE', this.refreshUI);
    this.listen(gameEvents, 'newDay', this.refreshUI);
    this.schedule(this.showTime, 1);
    this.schedule(this.awaitNextSeason, SEASON_POLL_SECONDS);
    this.refreshUI();
  }

  refreshUI(): void {
    const { data } = this;
    // Everything below reads the record, so without one the screen closes and says that the event
    // is over.
    if (!data) {
      this.doClose();
      toast('Eventover');
      return;
    }
    // `Morv_UPDATE` also comes within a season, and a rebuild then would recreate the reward cells
    // and move the list back. `shownUid` starts undefined, so the first call for a record with a
    // uid builds everything.
    if (data.uid !== this.shownUid) this.showSeason();
    this.shownUid = data.uid;
    const deck = SkillSelectMgr.Instance.skillsServer;
    this.showDeck(deck);
    this.deckHint.active = deck.length === 0;
    // `||` rather than `??`, so that a record of 0 also falls back: with `maxLevelRecord` 0 and
    // `maxLevel` 12 this reads "Lv.12".
    this.maxLvLb.string = `Lv.${data.maxLevelRecord || data.maxLevel || 0}`;
    this.atkLb.string = Utils.propertyNumberToString(data.maxHpRecord || data.maxHp || 0);
    this.showTime();
  }

  /** The battle takes the saved deck, so that is the one checked here. */
  onTapGoto(): void {
    const { skillsServer, maxNum } = SkillSelectMgr.Instance;
    // The order matters: a finished season or an empty deck stops the player outright, while a
    // deck that is merely not full brings up the reminder, unless it was turned off for today.
    if (this.Timer <= 0) toast('morvtip06');
    else if (skillsServer.length === 0) toast('morvtip05');
    else if (skillsServer.length >= maxNum || isReminderOff()) this.enterBattle();
    else openPanel(UIe.Prefab.morvTips, null, { onDone: this.onReminded, owner: this });
  }

  onTapSelect(): void {
    if (this.Timer <= 0) toast('morvtip06');
    else openPanel(UIe.Prefab.morvSelect);
  }

  /** Only explains: the server sets the tier. */
  onTapStage(_touch: Touch, tier: string): void {
    const text = this.explainTier(Number(tier));
    if (text) Core.gui.toast(text);
  }

  onTapHelp(): void {
    openPanel(UIe.Prefab.rule, 'LimitRanking');
  }

  onTapRank(): void {
    // The key joins the season's type and the tier: type 3 in tier 2 gives "3-2". Without a
    // previous season the second entry is undefined, but the array still has two places.
    const last =
      this.activityType2 === undefined ? undefined : `${this.activityType2}-${this.activityState2}`;
    const activity = [`${this.activityType}-${this.activityState}`, last];
    openPanel(UIe.Prefab.rankMain, { type: 2, activity }, LayerType.UI);
  }

  onRankReward(): void {
    openPanel(UIe.Prefab.activityStriveReward, this.activityType);
  }

  private showSeason(): void {
    for (const [i, node] of this.stageNodes.entries()) {
      node.getChildByName('mask')!.active = i + 1 !== this.activityState;
      node.getChildByName('lock')!.active = isTierLocked(i + 1);
    }
    this.showBoss();
    this.showRewards();
    this.buffList.destroyAllChildren();
    for (const [i, { id }] of limitRankingTypeConfig.getBuff(this.activityType ?? '').entries()) {
      const badge = this.buffPrefab.create();
      // The index 0 marks the first badge, which gets a caption of its own. The 1 after it makes
      // the badge look up its row by the id.
      badge.getComponent(PhantomBuffItemCmpt)!.initParams([[id, i, 1, 1], null, this]);
      this.buffList.addChild(badge);
    }
  }

  private showBoss(): void {
    const { config } = this;
    // Cleared before the check of `config`, so a season whose monster has no row doesn't keep the
    // figure of the last one.
    this.avatarNode.destroyAllChildren();
    this.namelabel.string = config?.name ?? '';
    if (!config) return;
    showFigure(this.avatarNode, config.image, LARGEST_BOSS, (figure) => {
      figure.addComponent(BossView2).type = 1;
    });
  }

  /** Scrolls to the first reward that hasn't been claimed. */
  private showRewards(): void {
    const rows = limitRankDamageRewardConfig.GetArrConfig();
    this.itemList.destroyAllChildren();
    for (const row of rows) {
      const cell = this.itemPrefab.create();
      cell.getComponent(MorvRewardItemCmpt)!.initParams([row, null, this]);
      this.itemList.addChild(cell);
    }
    const claimed = rows.filter(({ _id }) => this.data?.pickList?.[_id]).length;
    const pitch = this.itemList.width / rows.length;
    // With ten cells on a width of 1000 the pitch is 100. Three claimed rewards give an offset of
    // 200, which, if they were claimed in order, keeps the last claimed one in view before the
    // next. With none or one claimed the offset is 0.
    this.itemScrollView.scrollToOffset({ x: Math.max(0, claimed - 1) * pitch });
  }

  private showTime(): void {
    const left = this.Timer;
    this.djsLabel.string = lang.format(left > 0 ? 'morv_endsIn' : 'JSZ');
    this.timeLabel.node.active = left > 0;
    this.timeLabel.string = left > 0 ? GameTime.SecToHMSNoDay(left) : '';
  }

  /** The record that was fetched at midnight lacks the new season if this clock ran ahead of the server's. */
  private awaitNextSeason(): void {
    // Repeats every five seconds while the time is up, and falls silent by itself once a record
    // with a later `stopTime` is in place.
    if (this.Timer <= 0) MorvMgr.Instance.getInfo();
  }

  /**
   * Returns undefined for the player's own open tier, where there is nothing to explain. Say tiers
   * 1 to 3 are open and the player is in tier 1: tier 2 gives 'morvtip02', since the open tier 3
   * lies above it, tier 3 gives 'morvtip01', and the locked tier 4 gives 'morvtip03' with the
   * number of levels to pass.
   */
  private explainTier(tier: number): ReadyText | undefined {
    const isOwn = tier === this.activityState;
    if (!isTierLocked(tier)) {
      if (isOwn) return undefined;
      // The next season puts the player into the highest tier that is open to them.
      const isSkipped = this.stageNodes.some((_, i) => i >= tier && !isTierLocked(i + 1));
      return lang.format(isSkipped || tier < this.activityState ? 'morvtip02' : 'morvtip01');
    }
    return tier === 1 || isOwn ? lang.format('morvtip02') : lang.format('morvtip03', thresholdOf(tier) + 1);
  }

  private onReminded(goesBack: boolean): void {
    // Going back needs no action, as this screen is still open.
    if (!goesBack) this.enterBattle();
  }

  private enterBattle(): void {
    // The battle may open only after the server has accepted the start, so the message is sent
    // from the callback and not right after the call.
    MorvMgr.Instance.morvWrite(MorvWrite.Start, () => {
      // The player may have left the screen while waiting.
      if (!this.isValid) return;
      Core.message.dispatchEvent('PrepareToMorvBattle');
      this.doClose();
    });
  }
}
