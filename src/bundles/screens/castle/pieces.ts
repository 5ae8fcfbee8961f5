/*
 * Lays out the parts that the castle's book pages are built from: a skill book, a round captioned
 * button, a card size and a dimmed backdrop. The functions return pieces without keeping state,
 * and many nodes carry names by which code can fill or switch them. Later children lie over
 * earlier ones, so the order of arguments matters.
 */
import { CARD } from '#bundles/battle/cards/cardPictures';
import { looping } from '#bundles/battle/wall/motion';
import type { Art } from '#bundles/kit/art';
import type { LayoutText, TappableOptions } from '#bundles/kit/options';
import { square, WHOLE, withCaption } from '#bundles/kit/places';
import type { Ui } from '#bundles/kit/Ui';
import { TOME } from '#bundles/screens/castle/pictures';
import type { Component } from '#engine/Component';
import type { Piece, Place } from '#engine/layout';

/**
 * Larger than the cover of 250 by 320, to leave room for the seal at its corner and the study bar
 * beneath it.
 */
export const BOOK = { w: 340, h: 420 };

/**
 * Raises the cover so that it spans -122 to 198, which keeps its foot clear of the study bar,
 * whose upper edge is at -143.
 */
const COVER_Y = 38;
const ICON = { x: 7, y: COVER_Y + 48 };
/**
 * The track behind it adds 8 to both sizes, which leaves a border of 4 around the bar.
 */
const BAR = { x: 22, y: -158, w: 232, h: 30 };

/**
 * The name must match a Castle/book/ key of `pictures`; as a plain string, a misspelt one still
 * compiles.
 */
export const bookArt = (name: string): Art => `MorvBundle/Castle/book/${name}`;

/** The nodes of a `BookNode`. `stand` is what the book stands on. */
export function bookNode<C>(ui: Ui<C>, place: Place = {}, ...stand: Piece[]): Piece {
  const pulse = looping(1.6, { opacity: [120, 220, 120] });
  // The hop starts from y 0, so it hangs on the arrow inside the `up` node, and that node keeps
  // its own y of -92.
  const hop = looping(0.8, { y: [0, 12, 16, 12, 0] });
  // `stand` comes after the glow and before the cover, so the book hides part of it. The lock
  // comes last, over everything else.
  return ui.node(
    { ...BOOK, ...place },
    ui.sprite('kit/glow', {
      name: 'aura',
      w: 420,
      h: 480,
      y: COVER_Y,
      color: '#ffd54a',
      glow: true,
      with: [pulse],
    }),
    ...stand,
    ui.tappable(
      { name: 'bgBtn', ...TOME, y: COVER_Y, transition: 'none' },
      ui.sprite('ui/Book/card4', { name: 'bg', ...TOME }),
      ui.sprite(bookArt('stud'), { w: 72, h: 72, x: -104, y: 2 }),
      ui.sprite('', { name: 'icon', w: 50, h: 50, x: -104, y: 2 }),
    ),
    ui.sprite('', { name: 'skillIcon', ...ICON, w: 130, h: 130 }),
    ui.text('', {
      name: 'skillName',
      x: 7,
      y: COVER_Y - 80,
      w: 170,
      h: 74,
      fontSize: 34,
      lineHeight: 35,
      wrap: true,
    }),
    ui.sprite(
      bookArt('seal'),
      { name: 'seal', x: 112, y: 146, w: 124, h: 124 },
      ui.label('lv:', { color: '#ffd54a', fontSize: 33, w: 70, h: 42, y: 32 }),
    ),
    ui.text('', { name: 'skillLV', look: 'light', x: 112, y: 143, w: 64, h: 50, fontSize: 40 }),
    ui.sprite(
      'kit/bar/track',
      { name: 'studyTrack', x: BAR.x, y: BAR.y, w: BAR.w + 8, h: BAR.h + 8 },
      ui.sprite(bookArt('pages'), { x: -146, y: 4, w: 64, h: 64 }),
    ),
    ui.sprite('ui/Book/bar0', { name: 'studyBar', ...BAR, type: 'filled' }),
    ui.text('', { name: 'barValue', look: 'light', ...BAR, h: 40, fontSize: 30 }),
    ui.node({ name: 'up', x: 130, y: -92 }, ui.sprite(bookArt('up'), { w: 72, h: 72, with: [hop] })),
    ui.sprite(
      'kit/mark',
      { name: 'use', x: -66, y: 180, w: 172, h: 54, angle: 6 },
      ui.label('出战中', { look: 'light', fontSize: 34, w: 152, h: 46, y: 1 }),
    ),
    ui.node(
      { name: 'lockNode', active: false },
      ui.sprite('kit/icon/lock', { ...ICON, w: 96, h: 96 }),
      ui.text('', { name: 'tips', look: 'gold', y: BAR.y, w: 260, h: 46, fontSize: 34 }),
    ),
  );
}

/** A round button of the library. Code sets the label if there is no `text`. */
export function medal<C>(
  ui: Ui<C>,
  icon: string,
  text: LayoutText,
  options: TappableOptions<C>,
  ...marks: Piece[]
): Piece {
  // Options are spread after the default size, so a caller can override it, and marks are drawn
  // over the caption.
  return ui.tappable(
    { ...withCaption(150, 98), ...options },
    ui.sprite(bookArt('medal'), square(150)),
    ui.sprite(bookArt(icon), { w: 108, h: 108, y: 6 }),
    ui.label(text, { name: 'Label', look: 'light', fontSize: 32, w: 216, h: 44, y: -76, wrap: false }),
    ...marks,
  );
}

/** A card face of this scale, for `SkillCardView`. */
export const cardSize = (scale: number) => ({ w: CARD.w * scale, h: CARD.h * scale });

/** The dimmed screen behind a pop-up whose code listens for taps on it. */
export function veil(ui: Ui<Component>, name: string): Piece {
  return ui.tappable({ name, picture: 'kit/dim', transition: 'none', ...WHOLE });
}
