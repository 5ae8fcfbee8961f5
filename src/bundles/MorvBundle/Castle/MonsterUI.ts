/*
 * Lays out the monster collection: a decorated room with a title ribbon on top, and below it a
 * ledge with two toggles and two lists. Toggles and lists are numbered alike, which ties them
 * together by name. The inactive card at the end is the pattern for the entries of the lists.
 */
import { bare } from '#bundles/kit/Layout';
import { WHOLE } from '#bundles/kit/places';
import { ribbon } from '#bundles/kit/popup';
import type { BareUi } from '#bundles/kit/Ui';
import { MONSTER_CARD } from '#bundles/screens/castle/pictures';
import { BESTIARY_HEIGHT, bestiary } from '#bundles/screens/castle/rooms';

/**
 * Only the first starts checked, in keeping with a group where one is chosen.
 */
const toggle = (ui: BareUi, n: number) =>
  ui.toggle(
    '',
    { name: `Toggle${n}`, w: 400, checked: n === 1 },
    ui.text('', { name: 'TitleLabel', fontSize: 44, w: 360, h: 70, y: 4 }),
  );

/**
 * Both lists fill the same area, and neither is made inactive here, so the choice between them is
 * left to the code that drives the screen.
 */
const cards = (ui: BareUi, n: number) =>
  ui.list({
    name: `ScrollMonster0${n}`,
    w: 1060,
    h: 1080,
    edges: { top: 140, bottom: 20 },
    columns: 3,
    gapX: 22,
    gapY: 28,
    margin: 14,
  });

/** The hidden "mask" is the room that the figure may take. */
const card = (ui: BareUi) =>
  ui.node(
    { name: 'MonsterItem', ...MONSTER_CARD, active: false },
    ui.sprite(
      'ui/MonsterList/card1',
      { name: 'bg', ...MONSTER_CARD },
      ui.sprite('kit/pill', { w: 190, h: 46, y: -116 }),
      ui.text('', { name: 'type', color: '#ffffff', fontSize: 28, w: 166, h: 38, y: -116 }),
    ),
    ui.sprite('kit/shadow', { w: 170, h: 46, y: -60 }),
    ui.node({ name: 'mask', w: 186, h: 200, y: 39, active: false }),
    ui.node({ name: 'MonsterSD' }),
    ui.text('', { name: 'name', fontSize: 44, outlineWidth: 3, w: 292, h: 54, y: -167 }),
    ui.sprite('MorvBundle/Castle/monsters/crown', {
      name: 'crown',
      w: 84,
      h: 84,
      x: -126,
      y: 186,
      angle: 20,
    }),
  );

/**
 * The ledge begins 10 above the room's lower edge and runs 20 past the bottom of the screen, so no
 * seam shows at either end.
 */
export default bare((ui) =>
  ui.node(
    WHOLE,
    ui.node(
      { name: 'topBg', w: 1080, h: BESTIARY_HEIGHT, edges: { top: 0 } },
      bestiary(ui),
      ribbon(ui, '', { w: 600, y: -208, scale: 0.86, picture: 'kit/panel/title-red' }),
    ),
    ui.sprite(
      'MorvBundle/Castle/monsters/ledge',
      { name: 'bottomBg', w: 1120, h: 1260, edges: { top: BESTIARY_HEIGHT - 10, bottom: -20 } },
      ui.toggleGroup({ name: 'ToggleGroup', edges: { top: 28 } }, toggle(ui, 1), toggle(ui, 2)),
      cards(ui, 1),
      cards(ui, 2),
    ),
    card(ui),
  ),
);
