/*
 * Registers the castle page with its prefab, view and music when the module is loaded.
 */
import { CastleUI } from '#game/castle/CastleUI';
import { cityPages } from '#game/city/cityPages';
import { EResPath } from '#main/ui/EResPath';
import { EUIName } from '#main/ui/UIConst';

cityPages[EUIName.Castle] = { prefab: EResPath.CastleUI, view: CastleUI, music: 'BGM11' };
