import { Combat } from '#game/battle/Combat';
import type { Trigger } from '#game/rules/triggers/Trigger';
import { GemId2TriggerId, span } from '#game/rules/triggers/TriggerConfig';
import { TriggerSide } from '#game/rules/triggers/TriggerSystem';

/** The triggers of equipment, which stay as they are. */
const EQUIPMENT = new Set(
  [...span(5001, 5022), ...span(14001, 14006)].map((key) => GemId2TriggerId.get(String(key))),
);

/** By trigger id. The first of several sources counts. */
const sources = new Map(
  Array.from(GemId2TriggerId, ([key, triggerId]) => [triggerId, key] as const).reverse(),
);

/** Returns the gem that activated the trigger, or "". Other sources give their triggers no quality. */
export const gemOf = ({ id, quality }: Trigger): string => (quality && sources.get(id)) || '';

const all = () => Combat.triggerSystem.getTriggers(TriggerSide.Own);

const setAll = (triggers: readonly Trigger[]) => Combat.triggerSystem.setOwnTriggers(triggers);

/** Returns the player's active triggers, without those of equipment. */
export const gemTriggers = (): Trigger[] => all().filter(({ id }) => !EQUIPMENT.has(id));

export function clearGemTriggers(): void {
  setAll(all().filter(({ id }) => EQUIPMENT.has(id)));
}

export function addTrigger(trigger: Trigger | undefined): void {
  if (trigger) setAll([...all(), trigger]);
}

export function removeTrigger(trigger: Trigger): void {
  setAll(all().filter((each) => each !== trigger));
}

export function replaceTrigger(trigger: Trigger, by: Trigger): void {
  setAll(all().map((each) => (each === trigger ? by : each)));
}
