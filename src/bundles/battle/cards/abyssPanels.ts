/*
 * Builds the node trees of two abyss panels: one that announces affixes on tablets and one that
 * offers four cards lying on their sides. Both start inactive, and most texts and icons start
 * empty, so whoever shows a panel has to fill its nodes by name and then activate it. Picture
 * names go through `cardArt`, and sizes come from the same constants the pictures are drawn with.
 * Positions are measured from the parent's centre with y upwards, and later children lie above
 * earlier ones.
 */
import { WIDE_CARD } from '#bundles/battle/cards/cardPictures';
import { cardArt, cardMark } from '#bundles/battle/cards/pieces';
import { hudArt, numbered } from '#bundles/battle/hud/pieces';
import { looping, once } from '#bundles/battle/wall/motion';
import { ink } from '#bundles/kit/colors';
import { square } from '#bundles/kit/places';
import type { BareUi } from '#bundles/kit/Ui';
import type { Piece } from '#engine/layout';
import { ready } from '#main/lang/TextKey';

/**
 * Shared by the buttons of both panels; each adds its own height on the screen and its caption or
 * tone.
 */
const BUTTON = { name: 'BtnOK', w: 420, h: 130, size: 54 } as const;

/** The affixes of the coming abyss layer, each on a tablet that drops into place. */
export function affixCardShow(ui: BareUi): Piece {
  const tablet = (name: string, i: number) => {
    const wait = Array<number>(i * 2).fill(0);
    // Every zero in `wait` also lengthens the motion by 0.06, so later tablets start later but pop
    // up at the same pace. For i = 2, four zeros make eight keys over 0.42.
    const arrive = once(0.06 * (wait.length + 3), { scale: [...wait, 0, 0.8, 1.08, 1] });
    // A pitch of 226 leaves 26 between tablets 200 high. The two texts are anchored at their left
    // edge, so they run from -230 to 420 and stay within the tablet's half width of 450.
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
  // The content sits at 120, so the tablets' centres are at 120, -106 and -332. The last one ends
  // at -432, clear of the button, whose top is at -495.
  return ui.node(
    { name: 'AffixCardShow', w: 1080, h: 0, active: false },
    ui.sprite(cardArt('omen'), { w: 980, h: 110, y: 310 }),
    ui.text('', { name: 'Title', look: 'title', fontSize: 46, w: 860, h: 80, y: 312, wrap: false }),
    ui.node({ name: 'Content', y: 120 }, ...numbered('AffixCard', 3).map(tablet)),
    ui.button(ready(' '), { ...BUTTON, y: -560, caption: { name: 'TitleLabel' } }),
  );
}

/** A card that lies on its side: picture and name above the text. */
function wideCard(ui: BareUi, name: string, i: number): Piece {
  const icon = square(104);
  // The school picture, the skill icon and the lock share this spot, so they must move together.
  // Its height of 84 is the middle of the dark band in `wideFrame`.
  const window = { x: -166, y: 84 };
  // Even indexes go left and odd ones right, two to a row: card 3 lands at 264, -240. The child
  // names repeat those of `cardBody`, which is why an empty, inactive `FrameS` is kept although
  // wide cards have no ornate frame.
  return ui.node(
    { name, ...WIDE_CARD, x: i % 2 ? 264 : -264, y: i < 2 ? 126 : -240 },
    ui.sprite(cardArt('wideAura'), { name: 'Aura', ...WIDE_CARD, glow: true, opacity: 150, active: false }),
    ui.sprite(cardArt('wide_basic'), { name: 'Frame', ...WIDE_CARD }),
    ui.sprite('', { name: 'FrameS', active: false }),
    ui.sprite(cardArt('school_1'), { name: 'School', w: 140, h: 128, ...window }),
    ui.node(
      { name: 'SkillIcon', ...window },
      ui.node({ name: 'Icon', ...icon }, ui.sprite('', { name: 'Sprite', ...icon })),
    ),
    ui.node(
      { name: 'Title', x: 70, y: 76 },
      ui.text('', { name: 'Label', look: 'light', fontSize: 40, w: 306, h: 90, wrap: false }),
    ),
    ui.node(
      { name: 'Desc', w: 440, h: 138, y: -64 },
      ui.rich('', { name: 'Label', color: ink, maxWidth: 440, align: 'center' }),
    ),
    ui.sprite(
      cardArt('selected'),
      { name: 'FrameSelected', ...WIDE_CARD, active: false },
      ui.sprite('kit/stamp/done', { ...square(104), x: 214, y: 142 }),
    ),
    ui.sprite(
      '',
      { name: 'tag', w: 200, h: 52, x: 70, y: 154 },
      ui.text('', { name: 'tagName', look: 'light', fontSize: 32, w: 180, h: 48, y: 3, wrap: false }),
    ),
    ui.sprite('kit/icon/lock', { name: 'Lock', ...square(72), ...window, active: false }),
    cardMark(ui, 'New', 'cardNew', 'kit/mark', { x: -190, y: 150, w: 118 }),
    cardMark(ui, 'recommend', 'cardRecommended', 'kit/button/red', { x: -150, y: 156, scale: 0.8 }),
  );
}

/** Four cards, of which the player takes two. */
export function abyssCardSelect(ui: BareUi): Piece {
  const cards = numbered('CardItemEx', 4).map((name, i) => wideCard(ui, name, i));
  const { w, h } = BUTTON;
  const confirm = ui.button('abyss_takeCards', { ...BUTTON, tone: 'green', y: -572 });
  // Becomes the first child of the button below. There it covers the green plate at exactly the
  // same size but stays beneath the button's other children.
  const waiting = ui.sprite('kit/button/grey', { name: 'Waiting', w, h });
  return ui.node(
    { name: 'AbyssCardSelect', w: 1080, h: 0, active: false },
    ui.sprite(cardArt('omen'), { w: 640, h: 110, y: 770 }),
    ui.text('', { name: 'Floor', look: 'title', fontSize: 72, w: 520, h: 96, y: 772, wrap: false }),
    ui.text('', { name: 'NoteLabel', look: 'title', fontSize: 54, w: 980, h: 80, y: 372, wrap: false }),
    ui.node({ name: 'CardList' }, ...cards),
    ui.sprite(hudArt('glass'), { w: 720, h: 60, y: -462 }),
    ui.text('', { name: 'CountLabel', look: 'gold', fontSize: 36, w: 680, h: 56, y: -462, wrap: false }),
    { ...confirm, children: [waiting, ...confirm.children] },
  );
}
