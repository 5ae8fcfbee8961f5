/*
 * Lays out the boss bubble for `BossShowView`, which stays hidden until it is made active. A tap
 * on the screen-wide piece behind the bubble and a tap on the close button both call
 * `doHideTween`, while the container carries a `TouchBlocker` because it lies over that
 * screen-wide piece. The title, the content and `bossParent` start empty; `bossParent` sits at the
 * same height as the shadow, so a figure put there stands on it.
 */
import { panel } from '#bundles/kit/Layout';
import { WHOLE } from '#bundles/kit/places';
import { turningRays } from '#bundles/kit/turningRays';
import { part } from '#bundles/kit/Ui';
import { TouchBlocker } from '#engine/widgets/TouchBlocker';
import { BossShowView } from '#game/city/map/BossShowView';

/**
 * The right-hand column, from -40 to 420 around the bubble's middle. The boss stage ends at -68,
 * so the text clears it by 28. The button and the arrow reuse only `x`, to stay centred under the
 * text.
 */
const TEXT = { x: 190, w: 460 } as const;

/** A boss in a bubble on the world map. Its tail points at the first chapter. */
export const bossShow = panel(BossShowView, (ui) =>
  ui.node(
    { name: 'BossShow', ...WHOLE, active: false },
    ui.tappable({ name: 'BtnClosedScreen', edges: 'all', tap: 'doHideTween' }),
    ui.node(
      {
        name: 'Container',
        node: 'container',
        y: -200,
        w: 920,
        h: 620,
        picture: 'MorvBundle/City/bossBubble',
        with: [part(TouchBlocker)],
      },
      ui.sprite(
        'MorvBundle/City/bossStage',
        { name: 'Boss', x: -248, y: -34, w: 360, h: 480 },
        turningRays(ui, 350, { opacity: 150, speed: 15 }),
        ui.sprite('kit/shadow', { y: -170, w: 290, h: 64 }),
        ui.node({ name: 'Boss', node: 'bossParent', y: -170, w: 290, h: 370 }),
      ),
      ui.sprite('kit/panel/title-red', { y: 296, w: 680, h: 108 }),
      ui.rich('', {
        name: 'Title',
        as: 'title',
        y: 301,
        look: 'title',
        fontSize: 56,
        w: 640,
        maxWidth: 640,
        align: 'center',
      }),
      ui.text('', {
        name: 'Content',
        as: 'content',
        ...TEXT,
        y: 70,
        h: 270,
        fontSize: 42,
        wrap: true,
        overflow: 'shrink',
      }),
      ui.button('map_challenge', {
        name: 'BtnChallenge',
        node: 'btnChallenge',
        tap: 'onTapChallenge',
        x: TEXT.x,
        y: -190,
        w: 430,
        h: 150,
      }),
      ui.sprite('MorvBundle/City/pointer', {
        name: 'Arrow',
        node: 'arrow',
        x: TEXT.x,
        y: -340,
        w: 130,
        h: 130,
        angle: 180,
      }),
      ui.tappable({
        name: 'BtnClose',
        node: 'btnClose',
        tap: 'doHideTween',
        picture: 'kit/close',
        x: 430,
        y: 300,
        w: 92,
        h: 92,
      }),
    ),
  ),
);
