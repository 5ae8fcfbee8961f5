/*
 * Lays out how a skill relates to others in three stacked sections: the cards leading to it, the
 * card itself, and the cards it excludes. The card size comes from one scale, and the section
 * heights and connecting lines are derived from that size. Sections reuse the names `CardItem01`,
 * `SkillList` and `BtnAward`, so a lookup must begin at the section node.
 */
import { cardScreen } from '#bundles/battle/cards/pieces';
import { bare } from '#bundles/kit/Layout';
import { ribbon } from '#bundles/kit/popup';
import { turningRays } from '#bundles/kit/turningRays';
import { type BareUi, part } from '#bundles/kit/Ui';
import skillCard from '#bundles/MorvBundle/Castle/skill/SkillCard';
import { bookArt, cardSize } from '#bundles/screens/castle/pieces';
import { TouchBlocker } from '#engine/widgets/TouchBlocker';

const SCALE = 0.82;
const FACE = cardSize(SCALE);
const GAP = 24;
/**
 * Distance between the centres of neighbouring cards. The row of cards and the lines of `route`
 * both depend on it, so they stay aligned when the scale or gap changes.
 */
const PITCH = FACE.w + GAP;
/** The room between two sections, for the lines that join them. */
const LINK = 84;
const WIDTH = 880;
const GOLD = '#ffcf3f';

/**
 * The 0 in the name is fixed, so numbers from 10 up would give `CardItem010`.
 */
const face = (ui: BareUi, n: number) => ui.use(skillCard, { name: `CardItem0${n}`, scale: SCALE });

const faces = (ui: BareUi, y: number) =>
  ui.row({ name: 'SkillList', y, h: FACE.h, gapX: GAP }, ...[1, 2, 3].map((n) => face(ui, n)));

/** Lines down from `count` cards, joined by a bar. */
const route = (ui: BareUi, count: number, y: number) =>
  ui.node(
    { name: `route${count}`, y, active: false },
    ui.sprite('kit/shade', { color: GOLD, w: (count - 1) * PITCH + 8, h: 8 }),
    ...Array.from({ length: count }, (_, i) =>
      ui.sprite('kit/shade', { color: GOLD, w: 8, h: 50, x: (i - (count - 1) / 2) * PITCH, y: 25 }),
    ),
  );

const award = (ui: BareUi) =>
  ui.sprite(
    'PropIcon/item/item_10001',
    { name: 'BtnAward', w: 100, h: 100, x: 380, active: false },
    ui.text('', { name: 'Count', look: 'light', y: -50 }),
  );

/**
 * The bottom edge of the upper cards, whose centre is `LINK / 2` above the middle of their
 * section. A bar at `foot - 42` is therefore halfway down the 84-high link, and its 50-high drops
 * reach 8 up behind the cards, which are added later and cover the ends.
 */
const foot = (LINK - FACE.h) / 2;

/**
 * Both routes are built inactive in the same spot, for two and three cards. With three, the drops
 * stand at -`PITCH`, 0 and `PITCH`; with two, at half a pitch either side. The bar's extra 8 is
 * one drop's width, which makes its ends flush with the outer drops.
 */
export default bare((ui) =>
  cardScreen(
    ui,
    ui.column(
      {
        name: 'Container',
        picture: 'kit/panel/dark',
        w: 960,
        paddingTop: 84,
        paddingBottom: 56,
        with: [part(TouchBlocker)],
      },
      ui.column(
        { name: 'SkillShow', w: WIDTH },
        ui.node(
          { name: 'PreSkill', w: WIDTH, h: FACE.h + LINK },
          route(ui, 2, foot - 42),
          route(ui, 3, foot - 42),
          ui.sprite(bookArt('next'), { w: 60, h: 60, y: foot - 62, angle: -90 }),
          faces(ui, LINK / 2),
        ),
        ui.node({ name: 'TriggerSkill', w: WIDTH, h: FACE.h }, turningRays(ui, 620), face(ui, 1), award(ui)),
        ui.node(
          { name: 'MutualExclusion', w: WIDTH, h: FACE.h + LINK },
          ui.sprite('kit/shade', { color: '#ef5560', w: 760, h: 6, y: FACE.h / 2 }),
          ui.sprite(
            'kit/pill',
            { w: 440, h: 56, y: FACE.h / 2 },
            ui.label('bookExcludes', { look: 'red', fontSize: 30, w: 400, h: 50 }),
          ),
          faces(ui, -LINK / 2),
          award(ui),
        ),
      ),
      ribbon(ui, 'bookTree', { edges: { top: -49 } }),
      ui.sprite('kit/close', { name: 'BtnClose', w: 92, h: 92, edges: { right: -26, top: -36 } }),
    ),
  ),
);
