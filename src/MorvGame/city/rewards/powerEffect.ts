import { AttackUpgradeEffectView } from '#game/city/rewards/AttackUpgradeEffectView';
import { Core } from '#main/core/Core';
import { openScreen } from '#main/ui/openScreen';
import { UIID } from '#main/ui/UIID';

/** Real time, in milliseconds. */
const MERGE_TIME = 1200;
const RETRY_TIME = 100;

let pending: { first: number; timer: ReturnType<typeof setTimeout> } | undefined;
let isOfNewSkill = false;

export function showPowerBanner(before: number, now: number, difference: number): void {
  openScreen(UIID.CommonAttackUpgrade, AttackUpgradeEffectView, ({ ctrl }) =>
    ctrl.setData(before, now, difference),
  );
}

/** Debounces changes of the combat power: a burst shows as one, from before its first to after its last. */
export function showPowerChange(before: number, now: number, _difference?: number): void {
  showLater(pending?.first ?? before, now, MERGE_TIME);
}

/** Whether the banner of the power that a new skill has brought is in view or yet to come. */
export const isNewSkillsBannerDue = (): boolean =>
  isOfNewSkill && (!!pending || Core.gui.has(UIID.CommonAttackUpgrade));

/** Waits for the celebration of a new skill, which the banner would cover. */
function showLater(first: number, now: number, delay: number): void {
  isOfNewSkill = Core.gui.has(UIID.NewUnlockUI) || (!!pending && isOfNewSkill);
  clearTimeout(pending?.timer);
  const timer = setTimeout(() => {
    if (Core.gui.has(UIID.NewUnlockUI)) {
      showLater(first, now, RETRY_TIME);
      return;
    }
    pending = undefined;
    showPowerBanner(first, now, now - first);
  }, delay);
  pending = { first, timer };
}
