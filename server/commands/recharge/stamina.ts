/*
 * Keeps two stocks for each player: free supplies that arrive at fixed hours, and daily stamina
 * purchases that were missed and can be made up for diamonds. No timer adds the free supplies;
 * each command first calls `currentSupply`, which counts the arrivals since `suppliedUntil`. The
 * missed purchases are worked out in `newDay` from the shop's daily limit and `boughtToday`, which
 * `onDeed` fills. Both stocks have an upper limit from the settings.
 */
import { DAY, HOUR } from '#main/core/time/seconds';
import { staminaContracts, staminaDeveloperContracts } from '#main/net/contracts/stamina';
import { Item } from '#main/player/items/Item';
import type { StaminaSupplyRecord } from '#main/player/shopRecords';
import type { Call, World } from '#server/Call';
import { developerOnly, implement } from '#server/commands/command';
import { family } from '#server/family';
import { capTime } from '#server/player/capTime';
import { grant, pay, times } from '#server/player/items';
import { demand, ReplyCode } from '#server/Refusal';

declare module '#server/player/PlayerState' {
  interface PlayerState {
    stamina: {
      /** Its `recoveryTime` is the start of the first day whose missed purchases aren't counted yet. */
      supply: StaminaSupplyRecord;
      /** Supplies are counted up to this moment. */
      suppliedUntil: number;
      boughtToday: number;
    };
  }
}

const DEFAULT_HOURS = [6, 12, 18, 21];

/**
 * May find no row. Recovery is then refused, and a new day adds no missed purchases.
 */
const staminaOffer = ({ tables }: World) =>
  tables.rows('Shop').find(({ type, itemID }) => type === '4' && itemID === Item.stamina);

function suppliesBetween({ tables, clock }: World, from: number, to: number): number {
  const setting = tables.settingValue('Scheduled_Email');
  const hours = Array.isArray(setting) ? setting.map(Number) : DEFAULT_HOURS;
  const dueOnItsDay = (moment: number) =>
    hours.filter((hour) => clock.dayOf(moment) + hour * HOUR <= moment).length;
  const days = (clock.dayOf(to) - clock.dayOf(from)) / DAY;
  // Counts whole days of supplies, then corrects both ends. From 13:00 yesterday to 07:00 today
  // with the default hours: 1 × 4 + 1 − 2 = 3, namely 18, 21 and 6 o'clock. An arrival exactly at
  // `from` is left out and one exactly at `to` is included, so adjoining spans never count one
  // twice.
  return days * hours.length + dueOnItsDay(to) - dueOnItsDay(from);
}

/** Returns the record, with the supplies that have arrived since it was last used. */
function currentSupply(call: Call): StaminaSupplyRecord {
  const { stamina } = call.player;
  const { supply } = stamina;
  const { now } = call.clock;
  const stored = supply.amassCount + suppliesBetween(call, stamina.suppliedUntil, now);
  // What exceeds the limit is lost: 58 stored and 4 arrived give 60 with the default, and
  // `suppliedUntil` moves on all the same.
  supply.amassCount = Math.min(stored, call.tables.setting('Stamina_Supply_max', 60));
  stamina.suppliedUntil = now;
  return supply;
}

const commands = implement(staminaContracts, {
  global_getStaminaSupply: (_, call) => ({ StaminaSupply: currentSupply(call) }),

  global_recoveryStaminaSupply: ({ count }, call) => {
    const supply = currentSupply(call);
    const offer = staminaOffer(call);
    demand(offer && count <= supply.recoveryCount, ReplyCode.UsedUp, 'Not that many purchases were missed');
    supply.recoveryCount -= count;
    pay(call, [{ id: Item.diamonds, count: offer.price * count }]);
    grant(call, times(call.tables.stacks(offer, 'rewards'), count));
    call.did('staminaBought', count);
    return { StaminaSupply: supply };
  },

  global_pickStaminaSupply: ({ isAll }, call) => {
    const supply = currentSupply(call);
    demand(supply.amassCount > 0, ReplyCode.UsedUp, 'No supply is stored');
    // With the default setting, taking 4 stored supplies at once grants 4 × 15 = 60 stamina.
    const taken = isAll ? supply.amassCount : 1;
    supply.amassCount -= taken;
    grant(call, [{ id: Item.stamina, count: taken * call.tables.setting('Stamina_Supply_Count', 15) }]);
    return { StaminaSupply: supply };
  },
});

const developerCommands = implement(staminaDeveloperContracts, {
  global_setStaminaSupply: ({ amassCount, recoveryCount }, call) => {
    // Brings `suppliedUntil` up to now first, so earlier arrivals aren't added on top of the value
    // set here. A value above the limit lasts until the next `currentSupply` call.
    const supply = currentSupply(call);
    supply.amassCount = amassCount ?? supply.amassCount;
    supply.recoveryCount = recoveryCount ?? supply.recoveryCount;
    return { StaminaSupply: supply };
  },
});

/** Stores the free supplies of fixed hours, and the daily stamina purchases that a player missed. */
export default family({
  commands: { ...commands, ...developerOnly(developerCommands) },
  blank: {
    stamina: {
      supply: { recoveryCount: 0, amassCount: 0, recoveryTime: 0 },
      suppliedUntil: 0,
      boughtToday: 0,
    },
  },
  begin({ stamina }, { clock }) {
    // Without these starting points a new player would be credited with supplies and missed
    // purchases since time 0.
    stamina.supply.recoveryTime = clock.today;
    stamina.suppliedUntil = clock.now;
  },
  capTimes({ character, stamina }, { clock }) {
    capTime(character.global, 'recovery_time', clock.now);
    capTime(stamina, 'suppliedUntil', clock.now);
    capTime(stamina.supply, 'recoveryTime', clock.today);
  },
  newDay({ stamina }, world) {
    const { supply } = stamina;
    const days = (world.clock.today - supply.recoveryTime) / DAY;
    // The days up to today are already counted. Going on would clear `boughtToday` in the middle
    // of a day.
    if (days <= 0) return;
    // With 3 purchases a day, 2 days passed and 1 bought, 2 × 3 − 1 = 5 were missed. A stock of 18
    // then rises to 20, the default limit, not 23.
    const missed = Math.max(0, days * (staminaOffer(world)?.times ?? 0) - stamina.boughtToday);
    const most = world.tables.setting('Stamina_Recovery_max', 20);
    supply.recoveryCount = Math.min(supply.recoveryCount + missed, most);
    supply.recoveryTime = world.clock.today;
    stamina.boughtToday = 0;
  },
  onDeed({ kind, command, amount }, { player }) {
    // Only purchases through `global_exchange` use the daily allowance. Recovered ones raise the
    // same deed under another command and must not count again.
    if (kind === 'staminaBought' && command === 'global_exchange') player.stamina.boughtToday += amount;
  },
});
