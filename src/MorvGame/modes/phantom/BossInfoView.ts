/*
 * Shows today's boss and its rewards, and requests the battle. `start` draws the screen once and
 * then ticks `updateCooldown` each second; when the boss's day has run out, that tick fetches the
 * next boss, and the answer leads back to `buildSelf`. Claiming redraws just the reward cells. The
 * data is read from the player's record at each redraw, while the views for buffs and tiers are
 * made once in `onLoad` and reused, so `onLoad` must have run before any drawing.
 */
import { ProgressBar } from '#engine/widgets/ProgressBar';
import { ScrollView } from '#engine/widgets/ScrollView';
import { showFigure } from '#game/battle_ui/enemies/showFigure';
import { BossView3 } from '#game/city/map/bossFigures';
import { FinalRewardsView } from '#game/city/rewards/FinalRewardsView';
import { OrdinaryRewardsView } from '#game/city/rewards/OrdinaryRewardsView';
import type { TrackRewardView } from '#game/city/rewards/TrackRewardView';
import { BuffView } from '#game/modes/phantom/BuffView';
import {
  attemptsText,
  getPhatomPickReward,
  isClaimable,
  isReached,
  isUnanswered,
  secondsOfBossLeft,
  todaysBoss,
} from '#game/modes/phantom/phantomState';
import { Core } from '#main/core/Core';
import { StringUtil } from '#main/core/util/StringUtil';
import { BtnUtil } from '#main/core/view/BtnUtil';
import { ViewUtil } from '#main/core/view/ViewUtil';
import { Caption } from '#main/lang/codeTexts/Caption';
import { textByIndex, textByKey } from '#main/lang/textByKey';
import { C2S } from '#main/net/C2S';
import { HttpCombatPhantomGetInfo } from '#main/net/requests/phantomRequests';
import { SPlayer } from '#main/player/SPlayer';
import { ExcelMPhantomLevel } from '#main/tables/phantom/ExcelMPhantomLevel';
import { ExcelMPhantomRewards } from '#main/tables/phantom/ExcelMPhantomRewards';
import type { MPhantomRewards } from '#main/tables/phantom/MPhantomRewards';
import { phantomBuffById } from '#main/tables/phantom/phantomBuffById';
import { openScreen } from '#main/ui/openScreen';
import { PathView } from '#main/ui/PathView';
import { UIID } from '#main/ui/UIID';

/** The distance between two tiers of the reward track. */
export const TIER_PITCH = 176;

const LARGEST_FIGURE = 3;
const REWARD = 'Bottom/Panel/Reward';
const TRACK = `${REWARD}/ScrollView/view/content`;

/** Needs fresh phantom data in the player's record. */
export function openBossInfo(): void {
  if (!todaysBoss()) Core.gui.toast(textByKey('phantom_start_error'));
  else openScreen(UIID.PhantomBossInfo, BossInfoView);
}

/** Today's phantom boss with its buffs, the track of rewards, and the way into the battle. */
export class BossInfoView extends PathView {
  readonly getBuffById = phantomBuffById;
  private buffViews: BuffView[];
  private tierViews: TrackRewardView[];
  private finalView: TrackRewardView;
  /**
   * True while a request for the next boss is under way, so that the ticks don't send another one
   * each second.
   */
  private isAwaitingNextBoss = false;

  override onLoad(): void {
    BtnUtil.btnTween(this.child('Bottom/BtnClose'), () => this.doDestroy());
    BtnUtil.btnTween(this.child('Bottom/Panel/BtnEntry'), () => this.enter());
    this.write(`${REWARD}/Title`, textByKey('phantom_boss_title'));
    // The layout fixes the number of slots and cells. Drawing fills the ones it needs and hides
    // the rest.
    this.buffViews = this.child('Top/Container/BuffContainer').children.map((slot) =>
      slot.addComponent(BuffView),
    );
    this.tierViews = this.child(`${TRACK}/Props`).children.map((cell) =>
      cell.addComponent(OrdinaryRewardsView),
    );
    this.finalView = this.child(`${REWARD}/MoreReward`).addComponent(FinalRewardsView);
  }

  override start(): void {
    this.buildSelf();
    // Besides moving the clock, this tick repeats the request for the next boss if an earlier one
    // failed.
    this.schedule(this.updateCooldown, 1);
  }

  buildSelf(): void {
    const boss = todaysBoss();
    // With no row for the boss, the screen keeps what it shows, and the ticks go on.
    if (!boss) return;
    this.write('Top/Container/Title/BossName', boss.name);
    this.write(`${REWARD}/Label`, textByKey('phantom_max_level_reward', ExcelMPhantomLevel.Inst.maxLevel));
    this.write('Bottom/Panel/BtnEntry/CountLabel', `(${attemptsText()})`);
    const stand = this.child('Top/Container/BossContainer');
    stand.destroyAllChildren();
    showFigure(stand, boss.image, LARGEST_FIGURE, (figure) => figure.addComponent(BossView3));
    this.showBuffs();
    // Must come before `showProgress`, which counts the cells that are left active here to set the
    // width of the track.
    this.updateAllRewards();
    this.showProgress();
    this.updateCooldown();
  }

  updateAllRewards(): void {
    const tiers = ExcelMPhantomRewards.Inst.getAllData();
    // The last tier has its own view beside the track, and the others go into the cells in order.
    // With 6 tiers and 8 cells, cells 0 to 4 get a tier, and cells 5 to 7 get undefined and are
    // hidden.
    this.showTier(this.finalView, tiers.pop());
    for (const [i, cell] of this.tierViews.entries()) this.showTier(cell, tiers[i]);
  }

  /** When the boss's day is over, the screen asks for the next one. */
  updateCooldown(): void {
    // A record without a boss time gives a number far below 0, which leads to a request as well.
    const left = secondsOfBossLeft();
    // Converts seconds to milliseconds and stops at zero: 3 seconds past the end, `left` is -3 and
    // the clock is given 0.
    const clock = StringUtil.convertTime2HMS(1000 * Math.max(0, left));
    ViewUtil.setRichTextStr(this.child('Top/Container/Cooldown/Label'), textByIndex(Caption.endsIn, clock));
    if (left < 0) this.fetchNextBoss();
  }

  getPhatomPickReward(): void {
    // One tap claims for all reached tiers, not just the tapped one, so the cells are redrawn
    // together. The screen may have been closed before the answer comes.
    getPhatomPickReward(() => this.isValid && this.updateAllRewards());
  }

  doDestroy(): void {
    this.destroy();
    Core.gui.remove(UIID.PhantomBossInfo);
  }

  private enter(): void {
    // A tap that arrives after the screen has closed must not request a second battle.
    if (!this.isValid) return;
    // An unanswered start may have spent the last attempt already. The way in therefore stays open
    // at a count of 0, and `StatePhantomBattle` first asks the server about that fight.
    if (!SPlayer.Inst.hPhantom.count && !isUnanswered()) {
      Core.gui.toast(textByKey('phantom_no_times'));
      return;
    }
    Core.message.dispatchEvent('PrepareToPhantomBattle');
    this.doDestroy();
  }

  private showBuffs(): void {
    // Ids without a row are dropped before the slots are filled, so no gap appears: 3 ids with one
    // unknown fill the first two slots. Buffs beyond the number of slots aren't shown.
    const rows = SPlayer.Inst.hPhantom.buffs.flatMap((id) => this.getBuffById(id) ?? []);
    for (const [i, view] of this.buffViews.entries()) {
      const row = rows[i];
      view.node.active = !!row;
      if (!row) continue;
      view.icon = row.icon;
      view.setName(row.name);
      view.setDesc(row.desc);
    }
  }

  private showTier(cell: TrackRewardView, tier: MPhantomRewards | undefined): void {
    const { node } = cell;
    node.active = !!tier;
    if (!tier) return;
    // False both for a tier that is claimed and for one that isn't reached yet. `isReached` tells
    // these two apart below.
    const canClaim = isClaimable(tier);
    cell.setData(tier, !canClaim);
    cell.setClaimHandler(() => this.getPhatomPickReward());
    if (isReached(tier)) cell.isGet(canClaim);
    else node.find('over')!.active = false;
    node.find('Waiting')!.active = canClaim;
  }

  /** Fills the bar up to the best level, and scrolls to the first reward that isn't claimed. */
  private showProgress(): void {
    const { maxLevel, pickList } = SPlayer.Inst.hPhantom;
    const tiers = ExcelMPhantomRewards.Inst.getAllData();
    const track = this.child(TRACK);
    const bar = this.child(`${TRACK}/ProgressBar`);
    track.width = TIER_PITCH * this.tierViews.filter(({ node }) => node.active).length;
    // The bar takes a fraction of its own width: a place of 1.5 cells is 264, which on a bar 1056
    // wide gives 0.25.
    bar.getComponent(ProgressBar)!.progress = (TIER_PITCH * placeOnTrack(maxLevel, tiers)) / bar.width;
    const first = tiers.findIndex(({ id }) => !pickList[id]);
    // Leaves one claimed tier in view before the first unclaimed one: index 3 scrolls to 352, and
    // index 0 or 1 to 0. If everything is claimed, the offset is the full length of the tiers.
    const x = TIER_PITCH * (first < 0 ? tiers.length : Math.max(0, first - 1));
    this.child(`${REWARD}/ScrollView`).getComponent(ScrollView)!.scrollToOffset({ x });
    this.write('Bottom/Panel/Best/Level', `Lv.${maxLevel}`);
  }

  private fetchNextBoss(): void {
    if (this.isAwaitingNextBoss) return;
    this.isAwaitingNextBoss = true;
    const finish = () => {
      this.isAwaitingNextBoss = false;
    };
    const show = () => {
      // `finish` must come after this. `buildSelf` runs `updateCooldown`, and if the answer still
      // holds the old boss, the raised flag stops an immediate new request; the next tick asks
      // again instead.
      if (this.isValid) this.buildSelf();
      finish();
    };
    C2S.c2h(HttpCombatPhantomGetInfo.f(show, finish));
  }
}

/** Returns how far along the track a level lies, in cells. Tiers are evenly spaced whatever their levels. */
function placeOnTrack(level: number, tiers: readonly MPhantomRewards[]): number {
  // Finds the first tier above the level, so the divisor below is above 0 for levels from 0 up. A
  // tier sits in the middle of its cell. With tiers at 10, 20 and 30, level 10 gives 0.5, level 15
  // gives 1 and level 20 gives 1.5; level 2 would give -0.3 and is raised to 0, and level 30 gives
  // 3.
  const next = tiers.findIndex(({ bossLevel }) => bossLevel > level);
  if (next < 0) return tiers.length;
  const from = tiers[next - 1]?.bossLevel ?? 0;
  return Math.max(0, next - 0.5 + (level - from) / (tiers[next].bossLevel - from));
}
