/*
 * Lays out one selectable wall skill as a row that is tappable over its whole area, with the icon
 * at the left, texts in the middle and a socket at the right. The placed and unowned overlays come
 * before the icon and texts, so they tint the row without covering these.
 */
import { panel } from '#bundles/kit/Layout';
import { FROM_LEFT, square } from '#bundles/kit/places';
import { bookArt } from '#bundles/screens/castle/pieces';
import { wallArt } from '#bundles/screens/wall/pieces';
import { WallSkillSelectItemCmpt } from '#game/castle/wall/skills/WallSkillSelectItemCmpt';

const ROW = { w: 844, h: 172 };
const ICON_X = -332;
const TEXT = { x: -244, w: 540, anchor: FROM_LEFT } as const;
/**
 * Shared by the stud, the tick and the lock, so each mark lands on the stud. The widest, at 88,
 * starts at 314, just past the texts' end at -244 + 540 = 296.
 */
const SOCKET_X = 358;

export default panel(WallSkillSelectItemCmpt, (ui) =>
  ui.tappable(
    { name: 'skill', picture: bookArt('line'), ...ROW, tap: 'onTap' },
    ui.sprite(bookArt('stud'), { ...square(76), x: SOCKET_X, y: 2 }),
    ui.sprite(
      wallArt('placed'),
      { name: 'select', node: 'select', ...ROW },
      ui.sprite('kit/stamp/done', { ...square(88), x: SOCKET_X, y: 2 }),
    ),
    ui.sprite(
      wallArt('unowned'),
      { node: 'lock', ...ROW },
      ui.sprite('kit/icon/lock', { ...square(68), x: SOCKET_X, y: 2 }),
    ),
    ui.sprite('kit/frame/3', { as: 'bg', ...square(142), x: ICON_X, y: 2 }),
    ui.sprite('', { as: 'icon', ...square(122), x: ICON_X, y: 4 }),
    ui.text('', { as: 'nameLabel', look: 'light', fontSize: 40, ...TEXT, h: 52, y: 48 }),
    ui.text('', {
      as: 'effectLabel',
      look: 'light',
      outlineWidth: 3,
      fontSize: 30,
      ...TEXT,
      h: 92,
      y: -22,
      wrap: true,
    }),
  ),
);
