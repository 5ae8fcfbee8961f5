/*
 * Writes a glyph's bonus at one level into its description and dims the row unless that level is
 * the current one. Everything drawn comes from _params, which must be set before start runs;
 * levelup and UnLock change it and draw again.
 */
import type { RichText } from '#engine/widgets/RichText';
import type { Sprite } from '#engine/widgets/Sprite';
import type { Glyph } from '#game/hero/glyphs/glyphRules';
import { showLevelStars } from '#game/hero/glyphs/glyphViews';
import { Caption } from '#main/lang/codeTexts/Caption';
import { textByIndex } from '#main/lang/textByKey';
import { lineupConfig } from '#main/tables/initConfig';
import { UICmpt } from '#main/ui/UICmpt';

/** What a glyph gives at one level. The row of its current level is bright. */
export class LineupUpgradeItemCmpt extends UICmpt {
  declare _params: { level: number; config: Glyph; levelnow: number; unlock: boolean };
  bg: Sprite;
  desc: RichText;
  star: Sprite[];

  override start(): void {
    this.show();
  }

  show(): void {
    const { level, config, levelnow, unlock } = this._params;
    const value = lineupConfig.GetValue(config._id, level);
    // Without a value for this level the description keeps the text it had.
    if (value !== undefined) {
      // A value of 5 becomes +5 and 0 becomes +0, while -3 brings its own sign.
      const signed = `<color=#00ff00>${value >= 0 ? '+' : ''}${value}</color>`;
      // Just the first {X} is replaced, as the pattern is plain text.
      const text = (config.desc || textByIndex(Caption.data)).replace('{X}', signed);
      this.desc.string = `<outline color=black width=3>${text}</outline>`;
    }
    const isCurrent = unlock && level === levelnow;
    this.bg.grayscale = !isCurrent;
    this.bg.node.opacity = isCurrent ? 255 : 170;
    this.showStars();
  }

  showStars(): void {
    showLevelStars(this.star, this._params.level);
  }

  // Nothing calls the members below

  levelup(): void {
    // With levelnow going from 1 to 2, the row of level 1 dims and the row of level 2 turns
    // bright, provided unlock is set.
    this._params.levelnow++;
    this.show();
  }

  UnLock(): void {
    this._params.unlock = true;
    this.show();
  }
}
