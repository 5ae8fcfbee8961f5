/*
 * Lays out one banner of the server-wide list: the shared hub banner with a ribbon for the type
 * above it and a strip for the leader below.
 */
import { panel } from '#bundles/kit/Layout';
import { HIDDEN, square } from '#bundles/kit/places';
import { fromLeft, oneLine } from '#bundles/kit/texts';
import playerHead from '#bundles/MorvBundle/acom/playerHead';
import { hubBanner, raceArt } from '#bundles/screens/races/pieces';
import { limitActivityItemBoxKfCmpt } from '#game/events/races/limitActivityItemBoxKfCmpt';

/**
 * The strip's bottom edge is -250 - 110 = -360, exactly the lower edge of the 720-high box, so a
 * taller strip would stick out. duig and duig1 share the same place: the vacant label, and the
 * leader's head, name and value, which start hidden.
 */
export default panel(limitActivityItemBoxKfCmpt, (ui) =>
  ui.node(
    { w: 1000, h: 720 },
    ui.node(
      { name: 'leader', y: -250, w: 940, h: 220, picture: 'MorvBundle/Tasks/strip' },
      ui.sprite(raceArt('cup1'), { x: -370, y: -10, ...square(130) }),
      ui.label('race_vacant', { node: 'duig', y: -10, ...oneLine(400, 44) }),
      ui.node(
        { node: 'duig1', y: -10, ...HIDDEN },
        ui.use(playerHead, { node: 'playerHead', x: -210 }),
        ui.text('', { as: 'playerName', ...fromLeft(-110, 540, 46), y: 30, look: 'light' }),
        ui.text('', { as: 'pfvalue', ...fromLeft(-110, 540, 36), y: -32, look: 'gold' }),
      ),
    ),
    hubBanner(ui, 60),
    ui.node(
      { name: 'ribbon', y: 304, w: 680, h: 90, picture: 'kit/panel/title' },
      ui.text('', { as: 'limittype', y: 4, ...oneLine(620, 42), look: 'title' }),
    ),
  ),
);
