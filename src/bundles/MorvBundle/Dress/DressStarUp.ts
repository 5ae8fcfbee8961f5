/*
 * Builds the screen for raising a dress's stars: a figure over turning rays, two rows of stars,
 * two skill plaques with an arrow between them, and a prop strip and button below. The same two
 * helpers run once for each side, so the halves differ only in position, colour and node names. It
 * uses bare with no component class, so code that fills it in has to find the nodes by name.
 */
import { PALE, RISEN } from '#bundles/kit/colors';
import { bare } from '#bundles/kit/Layout';
import { popup } from '#bundles/kit/popup';
import { fitted } from '#bundles/kit/texts';
import { turningRays } from '#bundles/kit/turningRays';
import type { BareUi } from '#bundles/kit/Ui';
import { nextArrow } from '#bundles/screens/equip/pieces';
import { sparks, standing } from '#bundles/screens/fashion/pieces';
import type { Piece } from '#engine/layout';
import { STARS } from '#game/hero/fashion/fashionRules';

/**
 * Serves both as the key into COLUMN and as a piece of node names, so changing a value also
 * renames nodes such as SkillLeft.
 */
type Side = 'Left' | 'Right';

/**
 * Shared by stars and plaques, which have different parents, to keep them lined up. A 410 wide
 * plaque at -232 ends at -27 and the other starts at 27, so the 84 wide arrow overlaps both.
 */
const COLUMN = { Left: -232, Right: 232 };

/**
 * Star 3 sits on the column's centre and the step is 66, so star 1 on the left lands at -232 - 132
 * = -364. The inner stars on the left all carry the name StarLeft_1, so there only the holder
 * StarsLeft_n tells them apart.
 */
const stars = (ui: BareUi, side: Side): Piece[] =>
  STARS.map((n) =>
    ui.sprite(
      'kit/star/empty',
      { name: `Stars${side}_${n}`, x: COLUMN[side] + (n - 3) * 66, w: 60, h: 60 },
      ui.sprite('kit/star', { name: `Star${side}_${side === 'Left' ? 1 : n}`, w: 60, h: 60 }),
    ),
  );

function column(ui: BareUi, side: Side): Piece[] {
  const color = side === 'Right' ? RISEN : '#ffffff';
  const x = COLUMN[side];
  // Skill and LevelNum occur in both columns and must be looked up through SkillLeft or
  // SkillRight. The heading is a sibling of the plaque, not its child, and so needs the column's x
  // again.
  return [
    ui.node(
      { name: `Skill${side}`, picture: 'ui/Dress/plaque', x, w: 410, h: 520 },
      ui.text('', { name: `Label${side}`, ...fitted(370, 84, 32), wrap: true, color: PALE, y: 138 }),
      ui.sprite('ui/Dress/socket', { x: -80, y: 20, w: 130, h: 130 }),
      ui.sprite('', { name: 'Skill', x: -80, y: 20, w: 92, h: 92 }),
      ui.sprite('kit/icon/help', { x: -32, y: -26, w: 40, h: 40 }),
      ui.text('', { name: 'LevelNum', ...fitted(170, 60, 44), look: 'gold', x: 90, y: 20 }),
      ui.text('', { name: `Label${side}1`, ...fitted(360, 170, 32), wrap: true, color, y: -150 }),
    ),
    ui.text('', { name: side.toLowerCase(), ...fitted(370, 60, 46), color, x, y: 208 }),
  ];
}

const paymentChoice = (ui: BareUi): Piece =>
  popup(ui, {
    name: 'confirm',
    title: '',
    close: true,
    closeName: 'closeBtn',
    w: 800,
    body: ui.text('', { name: 'tips', fontSize: 38 }),
    footer: ['firstBtn', 'secondBtn'].map((name) =>
      ui.tappable({ name, picture: 'kit/frame/1', w: 154, h: 154 }),
    ),
  });

/**
 * The button and the maxLevel label share y -640, so only one of them can be read at a time. The
 * payment popup comes last and stays inactive until it is asked for.
 */
export default bare((ui) =>
  popup(
    ui,
    { h: 1500, close: true },
    ui.node({ name: 'ribbon', picture: 'kit/panel/title', y: 746, w: 560, h: 106 }),
    ui.text('', { name: 'titleLabel', ...fitted(500, 90, 54), look: 'title', y: 751 }),
    turningRays(ui, 480, { y: 470, speed: 10 }),
    ui.node({ name: 'figure', y: 290 }, ui.sprite('kit/shadow', { w: 220, h: 40, y: 12 }), standing(ui, 380)),
    ui.node({ name: 'DressStars', y: 226 }, ...stars(ui, 'Left'), ...stars(ui, 'Right')),
    ui.node(
      { name: 'DressSkillBg', y: -84 },
      ...column(ui, 'Left'),
      ...column(ui, 'Right'),
      nextArrow(ui, { w: 84, h: 84 }),
    ),
    ui.node(
      { name: 'TitleBg', picture: 'kit/panel/inset', y: -462, w: 874, h: 170 },
      ui.text('', { name: 'Label', w: 380, h: 60, fontSize: 38, x: -210 }),
    ),
    ui.node(
      { name: 'TitleBg01', y: -462 },
      ui.node({ name: 'PropLeft', x: 80 }, ui.node({ name: 'PropsIcon', scale: 0.75 })),
      ui.rich('', { name: 'RichTextLeft', x: 280, w: 260, fontSize: 48 }),
    ),
    ui.button('', { name: 'BtnStarUp', tone: 'green', y: -640, w: 420, h: 120, caption: {} }),
    ui.label('maxLevel', { name: 'max', ...fitted(700, 80, 52), look: 'gold', y: -640 }),
    sparks(470),
    ui.use(paymentChoice(ui), { active: false }),
  ),
);
