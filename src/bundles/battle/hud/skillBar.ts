/*
 * Builds a column of five skill slots, each a stack of layers at one spot. Frames, icon, bars and
 * count are all present from the start, so the code that binds a slot decides what is seen. It
 * finds them by name, and as both bars call their filling "Bar", the search has to go through
 * PbCooldown or PbDuration.
 */
import { hudArt, numbered } from '#bundles/battle/hud/pieces';
import { square } from '#bundles/kit/places';
import type { BareUi } from '#bundles/kit/Ui';
import type { Piece } from '#engine/layout';

/** The skill slots at the right edge. The bar is moved off the screen when it is bound. */
export function skillBar(ui: BareUi): Piece {
  const padding = { paddingTop: 14, paddingBottom: 18 };
  return ui.node(
    { name: 'CombatUIRight', x: 483 + 18, y: 20, w: 0, h: 0 },
    ui.column(
      { name: 'SkillList', w: 112, picture: hudArt('tray'), gapY: 18, ...padding },
      ...numbered('Skill', 5).map((name) => slot(ui, name)),
    ),
  );
}

function slot(ui: BareUi, name: string): Piece {
  // Shared by badge and number, so the number stays centred on its badge.
  const corner = { x: 30, y: -36 };
  // The order is the stacking: the ready frame covers the plain one, and the cooling shade comes
  // after the icon so that it darkens it. The shade is cropped as a radial dial that starts a
  // quarter turn round.
  return ui.node(
    { name, ...square(98) },
    ui.sprite(hudArt('socket'), square(90)),
    ui.sprite(hudArt('slot'), { name: 'Frame', ...square(98) }),
    ui.sprite(hudArt('slotReady'), { name: 'Ready', ...square(98) }),
    ui.sprite('', { name: 'Icon', ...square(84) }),
    ui.bar(
      { name: 'PbCooldown', ...square(86), picture: undefined },
      ui.sprite(hudArt('cooling'), {
        name: 'Bar',
        ...square(86),
        type: 'filled',
        fillType: 'radial',
        fillStart: 0.25,
      }),
    ),
    ui.bar(
      { name: 'PbDuration', w: 84, h: 14, y: 44, picture: 'kit/life/track' },
      ui.sprite('kit/life/green', { name: 'Bar', w: 78, h: 8, type: 'filled' }),
    ),
    ui.sprite(hudArt('count'), { name: 'CountBadge', w: 38, h: 34, ...corner }),
    ui.text('', { name: 'Label', look: 'gold', outlineWidth: 3, fontSize: 28, bitmap: true, ...corner }),
  );
}
