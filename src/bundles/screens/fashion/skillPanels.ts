/** The three panels of the fashion screen that deal with the outfits' skills. */
import { frameAt } from '#bundles/kit/art';
import { PALE } from '#bundles/kit/colors';
import { panel } from '#bundles/kit/Layout';
import { WHOLE } from '#bundles/kit/places';
import { popup } from '#bundles/kit/popup';
import { fitted } from '#bundles/kit/texts';
import type { Ui } from '#bundles/kit/Ui';
import { cornerDot, skillSocket, standing } from '#bundles/screens/fashion/pieces';
import type { Piece } from '#engine/layout';
import { FashionSkillUICmpt } from '#game/hero/fashion/FashionSkillUICmpt';
import { SkinSkillCmpt } from '#game/hero/fashion/SkinSkillCmpt';
import { SkinSkillDescCmpt } from '#game/hero/fashion/SkinSkillDescCmpt';
import { ready } from '#main/lang/TextKey';

/** Heights above the stage's lower edge. */
export const PODIUM = 468;
/**
 * The height of both column headings; plans, slots and plaques hang below it by fixed offsets, so
 * changing it moves both columns together.
 */
const SIDE_TOP = 1120;
const SIDE_X = 452;
/** From the bottom of the screen. */
export const STAGE_BOTTOM = 660;
/** Places a node's origin in the middle of the stage's lower edge. */
export const ON_STAGE = { w: 0, h: 0, edges: { bottom: STAGE_BOTTOM } } as const;
/**
 * The height kept free at the bottom of the screen. The wardrobe panels of both tabs start above
 * it.
 */
export const BAR_HEIGHT = 160;

const NUMBERS = [1, 2, 3] as const;
/**
 * Gives 1036, 938 and 840 for plans 1 to 3. `skillTab` places its dots with the same function, so
 * they follow the buttons.
 */
const planY = (plan: number) => SIDE_TOP - plan * 98 + 14;

/**
 * Builds the plan buttons on the left and the skill slots on the right, bound to `SkinSkillCmpt`.
 * `more` is added last and lies on top; it lets two panels share the layout.
 */
function slotsAndPlans(ui: Ui<SkinSkillCmpt>, ...more: Piece[]): Piece {
  // The slots stand at 1020, 886 and 752. All three share one handler, which can tell them apart
  // by `data`, the slot number as a string. Icons and plus signs go into lists of the component,
  // so the order in which the slots are built matters.
  const slot = (n: number) =>
    ui.tappable(
      {
        name: `SkillIcon_${n}`,
        picture: 'ui/Dress/socket',
        x: SIDE_X,
        y: SIDE_TOP + 34 - n * 134,
        w: 120,
        h: 120,
        tap: 'onTap',
        data: `${n}`,
      },
      ui.sprite('kit/icon/plus', { name: 'add', nodeIn: 'skillAdds', w: 48, h: 48, opacity: 130 }),
      ui.sprite('', { name: 'icon', in: 'skillIcons', w: 86, h: 86 }),
    );
  // The narrow type of `n` lets `planBtn${n}` be checked against the component's fields; a plain
  // number would lose that. The gold picture starts hidden over the dark one and marks the chosen
  // plan when shown.
  const plan = (n: 1 | 2 | 3) =>
    ui.tappable(
      {
        name: `Button_${n}`,
        node: `planBtn${n}`,
        picture: 'kit/button/dark',
        x: -SIDE_X,
        y: planY(n),
        w: 104,
        h: 80,
        tap: 'onTapSelectPlan',
        data: `${n}`,
      },
      ui.sprite('kit/button/gold', { name: 'choose', w: 104, h: 80, active: false }),
      ui.label(ready(n), { ...fitted(80, 60, 44), y: 4 }),
    );
  // The plaques come first, as backgrounds. Their middles differ but their tops agree: 972 + 194
  // and 920 + 246 both give 1166.
  return ui.node(
    { name: 'SkinSkill' },
    ui.node({ picture: 'ui/Dress/plaque', x: -SIDE_X, y: SIDE_TOP - 148, w: 152, h: 388 }),
    ui.node({ picture: 'ui/Dress/plaque', x: SIDE_X, y: SIDE_TOP - 200, w: 156, h: 492 }),
    ui.label('equipPlans', { ...fitted(130, 44, 30), look: 'gold', x: -SIDE_X, y: SIDE_TOP }),
    ui.label('fashionBattleSkills', { ...fitted(134, 44, 30), look: 'gold', x: SIDE_X, y: SIDE_TOP }),
    ...NUMBERS.map(plan),
    ...NUMBERS.map(slot),
    ...more,
  );
}

export const slotPanel = panel(SkinSkillCmpt, (ui) => slotsAndPlans(ui));

/**
 * The help button reaches up to 620 + 36 = 656, just below the slot plaque, which ends at 920 -
 * 246 = 674.
 */
const slotPanelWithTips = panel(SkinSkillCmpt, (ui) =>
  slotsAndPlans(
    ui,
    ui.tappable({
      name: 'Tips',
      picture: 'kit/icon/help',
      x: SIDE_X,
      y: SIDE_TOP - 500,
      w: 72,
      h: 72,
      tap: 'onTapTips',
    }),
  ),
);

/**
 * The row starts inactive and stands outside the `list` scroll. Its texts run from -316 to 224,
 * between the socket's edge at -336 and the button's at 245.
 */
const skillRow = (ui: Ui<FashionSkillUICmpt>): Piece =>
  ui.node(
    { name: 'item', node: 'item', picture: 'ui/Dress/plaque', w: 1000, h: 184, active: false },
    skillSocket(ui, 140, { name: 'skillFrame', x: -406 }, { name: 'skillIcon' }),
    ui.text('', { name: 'skillName', ...fitted(540, 50, 38), look: 'gold', align: 'left', x: -46, y: 48 }),
    ui.text('', { name: 'skillDesc', ...fitted(540, 90, 30), wrap: true, align: 'left', x: -46, y: -26 }),
    ui.text('', { name: 'source', ...fitted(240, 44, 32), color: PALE, x: 360, y: 54 }),
    ui.button(
      '',
      { name: 'btn', x: 360, y: -18, w: 230, h: 92, caption: { name: 'TranslateLabel' } },
      cornerDot(ui),
    ),
  );

/**
 * The dots belong to `FashionSkillUICmpt`, not to the slot panel's component, so they are siblings
 * placed after the panel. Dot 1 lands at (-404, 1070), just inside the upper right corner of plan
 * button 1. The list panel is 866 high and reaches 1026 from the bottom of the screen, well over
 * the stage's edge at 660 but still below the hero's feet at 660 + 468 = 1128. The last argument
 * supplies the frames for the button's states.
 */
export const skillTab = panel(
  FashionSkillUICmpt,
  (ui) =>
    ui.node(
      { name: 'DressSkillUI', ...WHOLE, active: false },
      ui.node(
        { name: 'topBg', ...ON_STAGE },
        ui.node({ name: 'Shadow', y: PODIUM }, standing(ui, 600, { as: 'skin' })),
        ui.use(slotPanelWithTips),
        ...NUMBERS.map((n) =>
          cornerDot(ui, { node: `red${n}`, edges: undefined, x: 48 - SIDE_X, y: planY(n) + 34 }),
        ),
      ),
      ui.node(
        { name: 'bottomBg', picture: 'ui/Dress/wardrobe', w: 1080, h: 866, edges: { bottom: BAR_HEIGHT } },
        ui.scroll({
          name: 'list',
          as: 'list',
          w: 1040,
          h: 828,
          y: -3,
          flow: { gapY: 18, paddingTop: 20, paddingBottom: 16 },
        }),
        ui.text('', { name: 'tips', as: 'tips', ...fitted(900, 160, 38), wrap: true }),
      ),
      skillRow(ui),
    ),
  () => ({
    sf_on: frameAt('kit/button/green'),
    sf_off: frameAt('kit/button/red'),
    sf_hs: frameAt('kit/button/grey'),
  }),
);

/**
 * `Item` starts inactive beside the empty `Content` column and not in it. `SF0` is the picture
 * that the row already has, `SF1` the brighter one, and both have to suit the same 880 by 160
 * sprite.
 */
export const starLevels = panel(
  SkinSkillDescCmpt,
  (ui) =>
    popup(ui, {
      name: 'Tips',
      title: '',
      titleLabel: { as: 'Title' },
      close: 'hide',
      body: [
        ui.column({ name: 'Content', node: 'Content', gapY: 16 }),
        ui.node(
          { name: 'Item', node: 'Item', w: 880, h: 160, active: false },
          ui.sprite(
            'kit/panel/row',
            { name: 'bg', w: 880, h: 160 },
            ui.text('', {
              name: 'level',
              w: 820,
              h: 48,
              fontSize: 38,
              color: '#a64a06',
              align: 'left',
              y: 44,
            }),
          ),
          ui.text('', { name: 'desc', w: 820, h: 84, fontSize: 32, wrap: true, align: 'left', y: -26 }),
        ),
      ],
    }),
  () => ({ SF0: frameAt('kit/panel/row'), SF1: frameAt('ui/Dress/rowNow') }),
);
