import type { Component } from '#engine/Component';
import type { SoundId } from '#main/core/audio/EmSoundConfig';
import type { EUIName } from '#main/ui/UIConst';

/** A page in the middle of the main screen. */
export interface CityPage {
  /** Its layout in "MorvBundle". */
  prefab: string;
  /** Added to the page when it is first shown. */
  view?: new () => Component;
  music: SoundId;
  /** Runs when the page is shown again. */
  onShow?: () => void;
}

/** The pages by name. Each feature puts its own here; a page that isn't there can't be opened. */
export const cityPages: Partial<Record<EUIName, CityPage>> = {};
