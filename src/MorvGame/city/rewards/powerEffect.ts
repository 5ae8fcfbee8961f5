import { AttackUpgradeEffectView } from '#game/city/rewards/AttackUpgradeEffectView';
import { Core } from '#main/core/Core';
import { openScreen } from '#main/ui/openScreen';
import { UIID } from '#main/ui/UIID';

/** Real time, in milliseconds. */
const MERGE_TIME = 1200;

let pending: { first: number; timer: ReturnType<typeof setTimeout> } | undefined;

export function showPowerBanner(before: number, now: number, difference: number): void {
  openScreen(UIID.CommonAttackUpgrade, AttackUpgradeEffectView, ({ ctrl }) =>
    ctrl.setData(before, now, difference),
  );
}

/**
 * Debounces changes of the combat power: a burst shows as one, from before its first to after its last. It waits for
 * the celebration of a new skill, which the banner would cover.
 */
export function showPowerChange(before: number, now: number, _difference?: number): void {
  const first = pending?.first ?? before;
  clearTimeout(pending?.timer);
  const timer = setTimeout(() => {
    pending = undefined;
    if (Core.gui.has(UIID.NewUnlockUI)) showPowerChange(first, now);
    else showPowerBanner(first, now, now - first);
  }, MERGE_TIME);
  pending = { first, timer };
}
