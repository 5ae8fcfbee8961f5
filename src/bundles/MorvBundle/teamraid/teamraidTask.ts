/*
 * Lays out the raid task popup: a list of taskItem rows under a header card with a points text, a
 * progress bar and a chest. The header has two separate taps, onTapReward on its button and
 * onTapPick on the chest. The component given to panel is tied to these pieces by the names in
 * tap, as and node, so a rename here needs the same rename there.
 */
import { looping } from '#bundles/battle/wall/motion';
import { redPoint } from '#bundles/kit/itemCell';
import { panel } from '#bundles/kit/Layout';
import { listPopup } from '#bundles/kit/listPopup';
import { FROM_LEFT, HIDDEN, square } from '#bundles/kit/places';
import { oneLine } from '#bundles/kit/texts';
import { turningRays } from '#bundles/kit/turningRays';
import taskItem from '#bundles/MorvBundle/teamraid/teamraidTaskItem';
import { raidArt } from '#bundles/screens/raid/pictures';
import { TeamraidTaskCmpt } from '#game/modes/raid/tasks/TeamraidTaskCmpt';

/**
 * rewardPop stands beside the header instead of inside it and starts hidden, with an empty
 * rewardList row. The chest's tap area is a 240 square that stays still, because the looping
 * motion sits on the picture inside it.
 */
export default panel(
  TeamraidTaskCmpt,
  (ui) =>
    listPopup(
      ui,
      {
        title: 'teamraidTask',
        close: 'doClose',
        h: 1640,
        list: 'list',
        header: ui.sprite(
          raidArt('duskCard'),
          { w: 880, h: 290 },
          ui.rich('', {
            as: 'pointsLQ',
            look: 'light',
            fontSize: 32,
            w: 580,
            x: -410,
            y: 84,
            anchor: FROM_LEFT,
            align: 'left',
          }),
          ui.bar(
            { name: 'progress', as: 'progress', tone: 'gold', w: 520, h: 52, x: -110, y: 0, progress: 0 },
            ui.text('', { as: 'progressLabel', ...oneLine(300, 32) }),
          ),
          ui.sprite(raidArt('points'), { ...square(84), x: -376 }),
          ui.button('jlyl', { tone: 'blue', w: 320, h: 76, x: -254, y: -86, tap: 'onTapReward' }),
          ui.tappable(
            { ...square(240), x: 304, y: 6, tap: 'onTapPick' },
            turningRays(ui, 280, { glow: true, opacity: 110 }),
            ui.sprite(raidArt('chest'), { ...square(210), with: [looping(1.6, { y: [0, 8, 0] })] }),
            redPoint(ui, { node: 'red', x: 84, y: 80 }),
          ),
        ),
      },
      ui.sprite(
        'kit/panel/dark',
        { name: 'rewardPop', node: 'rewardPop', w: 560, h: 200, x: 160, y: 370, ...HIDDEN },
        ui.row({ node: 'rewardList', gapX: 14, y: 4 }),
      ),
    ),
  () => ({ itemPrefab: taskItem }),
);
