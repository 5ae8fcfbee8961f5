/*
 * Adds a tap action, a buy button and a stamina limit to the base counter. The itemId has to be
 * set before start, which uses it to choose both the button's visibility and the tap action.
 */
import { gameEvents } from '#engine/EventBus';
import { ItemCounter } from '#game/city/ItemCounter';
import { canBeBought, openSupplyOf } from '#game/city/itemSupply';
import { showItemTips } from '#game/city/tips/pressTips';
import { GameTime } from '#main/core/time/GameTime';
import { BtnUtil } from '#main/core/view/BtnUtil';
import { Caption } from '#main/lang/codeTexts/Caption';
import { textByIndex } from '#main/lang/textByKey';
import { Item } from '#main/player/items/Item';
import { SPlayer } from '#main/player/SPlayer';
import { systemConfigs } from '#main/tables/initConfig';

/**
 * Replaces a configured limit that is missing or 0, so the suffix then reads "/30".
 */
const DEFAULT_STAMINA_LIMIT = 30;

/** An item counter of the top bar. */
export class PlayerAssetView extends ItemCounter {
  override start(): void {
    super.start();
    this.listen(gameEvents, 'buyMetchard', this.onValueChangedEvent);
    this.node.getChildByName('Button')!.active = canBeBought(this.itemId);
    const tapArea = this.node.getChildByName('SpriteSplash')!;
    // Scrolls get a tip on the tap area in place of the tween, so tapping them doesn't reach
    // gotoView.
    if (this.itemId === Item.secretScrolls) showItemTips(tapArea, textByIndex(Caption.aboutScrolls));
    else BtnUtil.btnTween(tapArea, () => this.gotoView());
  }

  gotoView(): void {
    if (canBeBought(this.itemId)) openSupplyOf(this.itemId);
    else this.describeItem();
  }

  /** The special monthly card lifts the stamina limit. */
  protected override format(count: number): string {
    // The comparison is strict: a card value equal to today's zero second counts as no card.
    const hasCard = SPlayer.Inst.hGlobal.monthcard_special > GameTime.TodayZeroSec;
    return super.format(count) + (this.itemId === Item.stamina && !hasCard ? `/${staminaLimit()}` : '');
  }
}

/** Stamina regenerates up to this. */
const staminaLimit = (): number => systemConfigs.Player_Vitality_Max || DEFAULT_STAMINA_LIMIT;
