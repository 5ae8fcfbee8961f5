/*
 * Draws one level of the battle pass with its reward slots and handles taps on them. `show`
 * combines the config row, the claim record and the pass to set the marks and each slot's state. A
 * tap on a paid slot claims the reward if the track is bought and opens the purchase otherwise.
 */
import { gameEvents } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import { currentPass, isBought, type PaidTrack } from '#game/recharge/pass/passState';
import type { RewardSlot } from '#game/recharge/RewardSlot';
import { GameMgr } from '#game/social/GameMgr';
import { lang } from '#main/lang/Language';
import { ownsTrack, paidTracks, passTracks, type Track } from '#main/player/progress/battlePass';
import { battlePassConfig } from '#main/tables/initConfig';
import { openPanel } from '#main/ui/openPanel';
import { UIe } from '#main/ui/RES';
import { UICell } from '#main/ui/UICell';

/** A level of the battle pass with its three rewards. Its callback follows the purchase of a track. */
export class PassWordItemCmpt extends UICell {
  /** The level's id. */
  declare _params: string;
  slots: RewardSlot[];
  levels: Label[];
  unlockedMark: Node;
  lockedMark: Node;
  unreachedMark: Node;

  override start(): void {
    this.show();
  }

  show(): void {
    const pass = currentPass();
    const row = battlePassConfig.GetConfig(this._params);
    // The cell may be gone, or the pass or row missing, when a callback asks for a redraw; it then
    // stays as it was.
    if (!this.isValid || !pass || !row) return;
    const claims = GameMgr.Instance.getBattlePass(row._id);
    // Compared as numbers, because as text '10' would come before '9'.
    const isReached = Number(row._id) <= Number(pass.level);
    this.unlockedMark.active = isReached;
    this.lockedMark.active = this.unreachedMark.active = !isReached;
    for (const label of this.levels) label.string = `${lang.format('lv:')}${row._id}`;
    // The slots must stand in the order of `passTracks`, whose first entry is the one that
    // `onTapFree` claims.
    for (const [i, track] of passTracks.entries()) {
      this.slots[i].showItem(row[track.rewards]?.[0]);
      this.slots[i].showState({
        isClaimed: !!claims?.[track.claim],
        isOwned: ownsTrack(pass, track),
        isReached,
      });
    }
  }

  onTapFree(): void {
    this.claim(passTracks[0]);
  }

  onTap1(): void {
    this.claimOrBuy('1');
  }

  onTap2(): void {
    this.claimOrBuy('2');
  }

  private claimOrBuy(track: PaidTrack): void {
    if (isBought(track)) this.claim(paidTracks[track]);
    else openPanel(UIe.Prefab.passbuy, track, { onDone: this.onBought, owner: this });
  }

  private claim({ type }: Track): void {
    // The cell doesn't redraw itself after a claim. The event makes PassPanel refresh its rows,
    // this one among them if it is on display.
    GameMgr.Instance.sendGetReward(this._params, type, () => gameEvents.emit('passRewardClaimed'));
  }

  private onBought(): void {
    // Redraws this row first, then lets the owner update what lies outside it, such as the prices.
    this.show();
    this.fun?.call(this.target);
  }
}
