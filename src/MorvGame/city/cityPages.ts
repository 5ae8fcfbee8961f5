import type { Component } from '#engine/Component';
import type { SoundId } from '#main/core/audio/EmSoundConfig';
import type { EUIName } from '#main/ui/UIConst';

/** A page shown in the centre of the main screen. */
export interface CityPage {
  /** Prefab path in "MorvBundle". */
  prefab: string;
  /** Component added to the page when it is first shown. */
  view?: new () => Component;
  music: SoundId;
  /** Called behind the loading screen, for work that would stall the page's first frame. */
  prepare?: () => void;
  /** Called when the page is shown again. */
  onShow?: () => void;
}

/** Each feature registers its own page in its `feature.ts`. */
export const cityPages = {} as Record<EUIName, CityPage>;
