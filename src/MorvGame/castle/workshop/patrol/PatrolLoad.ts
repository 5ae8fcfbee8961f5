/*
 * Turns the patrol's whole hours into a coin count on a button. It redraws when enabled, on
 * `FACTORY_SHOW` and at a fixed interval, because the count grows with time alone and no event
 * announces that.
 */
import { Component } from '#engine/Component';
import { gameEvents } from '#engine/EventBus';
import { widgetOf } from '#engine/layout';
import { Label } from '#engine/widgets/Label';
import { patrolRewards, patrolSeconds } from '#game/castle/workshop/patrol/patrolRules';
import { HOUR } from '#main/core/time/seconds';
import { CurrencyUtil } from '#main/core/util/CurrencyUtil';
import { Item } from '#main/player/items/Item';

const REFRESH_SECONDS = 30;

/** Shows on the city's button the coins that the patrol has earned, from its first full hour on. */
export class PatrolLoad extends Component {
  override onEnable(): void {
    this.listen(gameEvents, 'FACTORY_SHOW', this.show);
    this.schedule(this.show, REFRESH_SECONDS);
    this.show();
  }

  private show(): void {
    const hours = Math.floor(patrolSeconds() / HOUR);
    // Zero hours give 0, and rewards without coins give undefined. Both hide the load below.
    const coins = hours && patrolRewards(hours).find(({ id }) => id === Item.coins)?.count;
    const load = this.node.getChildByName('load')!;
    load.active = !!coins;
    widgetOf(load.getChildByName('coins')!, Label).string = CurrencyUtil.formatNumberToWanOrOriginal(
      coins || 0,
    );
  }
}
