import type { Button } from '#engine/widgets/Button';

const LOCK_SECONDS = 3;

/** Disables a buy button for a few seconds. Returns a function that enables it sooner. */
export function lockButton(button: Button): () => void {
  const unlock = () => {
    if (button.isValid) button.interactable = true;
  };
  button.interactable = false;
  button.scheduleOnce(unlock, LOCK_SECONDS);
  return unlock;
}
