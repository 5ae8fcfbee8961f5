/*
 * Lays out the details of a level: its enemies, how much stronger they are in attack and health,
 * and what they drop. LevelDetailView receives the containers for enemies and drops, which are
 * empty here, and the text fields. The stat given to increase picks the icon and both fields, so
 * 'attack' leads to attackCaption and attack.
 */
import { panel } from '#bundles/kit/Layout';
import { popup } from '#bundles/kit/popup';
import type { Ui } from '#bundles/kit/Ui';
import { heading } from '#bundles/screens/city/heading';
import { LevelDetailView } from '#game/city/levels/LevelDetailView';

/** How much stronger the level's monsters are in one respect. */
const increase = (ui: Ui<LevelDetailView>, stat: 'attack' | 'health', name: string, number: string) =>
  ui.node(
    { name, w: 880, h: 84, picture: 'kit/panel/row' },
    ui.sprite(`MorvBundle/City/${stat}`, { x: -386, w: 60, h: 60 }),
    ui.text('', { as: `${stat}Caption`, x: -70, w: 540, h: 60, fontSize: 36, align: 'left', wrap: false }),
    ui.text('', {
      name: number,
      as: stat,
      x: 310,
      w: 210,
      h: 60,
      fontSize: 42,
      look: 'bad',
      align: 'right',
      wrap: false,
    }),
  );

/**
 * The enemy row is scaled by 1.3, so its height of 160 takes up 208 of the panel's 270. Cells put
 * into it grow by the same factor.
 */
export default panel(LevelDetailView, (ui) =>
  popup(ui, {
    title: '',
    titleLabel: { as: 'title' },
    close: 'onClose',
    maskName: 'SpriteSplash',
    body: [
      heading(ui, 'level_enemies'),
      ui.node(
        { w: 880, h: 270, picture: 'kit/panel/dark' },
        ui.row({ name: 'Enemies', node: 'enemyListRoot', y: 4, h: 160, gapX: 30, scale: 1.3 }),
      ),
      increase(ui, 'attack', 'Label01', 'AtkNum'),
      increase(ui, 'health', 'Label02', 'HpNum'),
      heading(ui, 'level_drops'),
      ui.node(
        { w: 880, h: 190, picture: 'kit/panel/inset' },
        ui.scroll({
          name: 'Items',
          list: 'enemyDropRoot',
          w: 856,
          h: 170,
          horizontal: true,
          flow: { gapX: 4 },
        }),
      ),
      ui.text('', { name: 'LevelInfo', as: 'passes', look: 'faint', fontSize: 34, h: 48, wrap: false }),
    ],
  }),
);
