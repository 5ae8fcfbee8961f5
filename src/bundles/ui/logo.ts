/*
 * Draws the logo as a crest with the name in large letters over its lower edge. The crest is a
 * list of shapes around the origin, painted in order, so the shield covers the crossed weapons and
 * the ribbon covers the shield. Both languages are built on import from the same crest and differ
 * only in text and letter size.
 */
import {
  both,
  type Drawing,
  flat,
  form,
  line,
  lit,
  oval,
  pictureOf,
  put,
  star,
  stroke,
  trim,
  whole,
} from '#bundles/art/pen';
import type { Layer, Picture } from '#engine/Picture';

/**
 * Sets the frame and the height of the name, but does not scale the crest, whose coordinates are
 * fixed.
 */
export const LOGO_SIZE = { w: 900, h: 480 } as const;

/**
 * Drawn upright around the origin, like the staff; the crest tilts and enlarges both.
 */
const sword: Drawing = [
  form('steel+', whole('M0 -290 L24 -252 L20 150 L0 150')),
  flat('steel', 'M0 -286 L22 -251 L18 150 L0 150Z'),
  form('leather', stroke('M0 160 L0 226', 22)),
  form('gold', stroke('M-50 146 Q0 166 50 146', 20)),
  form('gold', oval(0, 236, 18)),
];

const staff: Drawing = [
  form('wood', stroke('M0 244 L0 -210', 17, 24)),
  form('#6ff0ff', oval(0, -256, 32)),
  lit('#c8ffff', oval(-2, -258, 21)),
  flat('white', star(-3, -259, 22, 4, 0.3)),
  form('gold', stroke('M-32 -292 C-68 -252 -36 -212 0 -212 C36 -212 60 -246 42 -280', 3, 24, 24, 3)),
];

/** A shield with battlements over a crossed sword and staff, and a ribbon for the name. */
const crest: Drawing = [
  put([0, -10, -56, 1.2], staff),
  put([0, -10, 56, 1.2], sword),
  form('gold', whole('M0 -222 L38 -222 L38 -184 L84 -184 L84 -216 L166 -206 L172 20 Q160 156 0 232')),
  form('#4672f0', whole('M0 -160 L146 -160 L149 18 Q138 140 0 206')),
  trim('gold', star(0, -131, 25, 4, 0.4)),
  trim('gold', star(0, 156, 28, 4, 0.4)),
  both(
    form('#b82c48', 'M320 -40 L440 -28 L402 40 L444 112 L320 104Z'),
    trim('#6e1c40', 'M320 104 L320 60 L372 78Z'),
  ),
  form('#e8434f', whole('M0 -98 Q190 -98 372 -72 L372 80 Q190 110 0 110')),
  line('M-356 -57 Q0 -106 356 -57', 4, 'gold'),
  line('M-356 66 Q0 120 356 66', 4, 'gold'),
];

function logo(text: string, size: number): Picture {
  const { w: width, h: height } = LOGO_SIZE;
  // Puts the origin in the middle: x runs from -450 to 450, y from -240 to 240.
  const frame = { left: -width / 2, top: -height / 2, width, height };
  const picture = pictureOf(crest, { frame, weight: 1.7 });
  const fill = ['#ffffff', '#fff3a6', '#ffd23f', '#ff9a24'];
  // Outline and drop follow the letter size: at 204 they are 13.6 and about 11.3.
  const name: Layer = { text, size, y: height / 2 + 4, fill, outline: size / 15, drop: size / 18 };
  return { ...picture, layers: [...picture.layers, name] };
}

/** The game's logo. The picture name's suffix selects the language. */
export const logos: Readonly<Record<string, Picture>> = {
  logo_cn: logo('守 城', 204),
  logo_en: logo('Wall Guard', 140),
};
