import type { Button } from '#engine/widgets/Button';

const HOLD_SECONDS = 3;
const DOUBLE_TAP_SECONDS = 0.5;

/** Disables a button during a request, for some seconds at most. Returns the function that releases it. */
export function holdButton(button: Button, seconds = HOLD_SECONDS): () => void {
  const release = () => {
    if (!button.isValid) return;
    button.unschedule(release);
    button.interactable = true;
  };
  button.interactable = false;
  button.scheduleOnce(release, seconds);
  return release;
}

/** For a button that was free and now costs something: the second tap of a pair was meant for what was free. */
export function skipDoubleTap(button: Button): void {
  if (button.interactable) holdButton(button, DOUBLE_TAP_SECONDS);
}
