/*
 * Shows the damage statistics of a battle in a closable popup, with three column captions as its
 * header and the ranking rows as its body.
 */
import { rankingRows } from '#bundles/battle/hud/statistics';
import { bare } from '#bundles/kit/Layout';
import { popup } from '#bundles/kit/popup';

/**
 * The captions are placed by hand, so their `x` values must follow the columns of `rankingRows`.
 */
const CAPTION = { look: 'faint', fontSize: 32, w: 170 } as const;

export default bare((ui) =>
  popup(ui, {
    title: 'hud_statistics',
    close: true,
    maskName: 'MaskBg',
    header: ui.node(
      { w: 880, h: 30 },
      ui.label('hud_skill', { ...CAPTION, x: -366 }),
      ui.label('hud_totalDamage', { ...CAPTION, x: -20 }),
      ui.label('hud_perSecond', { ...CAPTION, x: 290 }),
    ),
    body: rankingRows(ui),
  }),
);
