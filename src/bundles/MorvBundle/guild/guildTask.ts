/*
 * Lists guild tasks under a panel of shared activity, where a progress bar has reward boxes above
 * it and threshold figures below.
 */
import { panel } from '#bundles/kit/Layout';
import { listPopup } from '#bundles/kit/listPopup';
import { square } from '#bundles/kit/places';
import item from '#bundles/MorvBundle/Base/item';
import guildTaskItem from '#bundles/MorvBundle/guild/guildTaskItem';
import { inBox } from '#bundles/screens/guild/pieces';
import { GuildTaskCmpt } from '#game/social/guild/work/GuildTaskCmpt';

/**
 * Bar and box row share this centre and width, from -400 to 360, so a box placed by its share of
 * the width lines up with the progress.
 */
const BAR = { x: -20, w: 760 };
/**
 * The labels are made in advance and collected in boxLabels, so a sixth threshold would have no
 * label. They get no x here; the component has to spread them out.
 */
const MOST_BOXES = 5;

export default panel(
  GuildTaskCmpt,
  (ui) =>
    listPopup(ui, {
      title: 'taskDT',
      close: 'doClose',
      h: 1640,
      header: ui.node(
        { name: 'activity', picture: 'kit/panel/dark', w: 880, h: 350 },
        ui.row(
          { y: 122, gapX: 14 },
          ui.sprite('PropIcon/item/item_GActivity', square(64)),
          ui.label('activityV', { look: 'light', fontSize: 38 }),
          ui.text('', { as: 'progressLabel', look: 'gold', fontSize: 46 }),
        ),
        ui.bar({ as: 'progress', picture: 'ui/Guild/track', ...BAR, y: -74, h: 36 }),
        ui.node({ name: 'boxs', node: 'boxs', ...BAR, h: 120, y: 12 }),
        ui.node(
          { name: 'thresholds', x: BAR.x, y: -122 },
          ...Array.from({ length: MOST_BOXES }, () =>
            ui.text('', { in: 'boxLabels', look: 'light', ...inBox(110, 30) }),
          ),
        ),
      ),
      list: 'list',
    }),
  () => ({ taskItemPrefab: guildTaskItem, itemPrefab: item }),
);
