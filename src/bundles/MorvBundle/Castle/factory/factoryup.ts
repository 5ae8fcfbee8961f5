/*
 * Popup for unlocking or upgrading a workshop building: a banner with the house and its product,
 * lines comparing present and next values, and groups of buttons below. Small helpers build the
 * repeated rows and return pieces for the body. The next values join the `nextNodes` list, so the
 * component can hide them together when there is nothing to compare. The groups for upgrading,
 * unlocking and waiting are separate nodes, so each can be shown by itself.
 */
import { type Art, frameAt } from '#bundles/kit/art';
import { guideAnchor } from '#bundles/kit/guideAnchor';
import { panel } from '#bundles/kit/Layout';
import type { LayoutText, TextOptions } from '#bundles/kit/options';
import { popup } from '#bundles/kit/popup';
import type { Ui } from '#bundles/kit/Ui';
import item from '#bundles/MorvBundle/Base/item';
import factoryHouse from '#bundles/MorvBundle/Castle/factory/factoryHouse';
import { trades } from '#bundles/screens/workshop/houses';
import { BANNER_HEIGHT } from '#bundles/screens/workshop/lane';
import { DIAMOND, framedScene, price, shine } from '#bundles/screens/workshop/pieces';
import type { Piece } from '#engine/layout';
import { FactoryUpCmpt } from '#game/castle/workshop/FactoryUpCmpt';

type UpUi = Ui<FactoryUpCmpt>;
/**
 * Options for a text, including the field it binds to. The helpers take these so that each caller
 * names its own field.
 */
type Value = TextOptions<FactoryUpCmpt>;

/**
 * The shine over the speed-up button takes its size from here too.
 */
const BUTTON = { w: 460, h: 120 };
/**
 * Defaults for the values. `change` spreads them first, so the levels can ask for 56 in place of
 * 44.
 */
const FITTED = { overflow: 'none', fontSize: 44 } as const;

/**
 * Picture, house and product panel are separate layers, so the component can change the banner
 * without touching the others. The house is placed by its foot, hence the low y of -204.
 */
const banner = (ui: UpUi): Piece =>
  framedScene(
    ui,
    BANNER_HEIGHT,
    ui.sprite('', { as: 'banner', w: 1080, h: BANNER_HEIGHT }),
    ui.use(factoryHouse, { as: 'house', x: -220, y: -204, scale: 1.16 }),
    ui.sprite(
      'kit/panel/dark',
      { x: 270, y: -20, w: 400, h: 290, opacity: 235 },
      ui.label('proreward', { look: 'gold', fontSize: 44, y: 92, w: 360, h: 60 }),
      ui.use(item, { as: 'itemCmpt', y: -30 }),
    ),
  );

/** A value now and, where an upgrade is possible, after it. */
const change = (ui: UpUi, before: Value, after: Value): Piece[] => [
  ui.text('', { ...FITTED, ...before }),
  ui.row(
    { nodeIn: 'nextNodes', gapX: 18 },
    ui.sprite('kit/icon/arrow', { w: 40, h: 40, angle: 90, color: '#7fe060' }),
    ui.text('', { ...FITTED, look: 'good', ...after }),
  ),
];

/**
 * The caption grows and pushes the values to the right edge. A line takes any number of them,
 * because `change` gives two pieces and the production time adds a unit.
 */
const line = (ui: UpUi, icon: Art, caption: LayoutText, ...values: Piece[]): Piece =>
  ui.row(
    { picture: 'kit/panel/row', w: 880, h: 104, gapX: 18, paddingLeft: 24, paddingRight: 36 },
    ui.sprite(icon, { w: 68, h: 68 }),
    ui.label(caption, { fontSize: 40, grow: 1, align: 'left' }),
    ...values,
  );

/**
 * Returns a list to spread into a button with an empty caption of its own. The size comes after
 * the cost here, so the price stays at 40 whatever the caller passes.
 */
const pricedButton = (ui: UpUi, caption: LayoutText, cost: Value): Piece[] => [
  ui.label(caption, { look: 'title', fontSize: 46, x: -84, y: 5, w: 236, h: 80 }),
  price(ui, DIAMOND, { ...cost, fontSize: 40 }, { x: 126, y: 5 }),
];

/**
 * The frames passed at the end follow the order of `trades`, while the pictures count from 1:
 * trade 0 gets banner_1. A new trade therefore needs a banner with the next number.
 */
export default panel(
  FactoryUpCmpt,
  (ui) =>
    popup(ui, {
      title: '',
      titleLabel: { as: 'nameLabel' },
      close: 'doClose',
      body: [
        banner(ui),
        ui.label('upgradepre', { nodeIn: 'ctrlNodes', look: 'faint', fontSize: 36 }),
        ui.row(
          { gapX: 18, h: 70 },
          ...change(ui, { as: 'oldLevel', fontSize: 56 }, { as: 'newLevel', fontSize: 56 }),
        ),
        line(
          ui,
          'ui/Workshop/clock',
          'protime',
          ...change(ui, { as: 'oldTime' }, { as: 'newTime' }),
          ui.label('minute', { look: 'faint', overflow: 'none', fontSize: 34 }),
        ),
        line(ui, 'ui/Workshop/crate', 'savemax', ...change(ui, { as: 'oldLimit' }, { as: 'newLimit' })),
        ui.column(
          { node: 'bottomGroup', gapY: 24 },
          line(ui, 'ui/Workshop/hammer', 'uptime', ui.text('', { as: 'upgradeTime', ...FITTED })),
          ui.row(
            { gapX: 8 },
            ui.label('consumption', { overflow: 'none', fontSize: 40 }),
            price(ui, DIAMOND, { as: 'upgradeComs', fontSize: 44 }),
          ),
          ui.button('upgrade', { node: 'upgradeButton', ...BUTTON, tone: 'green', tap: 'onUpgrade' }),
        ),
        ui.column(
          { node: 'unlockGroup' },
          ui.button(
            '',
            { node: 'unlockButton', ...BUTTON, tap: 'onUnlock', with: [guideAnchor('4001', 4)] },
            ...pricedButton(ui, 'unlock', { as: 'unlockComs' }),
          ),
        ),
        ui.text('', { as: 'unlockDesc', look: 'bad', fontSize: 42 }),
        ui.column(
          { node: 'kuangNode', picture: 'kit/panel/inset', w: 880, padding: 28, gapY: 16 },
          ui.text('', { as: 'upTime', look: 'light', bitmap: true, fontSize: 44, wrap: false }),
          ui.button(
            '',
            { node: 'upgradeSpeedUpBtn', ...BUTTON, tone: 'blue', tap: 'onSpeedUp' },
            shine(ui, BUTTON.w, BUTTON.h, { as: 'sao' }),
            ...pricedButton(ui, 'workshop_speedUp', { as: 'upSpeedCostLabel' }),
          ),
        ),
      ],
    }),
  () => ({ banners: trades.map((_, i) => frameAt(`ui/Workshop/banner_${i + 1}`)) }),
);
