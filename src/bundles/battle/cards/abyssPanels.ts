import { CARD } from '#bundles/battle/cards/cardPictures';
import { cardArt, cardFace } from '#bundles/battle/cards/pieces';
import { type BareUi, hudArt, numbered, square } from '#bundles/battle/hud/pieces';
import { looping, once } from '#bundles/battle/wall/motion';
import type { Piece } from '#engine/layout';
import { ready } from '#main/lang/TextKey';

const BUTTON = { name: 'BtnOK', w: 420, h: 130, size: 54 } as const;
/** Four cards side by side fit the screen at this scale. */
const HAND_SCALE = 0.765;
const HAND_PITCH = 346;

/** The affixes of the coming abyss layer, each on a tablet that drops into place. */
export function affixCardShow(ui: BareUi): Piece {
  const tablet = (name: string, i: number) => {
    const wait = Array<number>(i * 2).fill(0);
    const arrive = once(0.06 * (wait.length + 3), { scale: [...wait, 0, 0.8, 1.08, 1] });
    return ui.sprite(
      cardArt('tablet'),
      { name, w: 900, h: 200, y: -226 * i, with: [arrive] },
      ui.node(
        { name: 'Item01', x: -340, y: 4 },
        ui.sprite('kit/glow', {
          ...square(260),
          color: '#ff4f8a',
          with: [looping(1.6, { opacity: [120, 220, 120] })],
        }),
        ui.sprite(
          'kit/frame/6',
          { name: 'Icon', ...square(140) },
          ui.sprite('', { name: 'Sprite', ...square(108) }),
        ),
        ui.sprite('', { name: 'Flag', ...square(62), x: 56, y: -48 }),
      ),
      ui.text('', {
        name: 'AffixName',
        look: 'gold',
        fontSize: 48,
        w: 650,
        x: -230,
        y: 46,
        anchor: [0, 0.5],
      }),
      ui.text('', {
        name: 'AffixDesc',
        look: 'light',
        outlineWidth: 0,
        fontSize: 36,
        w: 650,
        h: 96,
        x: -230,
        y: -30,
        anchor: [0, 0.5],
      }),
    );
  };
  return ui.node(
    { name: 'AffixCardShow', w: 1080, h: 0, active: false },
    ui.sprite(cardArt('omen'), { w: 980, h: 110, y: 310 }),
    ui.text('', { name: 'Title', look: 'title', fontSize: 46, w: 860, h: 80, y: 312, wrap: false }),
    ui.node({ name: 'Content', y: 120 }, ...numbered('AffixCard', 3).map(tablet)),
    ui.button(ready(' '), { ...BUTTON, y: -560, caption: { name: 'TitleLabel' } }),
  );
}

/** Four cards, of which the player takes two. */
export function abyssCardSelect(ui: BareUi): Piece {
  const card = (name: string, i: number): Piece => {
    const face = cardFace(ui, { name, x: (i - 1.5) * HAND_PITCH });
    const selected = ui.sprite(
      cardArt('selected'),
      { name: 'FrameSelected', ...CARD, active: false },
      ui.sprite('kit/stamp/done', { ...square(130), y: -330 }),
    );
    return { ...face, children: [...face.children, selected] };
  };
  const { w, h } = BUTTON;
  const confirm = ui.button('abyss_takeCards', { ...BUTTON, tone: 'green', y: -452 });
  const waiting = ui.sprite('kit/button/grey', { name: 'Waiting', w, h });
  return ui.node(
    { name: 'AbyssCardSelect', w: 1080, h: 0, active: false },
    ui.text('', { name: 'NoteLabel', look: 'title', fontSize: 54, w: 980, h: 80, y: 360, wrap: false }),
    ui.node({ name: 'CardList', y: 10, scale: HAND_SCALE }, ...numbered('CardItemEx', 4).map(card)),
    ui.sprite(hudArt('glass'), { w: 720, h: 60, y: -338 }),
    ui.text('', { name: 'CountLabel', look: 'gold', fontSize: 36, w: 680, h: 56, y: -338, wrap: false }),
    { ...confirm, children: [waiting, ...confirm.children] },
  );
}
