/*
 * Lays out the `BookList` screen in two bands: a library scene with three medals on top, and a
 * tiled board holding the three-column book list beneath it. `LIBRARY_HEIGHT` is both the height
 * of the upper band and the top edge of the lower one, so the two meet whatever its value.
 */
import { entryBadge, redPoint } from '#bundles/kit/itemCell';
import { panel } from '#bundles/kit/Layout';
import { WHOLE } from '#bundles/kit/places';
import { BOOK, bookArt, bookNode, medal } from '#bundles/screens/castle/pieces';
import { LIBRARY_HEIGHT, library } from '#bundles/screens/castle/rooms';
import { BookList } from '#game/castle/book/BookList';

/**
 * Mirrored about the centre of the 1080-wide band: 540 - 420 leaves each medal's centre 120 from
 * its side edge.
 */
const MEDAL_X = 420;
const BADGE = { x: 54, y: 54 };

/**
 * The side posts at x 528 are 40 wide, so they run to 548 and overshoot the 540 edge by 8. The
 * crossbar comes last and starts 16 above the board, which lets it cover the joint between the two
 * bands.
 */
export default panel(BookList, (ui) =>
  ui.node(
    WHOLE,
    ui.node(
      { name: 'topBg', w: 1080, h: LIBRARY_HEIGHT, edges: { top: 0 } },
      library(ui),
      medal(
        ui,
        'research',
        '',
        { name: 'titleBtn', x: -MEDAL_X, y: -170 },
        ui.sprite('kit/icon/lock', { name: 'lock', ...BADGE, w: 56, h: 56 }),
        redPoint(ui, BADGE),
      ),
      medal(
        ui,
        'scripts',
        'bookScripts',
        { name: 'NewMJ', x: MEDAL_X, y: -170, tap: 'openNewMj' },
        entryBadge(ui, { node: 'redMj', ...BADGE }),
      ),
      medal(
        ui,
        'packs',
        'bookPacks',
        { name: 'skillZl', node: 'skillZlBtn', x: MEDAL_X, y: 24, tap: 'openSkillZl' },
        redPoint(ui, { node: 'redPacks', ...BADGE }),
      ),
    ),
    ui.sprite(
      bookArt('board'),
      { name: 'bottomBg', type: 'tiled', w: 1080, h: 1160, edges: { top: LIBRARY_HEIGHT, bottom: 0 } },
      ui.list(
        {
          name: 'bookScroll',
          as: 'list',
          w: 1080,
          h: 1160,
          edges: { top: 0, bottom: 0 },
          columns: 3,
          margin: 16,
          onRender: { method: 'onListRender' },
        },
        bookNode(ui, { name: 'BookNode' }, ui.sprite(bookArt('plank'), { w: BOOK.w + 1, h: 120, y: -162 })),
      ),
      ui.sprite(bookArt('dusk'), { w: 1080, h: 50, edges: { top: 0 } }),
      ...[-1, 1].map((side) =>
        ui.sprite(bookArt('post'), { x: side * 528, w: 40, h: 1160, edges: { top: 0, bottom: 0 } }),
      ),
      ui.sprite(bookArt('post'), { w: 1100, h: 26, edges: { top: -16 } }),
    ),
  ),
);
