/*
 * Lays out a full screen of outfit skills: the scenery, a stage with three skill slots, a bottom
 * panel that holds one effect row per slot and a scroll view, and a bar with the back button. The
 * slots and the effect rows both come from `SLOTS`, so slot n and row n carry the same number in
 * their names. Most texts and some pictures start empty, and the parts that spread `HIDDEN` wait
 * for code to show them.
 */
import { PALE } from '#bundles/kit/colors';
import { bare } from '#bundles/kit/Layout';
import { FROM_LEFT, HIDDEN, square, WHOLE } from '#bundles/kit/places';
import { withChildren } from '#bundles/kit/slots';
import { fitted } from '#bundles/kit/texts';
import type { BareUi } from '#bundles/kit/Ui';
import { skillSocket } from '#bundles/screens/fashion/pieces';
import { BAR_HEIGHT, ON_STAGE, PODIUM } from '#bundles/screens/fashion/skillPanels';
import { scenery } from '#bundles/screens/fashion/theatre';
import type { Piece } from '#engine/layout';

/** The slots stand in an arc around the outfit. */
const PLACES = [
  [-340, 760],
  [0, 1030],
  [340, 760],
] as const;
/**
 * Side of a slot; the marks above and below it are placed from half of this, 92.
 */
const SLOT = 184;
/**
 * Counted from 1 because the numbers end up in node names; each needs an entry in `PLACES`.
 */
const SLOTS = [1, 2, 3];

const ROW = { w: 1000, h: 196 };
const ICON = { x: -406, size: 140 };
/**
 * The icon spans -476 to -336, so text starting at -316 keeps a gap of 20 beside it.
 */
const LEFT = { anchor: FROM_LEFT, align: 'left', wrap: true, x: -316 } as const;
/**
 * Starts at 370 - 110 = 260, clear of the outfit text, which ends at -316 + 540 = 224.
 */
const BUTTON = { x: 370, w: 220, h: 96 };

/**
 * Every pill has the same node names, so a lookup has to start from the slot or row that owns it.
 * `look` must follow the spread, since `fitted` sets it to light.
 */
const level = (ui: BareUi, y: number): Piece =>
  ui.node(
    { name: 'SkillNum', picture: 'kit/pill', y, w: 116, h: 46 },
    ui.text('', { name: 'NumLabel', ...fitted(100, 40, 30), look: 'gold' }),
  );

/**
 * Builds on the socket and adds the marks over it, later ones on top. Slot 1 reads `PLACES[0]` and
 * so stands at (-340, 760).
 */
function slot(ui: BareUi, n: number): Piece {
  const [x, y] = PLACES[n - 1];
  return withChildren(
    skillSocket(ui, SLOT, { name: `SkillIcon_${n}`, x, y }, { name: 'Skill' }),
    ui.sprite('kit/icon/plus', { name: 'JiaHao', ...square(72), opacity: 150 }),
    level(ui, -SLOT / 2),
    ui.sprite('MorvBundle/Gems/drop', { name: 'Selected', y: SLOT / 2 + 36, ...square(64), ...HIDDEN }),
    ui.node(
      { name: 'Locked' },
      ui.sprite('kit/icon/lock', { ...square(84) }),
      ui.text('', { name: 'LockTips', ...fitted(260, 48, 34), y: -SLOT / 2 - 46 }),
    ),
  );
}

const stage = (ui: BareUi): Piece =>
  ui.node(
    { name: 'topBg', ...ON_STAGE },
    ui.node({ name: 'Shadow', y: PODIUM + 170 }, ui.sprite('', { name: 'DressSD', ...square(320) })),
    ...SLOTS.map((n) => slot(ui, n)),
  );

/**
 * `Skill_1` and `SkillLabel_1` keep their suffix in every row; only `skillNode_1` to `skillNode_3`
 * tell the rows apart.
 */
const effect = (ui: BareUi, n: number): Piece =>
  ui.node(
    { name: `skillNode_${n}`, picture: 'ui/Dress/plaque', ...ROW },
    ui.sprite('ui/Dress/socket', { x: ICON.x, ...square(ICON.size) }),
    ui.node(
      { name: 'Skill_1', x: ICON.x },
      ui.sprite('', { name: 'Skill', ...square(0.7 * ICON.size) }),
      level(ui, -60),
    ),
    ui.text('', { name: 'SkillLabel_1', ...fitted(780, 150, 36), ...LEFT }),
  );

/** The effects of the slots, or the outfits for one of them. */
const panels = (ui: BareUi): Piece =>
  ui.node(
    {
      name: 'bottomBg',
      picture: 'ui/Dress/wardrobe',
      w: 1080,
      h: 866,
      edges: { bottom: BAR_HEIGHT },
    },
    ui.node(
      { name: 'bg' },
      ui.column(
        { name: 'DressSkillContent', w: 1000, gapY: 24 },
        ui.text('', { name: 'TitleLabel', fontSize: 44, look: 'gold' }),
        ...SLOTS.map((n) => effect(ui, n)),
      ),
      ui.scroll({ name: 'scroll', w: 1040, h: 828, y: -3, flow: { gapY: 18, paddingTop: 20 }, ...HIDDEN }),
    ),
  );

/**
 * Both buttons take the same place, so only one can usefully be active at a time.
 */
const outfit = (ui: BareUi): Piece =>
  ui.node(
    { name: 'DressSkillItem', picture: 'ui/Dress/plaque', ...ROW, ...HIDDEN },
    withChildren(
      skillSocket(ui, ICON.size, { name: 'SkillIcon', x: ICON.x }, { name: 'Skill' }),
      level(ui, -60),
    ),
    ui.text('', { name: 'SkillLabel', ...fitted(540, 150, 34), ...LEFT, color: PALE }),
    ui.button('', { name: 'BtnEquip', tone: 'green', ...BUTTON, caption: { name: 'TitleLabel' } }),
    ui.button('', { name: 'unEquipBtn', tone: 'red', ...BUTTON, caption: {} }),
  );

export default bare((ui) =>
  ui.node(
    WHOLE,
    ...scenery(ui),
    stage(ui),
    panels(ui),
    outfit(ui),
    ui.node(
      { picture: 'MorvBundle/Sprite/Tab/bar', w: 1080, h: BAR_HEIGHT, edges: { bottom: 0 } },
      ui.tappable({ name: 'BtnBack', picture: 'ui/Dress/back', x: -436, w: 150, h: 110 }),
    ),
  ),
);
