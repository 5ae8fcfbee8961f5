import { features } from '#main/core/features';
import type { SPlayer } from '#main/player/SPlayer';

/** Returns `SPlayer.Inst`, for modules that `SPlayer` itself imports, such as the requests. */
export function player(): SPlayer {
  return features.player.Inst;
}
