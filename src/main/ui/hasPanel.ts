import { assets } from '#engine/assets';
import { BundleID } from '#main/core/assets/BundleID';

/** Whether this build has the layout of a panel. A button stays hidden while its panel is missing. */
export function hasPanel(path: string): boolean {
  return !!assets.bundle(BundleID.MorvBundle)?.has(path);
}
