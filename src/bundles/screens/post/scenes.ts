/** The strips at the top of the mailbox, the notices and the invitations. */
import { form, oval, puff, put, stroke } from '#bundles/art/pen';
import { present } from '#bundles/icons/chests';
import { bell } from '#bundles/icons/city';
import { palette as iconColors } from '#bundles/icons/icon';
import { heart } from '#bundles/icons/signs';
import type { Common } from '#bundles/kit/options';
import type { Ui } from '#bundles/kit/Ui';
import { backdrop, band, dice, type Painting, ridge, stamps, wash } from '#bundles/scenes/backdrop';
import { cottage, TOWN, tower } from '#bundles/scenes/buildings';
import { flame, starField } from '#bundles/scenes/props';
import { flipBook, halo, placer, prop, shown } from '#bundles/scenes/staging';
import { notice, noticeBoard } from '#bundles/screens/guild/drawings';
import { mailBag, postBox, postOwl } from '#bundles/screens/post/drawings';
import { framedStrip, guest } from '#bundles/screens/social/scenes';
import type { Component } from '#engine/Component';
import type { Piece } from '#engine/layout';

/**
 * The height of each strip in the painting's points. The numbers in the scenes below are measured
 * against it, so a new value means placing the things anew.
 */
const HEIGHT = 300;
/**
 * `TOWN` is spread last, so its colour wins where both palettes use the same name.
 */
const palette = { ...iconColors, ...TOWN };
/**
 * Takes positions in the painting's own points, with y downwards: a thing at y 290 stands just
 * above the strip's lower edge.
 */
const place = placer(HEIGHT);

/**
 * A wavy skyline that swings 20 around `top`. With `hills(186, 0)` it is at 186 for x 0 and at 206
 * near x 204. `shift` moves the wave along, so two scenes don't show the same hills.
 */
const hills = (top: number, shift: number) => ridge((x) => top + 20 * Math.sin(x / 130 + shift), HEIGHT);

/**
 * The grass is washed on last and starts at 256, which hides the feet of the tower at 262 and of
 * the cottage at 264, so they seem to stand behind its edge.
 */
const village = (): Painting => [
  wash(['#3f86ee', '#8fd0ff', '#fff0c8'], band(0, HEIGHT)),
  wash('#ffffffb0', puff(330, 64, 84, 26), puff(760, 46, 70, 20), puff(1010, 96, 90, 26)),
  wash('#7cc0c8', hills(186, 0)),
  stamps(tower(38, 130), palette, [[70, 262, 0.8]], 0.8),
  stamps(cottage('tile'), palette, [[220, 264, 0.95]], 0.8),
  wash(['#86d45a', '#4aa348'], band(256, HEIGHT)),
];

/**
 * The owl's wings follow a full sine over phases 0 to 1, so the last frame of the flip book runs
 * into the first without a jump.
 */
export function postRoad<C>(ui: Ui<C>, options: Common<C, Component>): Piece {
  return framedStrip(
    ui,
    options,
    shown(backdrop(0, HEIGHT, village)),
    place([540, 146, 1.2], flipBook(postOwl, 0.9, palette)()),
    place([830, 286, 1.1], prop(postBox, palette)),
    place([970, 290, 1.05], prop(mailBag, palette)),
  );
}

/**
 * The notices follow the board because they hang in front of it, 55 to the left and right of its
 * middle at x 600.
 */
export function townSquare<C>(ui: Ui<C>, options: Common<C, Component>): Piece {
  return framedStrip(
    ui,
    options,
    shown(backdrop(0, HEIGHT, village)),
    place([600, 292, 0.64], prop(noticeBoard, palette)),
    place([545, 170, 0.68], prop(put([0, 0, -5], notice('red', bell)), palette)),
    place([655, 172, 0.68], prop(put([0, 0, 4], notice('blue', heart('rose'))), palette)),
    place([890, 296, 1.05], guest(0, 0)),
  );
}

function clearing(): Painting {
  // Made anew at each painting, so that the rolls start over from seed 5 and the 30 stars keep
  // their places. A roll shared by the module would run on and scatter them differently the next
  // time.
  const roll = dice(5);
  return [
    wash(['#231a66', '#7a44b0', '#ff9c6c'], band(0, HEIGHT)),
    wash('#fff6d0', ...starField(roll, 30, [10, 1070], [10, 150])),
    wash('#58347c', hills(196, 2)),
    wash(['#5c8c58', '#35604c'], band(246, HEIGHT)),
    wash('#ffc45c50', oval(540, 278, 260, 26)),
  ];
}

/**
 * Two logs, each 104 long, crossed at their middle, which is the origin that `campfire` places at
 * (540, 272).
 */
const logs = [-14, 14].map((angle) => put([0, 0, angle], form('wood', stroke('M-52 0 L52 0', 22))));

/**
 * The order makes the fire: the glow lies behind the logs, and the flame burns in front of them
 * from 4 points higher up.
 */
export function campfire<C>(ui: Ui<C>, options: Common<C, Component>): Piece {
  return framedStrip(
    ui,
    options,
    shown(backdrop(0, HEIGHT, clearing)),
    place([540, 220, 3], halo('#ffb347')),
    place([540, 272], prop(logs, palette)),
    place([540, 268, 1.5], flipBook(flame, 0.9)()),
    place([160, 296, 1.05], guest(3, 1.3)),
    place([360, 292, 1.1], guest(0, 0)),
    place([730, 292, 1.1], guest(1, 0.6)),
    place([540, 96, 0.55], prop(heart('rose'), palette)),
    place([900, 236, 1.1], prop(present('red'), palette)),
    place([995, 256, 0.75], prop(present('green', 'red'), palette)),
  );
}
