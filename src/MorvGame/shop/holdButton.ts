import type { Button } from '#engine/widgets/Button';

const HOLD_SECONDS = 3;

/** Disables a button during a request, for three seconds at most. Returns the function that releases it. */
export function holdButton(button: Button): () => void {
  const release = () => {
    if (!button.isValid) return;
    button.unschedule(release);
    button.interactable = true;
  };
  button.interactable = false;
  button.scheduleOnce(release, HOLD_SECONDS);
  return release;
}
