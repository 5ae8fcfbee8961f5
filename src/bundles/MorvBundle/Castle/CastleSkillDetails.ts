/*
 * Builds the castle's skill detail screen: a header with icon and description, two tabs with a
 * page each, an upgrade effect and two full-screen notes. It is a bare layout with no component
 * bound, so code that drives it has to find its nodes by `name`, and renaming one breaks that
 * lookup. Several nodes are called `Label`, so they can be told apart only through their parents.
 * The pages, notes and effects overlap, and `active` decides what shows at the start.
 */
import { starBurst } from '#bundles/battle/cards/pieces';
import { once } from '#bundles/battle/wall/motion';
import { guideAnchor } from '#bundles/kit/guideAnchor';
import { bare } from '#bundles/kit/Layout';
import { FROM_LEFT, WHOLE } from '#bundles/kit/places';
import { fitted } from '#bundles/kit/texts';
import { turningRays } from '#bundles/kit/turningRays';
import { type BareUi, part } from '#bundles/kit/Ui';
import skillCard from '#bundles/MorvBundle/Castle/skill/SkillCard';
import skillBaseAttr from '#bundles/MorvBundle/Castle/skillBaseAttr';
import skillCell from '#bundles/MorvBundle/Castle/skillCell';
import { HEADER } from '#bundles/screens/castle/pictures';
import { bookArt, veil } from '#bundles/screens/castle/pieces';
import type { Piece } from '#engine/layout';
import { TouchBlocker } from '#engine/widgets/TouchBlocker';

/**
 * Centred, so its edges lie at y 860 and -860; the heights below are measured from that centre.
 */
const PANEL = { w: 980, h: 1720 };
/**
 * Shared with the upgrade effect, which stands outside the panel and must still land on the
 * header's icon.
 */
const HEADER_Y = 680;
/**
 * Relative to the header. The rays, the frame and the icon all use it, so they move together.
 */
const ICON = { x: -306, y: 0 };
/** Covers the description, from the icon on. */
const GAINS = { w: 604, h: 176, x: 434, y: -40 };
/**
 * Both pages take this same place, from y 407 down to -805, just under the tabs, so only one
 * should be active at a time.
 */
const PAGE = { w: 900, h: 1212, y: -199 };
/**
 * Centred at x -230 and 230, two tabs leave a gap of 20 and together span 900, the width of a
 * page.
 */
const TAB = { w: 440, h: 88 };

/**
 * The rays come first so that they turn behind the frame and icon. In `skillIcon` the `y` after
 * the spread replaces the one from `ICON`, which lifts the picture by 2 inside its frame.
 */
const top = (ui: BareUi) =>
  ui.sprite(
    'ui/Skill/bg4',
    { name: 'top', ...HEADER, y: HEADER_Y },
    turningRays(ui, 280, ICON),
    ui.sprite('kit/frame/7', { ...ICON, w: 208, h: 208 }),
    ui.sprite('', { name: 'skillIcon', ...ICON, y: 2, w: 184, h: 184 }),
    ui.sprite(bookArt('stud'), { x: -396, y: 92, w: 76, h: 76 }),
    ui.sprite('', { name: 'seriesIcon', x: -396, y: 92, w: 54, h: 54 }),
    ui.sprite(
      'kit/pill',
      { name: 'level', x: ICON.x, y: -100, w: 170, h: 60 },
      ui.text('', { name: 'Label', look: 'gold', fontSize: 42, w: 150, h: 56 }),
    ),
    ui.text('', {
      name: 'skillName',
      look: 'title',
      fontSize: 60,
      w: 560,
      h: 84,
      x: -160,
      y: 84,
      anchor: FROM_LEFT,
    }),
    ui.sprite(
      bookArt('glass'),
      { name: 'skillDesc', w: 596, h: 150, x: 128, y: -48 },
      ui.text('', {
        name: 'Label',
        color: '#ffffff',
        fontSize: 30,
        w: 556,
        h: 100,
        y: 16,
        align: 'left',
        wrap: true,
      }),
      ui.button('skillDesc', { name: 'descBtn', tone: 'blue', w: 210, h: 68, size: 32, x: 186, y: -64 }),
    ),
  );

/**
 * The gold plate has the tab's full size and covers the tan one when active, so choosing a tab
 * means switching `choose`. The built-in press transition is off.
 */
const tab = (ui: BareUi, name: string, x: number, isChosen: boolean) =>
  ui.tappable(
    { name, picture: 'kit/button/tan', ...TAB, x, transition: 'none' },
    ui.sprite('kit/button/gold', { name: 'choose', ...TAB, active: isChosen }),
    ui.text('', { name: 'Label', look: 'title', fontSize: 40, w: 400, h: 70, y: 4 }),
  );

/**
 * The caption and the costs are anchored at their left ends, so they grow to the right from a
 * fixed edge. `maxLevel` and `lockLabel` lie across the same bar as the costs and the button, and
 * stay blank until they get a text.
 */
const bottom = (ui: BareUi) =>
  ui.node(
    { name: 'bottomNode', w: PAGE.w, h: 244 },
    ui.sprite('kit/panel/dark', { w: PAGE.w, h: 250, y: -4 }),
    ui.text('', {
      name: 'caption',
      color: '#d9d0f5',
      fontSize: 30,
      w: 260,
      h: 44,
      x: -368,
      y: 88,
      anchor: FROM_LEFT,
    }),
    ui.tappable({ name: 'icon', picture: bookArt('scroll'), w: 48, h: 48, x: -402, y: 88 }),
    ui.row({ name: 'costs', x: -370, y: 2, h: 120, gapX: 130, anchor: FROM_LEFT }),
    ui.button('', {
      name: 'upgradeBtn',
      tone: 'green',
      w: 340,
      h: 144,
      x: 250,
      caption: {},
      with: [guideAnchor('1005', 2)],
    }),
    ui.text('', { name: 'maxLevel', look: 'gold', fontSize: 46, w: 860, h: 90 }),
    ui.text('', { name: 'lockLabel', look: 'red', fontSize: 54, w: 700, h: 90 }),
  );

/**
 * The upgrade bar is part of this page's column, so it disappears together with the page.
 */
const mainTab = (ui: BareUi) =>
  ui.column(
    { name: 'pannel1', ...PAGE, gapY: 20 },
    ui.grid({ name: 'attributes', w: PAGE.w, columns: 2, gapX: 20, gapY: 14 }),
    ui.scroll({
      name: 'effects',
      picture: 'kit/panel/inset',
      w: PAGE.w,
      flow: { gapY: 12, paddingTop: 20, paddingBottom: 20 },
    }),
    bottom(ui),
  );

/**
 * Inactive at first, in step with the second tab, which starts unchosen.
 */
const cardTab = (ui: BareUi) =>
  ui.column(
    { name: 'pannel2', ...PAGE, gapY: 16, active: false },
    ui.scroll({
      name: 'cards',
      picture: 'kit/panel/dark',
      w: PAGE.w,
      columns: 3,
      flow: { gapY: 44, paddingTop: 50, paddingBottom: 40 },
    }),
    ui.text('', { name: 'note', look: 'faint', fontSize: 30 }),
  );

/** A text over the whole screen, which a touch on the node `closer` hides. */
const note = (ui: BareUi, name: string, closer: string, y: number): Piece =>
  ui.node(
    { name, ...WHOLE, active: false },
    ui.node({ name: closer, ...WHOLE }),
    ui.column(
      { name: 'plate', picture: 'kit/panel/dark', w: 860, y, padding: 44 },
      ui.text('', { name: 'Label', color: '#ffffff', fontSize: 38 }),
    ),
  );

/**
 * Centred on the header's icon: `ICON.x` and `HEADER_Y` are enough because `ICON.y` is 0. From
 * there the gains plate's x of 434 lands at -306 + 434 = 128, the centre of the description it
 * covers. The sigil and the plate both end at opacity 0, so neither remains visible after its clip
 * has run.
 */
const upgradeEffect = (ui: BareUi) =>
  ui.node(
    { name: 'EffectNode', x: ICON.x, y: HEADER_Y },
    ui.sprite(bookArt('sigil'), {
      name: 'magic_img_5',
      w: 400,
      h: 400,
      color: '#ffd86a',
      glow: true,
      active: false,
      with: [once(1, { scale: [0.4, 1.1, 1.25, 1.35], angle: [0, -70], opacity: [255, 255, 160, 0] })],
    }),
    ui.use(starBurst(ui), { name: 'fx_shengji_001' }),
    ui.sprite(
      'kit/panel/dark',
      {
        name: 'gains',
        ...GAINS,
        opacity: 0,
        active: false,
        with: [once(3, { opacity: [0, 255, 255, 255, 255, 255, 255, 0] })],
      },
      ui.text('', { name: 'Label', ...fitted(GAINS.w - 40, GAINS.h - 24, 44), look: 'gold', wrap: true }),
    ),
  );

/**
 * Later children are drawn on top: the effect over the panel, and the notes over both. The touch
 * blocker keeps touches on the panel from reaching the veil behind it. The three templates are
 * active themselves but hidden by their inactive parent, so a copy placed elsewhere shows at once;
 * the card carries its scale of 0.82 with it.
 */
export default bare((ui) =>
  ui.node(
    WHOLE,
    veil(ui, 'BackGround'),
    ui.sprite(
      'kit/panel',
      { name: 'bg', ...PANEL, with: [part(TouchBlocker)] },
      top(ui),
      ui.node(
        { name: 'btnList', y: 470 },
        tab(ui, 'button', -230, true),
        tab(ui, 'btnSecretScript', 230, false),
      ),
      mainTab(ui),
      cardTab(ui),
      ui.tappable({ name: 'closeBtn', picture: 'kit/close', w: 92, h: 92, x: 468, y: 848 }),
    ),
    upgradeEffect(ui),
    note(ui, 'panelDesc', 'close', 420),
    note(ui, 'scrollTip', 'mask', -480),
    ui.node(
      { name: 'templates', active: false },
      ui.use(skillBaseAttr, { name: 'skillBaseAttr' }),
      ui.use(skillCell, { name: 'skillCell' }),
      ui.use(skillCard, { name: 'card', scale: 0.82 }),
    ),
  ),
);
