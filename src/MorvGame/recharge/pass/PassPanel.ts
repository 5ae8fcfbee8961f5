/*
 * Holds what the battle pass screens share: the virtual list of levels, the experience bar, the
 * track prices and the claiming. A subclass supplies `rowPitch` and a `show` that passes its rows
 * to `showPass`. Replies, purchases and the daily refetch lead back to `show`, while a claim made
 * in a row only refreshes the list through the 'passRewardClaimed' event.
 */
import { gameEvents } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import type { ProgressBar } from '#engine/widgets/ProgressBar';
import type { VirtualList } from '#engine/widgets/VirtualList';
import { DelayedScroll } from '#game/recharge/DelayedScroll';
import { PassWordItemCmpt } from '#game/recharge/pass/PassWordItemCmpt';
import {
  currentPass,
  isBought,
  levelProgress,
  PAID_TRACKS,
  type PaidTrack,
  trackPrice,
} from '#game/recharge/pass/passState';
import { GameMgr } from '#game/social/GameMgr';
import { lang } from '#main/lang/Language';
import type { BattlePassRecord } from '#main/net/contracts/battlePass';
import { openPanel } from '#main/ui/openPanel';
import { UIe } from '#main/ui/RES';
import { UICmpt } from '#main/ui/UICmpt';

/** A screen that shows the battle pass: its level, its rows and the prices of its tracks. */
export abstract class PassPanel extends UICmpt {
  passRows: VirtualList;
  passLevel: Label;
  expBar: ProgressBar;
  expText: Label;
  passPrices: Label[];

  /**
   * Must match the distance between rows in the subclass's layout, or `updatePos` scrolls to the
   * wrong place.
   */
  protected abstract readonly rowPitch: number;
  private levelIds: readonly string[] = [];
  /**
   * The level drawn last. Starting at 1 keeps the first drawing from looking like a reset.
   */
  private shownLevel = 1;
  private readonly passScroll = new DelayedScroll();

  /** Redraws the screen, if it is still open. */
  abstract show(): void;

  override onEnable(): void {
    this.listen(gameEvents, 'newDay', this.refetch);
    this.listen(gameEvents, 'passRewardClaimed', this.showClaims);
  }

  onPassRow(node: Node, index: number): void {
    const row = node.getComponent(PassWordItemCmpt)!;
    // The row gets this panel's `show` as its callback, so buying a track from a row redraws the
    // prices and the header too.
    row.initParams([this.levelIds[index], this.show, this]);
    row.show();
  }

  onTapOneKey(): void {
    GameMgr.Instance.sendGetReward('', '', () => this.show());
  }

  onTapPassBuy(_event: unknown, data: string): void {
    // Any data other than '1' selects track '2'.
    const track: PaidTrack = data === '1' ? '1' : '2';
    // A track that is already bought opens nothing; the prices are redrawn in case they still
    // offer it.
    if (isBought(track)) this.showPrices();
    else if (currentPass()) openPanel(UIe.Prefab.passbuy, track, { onDone: this.show, owner: this });
  }

  onHelp(): void {
    openPanel(UIe.Prefab.rule, 'Battlepass');
  }

  updatePos(): void {
    // The offset is passed as a function that reads the level when called. It is the height of the
    // rows before the current one: with a pitch of 300, level 4 gives 900 and level 1 gives 0.
    this.passScroll.request(
      this,
      this.passRows,
      () => this.rowPitch * (Number(currentPass()?.level ?? 1) - 1),
    );
  }

  protected showPass(pass: BattlePassRecord, levelIds: readonly string[]): void {
    const { earned, span } = levelProgress(pass);
    const level = Number(pass.level);
    // The ids come before the count, because `onPassRow` looks them up by index when the list
    // draws a row.
    this.levelIds = levelIds;
    this.passRows.count = levelIds.length;
    // After a reset nothing is left to see at the end.
    if (level < this.shownLevel) this.passRows.scrollToTop();
    // Stored only after the comparison above, which needs the previous level.
    this.shownLevel = level;
    this.passLevel.string = String(pass.level);
    // A span of 0 shows a full bar and avoids dividing by zero.
    this.expBar.progress = span > 0 ? earned / span : 1;
    this.expText.string = `${earned}/${span}`;
    this.showPrices();
    this.updatePos();
  }

  protected showClaims(): void {
    this.passRows.refresh();
  }

  /** A season may have ended, or a claim's reply may have been lost. */
  protected refetch(): void {
    GameMgr.Instance.sendGetPassData(() => this.show());
  }

  private showPrices(): void {
    for (const [i, track] of PAID_TRACKS.entries())
      this.passPrices[i].string = isBought(track) ? lang.format('Purchased') : trackPrice(track);
  }
}
