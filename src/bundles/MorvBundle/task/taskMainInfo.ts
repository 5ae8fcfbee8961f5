/*
 * Builds the main task popup for TaskMainInfoCmpt. A panel with a wizard states the task, a second
 * panel holds the reward row, and the footer offers skipping and the main action. The reward row
 * starts empty and itemPrefab is what fills it.
 */
import oldWizard from '#bundles/creature/heroes/outfits/oldWizard';
import { redPoint } from '#bundles/kit/itemCell';
import { panel } from '#bundles/kit/Layout';
import { square } from '#bundles/kit/places';
import { popup } from '#bundles/kit/popup';
import item from '#bundles/MorvBundle/Base/item';
import { actor, resized } from '#bundles/scenes/staging';
import { taskIcon } from '#bundles/screens/tasks/page';
import { TaskMainInfoCmpt } from '#game/activity/tasks/TaskMainInfoCmpt';

/**
 * The wizard's node is placed at y -126, 24 above the lower edge of the 300 high panel. The task
 * text spans at most -160 to 400, to the right of him. The action button's caption is bound as
 * btnlabel, so the component can replace the initial goto text.
 */
export default panel(
  TaskMainInfoCmpt,
  (ui) =>
    popup(ui, {
      title: 'task_main',
      close: 'doClose',
      body: [
        ui.node(
          { name: 'quest', w: 880, h: 300, picture: 'MorvBundle/Tasks/track' },
          ui.sprite('kit/glow', { x: -310, ...square(300), opacity: 110 }),
          ui.node({ x: -310, y: -126 }, actor(resized(oldWizard.front, 1.25))),
          ui.rich('', { as: 'info', x: 120, look: 'light', fontSize: 46, align: 'center', maxWidth: 560 }),
          ui.sprite(taskIcon('quest'), { x: 396, y: 116, ...square(110) }),
        ),
        ui.label('task_rewards', { fontSize: 38 }),
        ui.node(
          { name: 'rewards', w: 880, h: 210, picture: 'kit/panel/inset' },
          ui.row({ node: 'list', w: 760, h: 154, gapX: 16, grows: false, fromStart: false }),
        ),
      ],
      footer: [
        ui.button('task_skip', { node: 'gmNode', tap: 'onTapGM', tone: 'grey', w: 220 }),
        ui.button(
          'goto',
          { name: 'action', tap: 'onTap', w: 380, h: 124, caption: { as: 'btnlabel' } },
          redPoint(ui, { node: 'red', x: 178, y: 52 }),
        ),
      ],
    }),
  () => ({ itemPrefab: item }),
);
