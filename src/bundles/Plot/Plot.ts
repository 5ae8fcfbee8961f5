/*
 * Lays out the opening story on a full screen: two drawn scenes, a dark gradient over their foot,
 * the story text and a skip button. Both scenes sit in the Cards node, which carries the Cover
 * widget, while the text and button stay outside it. No component class is given, so the nodes can
 * be found by their names alone.
 */
import { bare } from '#bundles/kit/Layout';
import { part } from '#bundles/kit/Ui';
import { darkTide } from '#bundles/Plot/darkTide';
import { eveningTown } from '#bundles/Plot/eveningTown';
import { shown } from '#bundles/scenes/staging';
import { Cover } from '#engine/widgets/Cover';

/**
 * The gradient depends on this height: centred at -760 and 640 high, it reaches from -440 down to
 * -1080, the bottom of a 2160 screen.
 */
const SCREEN = { w: 1080, h: 2160 } as const;

/** Two scenes, with the story's text over their dark foot. */
export default bare((ui) =>
  ui.node(
    { ...SCREEN, edges: 'all' },
    ui.sprite('kit/shade', { edges: 'all', color: '#0d0820' }),
    ui.node(
      { name: 'Cards', ...SCREEN, with: [part(Cover)] },
      ui.node({ name: 'Image01' }, ...eveningTown()),
      ui.node({ name: 'Image02' }, ...darkTide()),
      ui.node(
        { y: -760 },
        shown({
          width: 1080,
          height: 640,
          layers: [{ radius: 0, fill: ['#0d082000', '#0d0820d8', '#0d0820f0', '#0d0820'] }],
        }),
      ),
    ),
    ui.text('', {
      name: 'Content',
      w: 900,
      h: 270,
      edges: { centerX: 0, bottom: 120 },
      look: 'light',
      color: '#fff3d9',
      fontSize: 58,
      lineHeight: 84,
      align: 'left',
      verticalAlign: 'top',
      wrap: true,
    }),
    ui.tappable(
      { name: 'BtnSkip', w: 220, h: 88, picture: 'kit/pill', edges: { right: 40, top: 70 } },
      ui.label('plot_skip', { look: 'light', fontSize: 42, w: 190, h: 70, wrap: false }),
    ),
  ),
);
