import type { Button } from '#engine/widgets/Button';

const HOLD_SECONDS = 3;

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
