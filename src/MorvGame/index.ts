import '#game/social/notices';
import '#game/states/agreements';
import '#main/player/formulas/LogicFormula';
import type { BundleContent } from '#engine/assets';

/** The game's own code. Features that announce themselves are imported here, so that no bundler drops them. */
const content: BundleContent = {};

export default content;
