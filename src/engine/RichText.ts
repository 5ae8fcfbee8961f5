import type { Asset } from '#engine/assets';
import type { Color } from '#engine/color';
import { drawn } from '#engine/setting';
import { Widget } from '#engine/Widget';

/**
 * A text with tags: color, outline, size, b, i, u, br and on="method" for taps, closed by their name,
 * by "</c>" or by "</>", or never.
 */
export class RichText extends Widget {
  @drawn string = '';
  @drawn fontSize = 36;
  /** Distance between lines; 0 follows the size of the letters. */
  @drawn lineHeight = 0;
  /** Where no tag says otherwise. */
  @drawn color: Color = '#ffffff';
  /** Lines break at this width; 0 leaves them whole. */
  @drawn maxWidth = 0;
  @drawn align: 'left' | 'center' | 'right' = 'left';
  @drawn font: Asset | null = null;
  @drawn useSystemFont = true;
  @drawn fontFamily = '';
}
