import { CARD } from '#bundles/battle/cards/cardPictures';
import { cardArt, cardBody, cardMark } from '#bundles/battle/cards/pieces';
import { bare } from '#bundles/kit/Layout';

/** A card node for `SkillCardView`; screens embed it with `ui.use`. */
export default bare((ui) =>
  ui.node(
    CARD,
    ui.node(
      { name: 'Container', ...CARD },
      ...cardBody(ui),
      ui.sprite(
        cardArt('veil'),
        { name: 'Lockbg', ...CARD, active: false },
        ui.sprite('kit/icon/lock', { w: 120, h: 120, y: 220 }),
      ),
      ui.text('', { name: 'LockText', look: 'gold', fontSize: 36, w: 290, h: 90, y: 116, active: false }),
      cardMark(ui, 'Front', 'cardRequired', 'kit/button/green'),
      cardMark(ui, 'MutualExclusion', 'cardExcluded', 'kit/button/red'),
    ),
  ),
);
