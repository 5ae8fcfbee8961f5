/*
 * Lays out the popup in which the player picks an option and confirms it with btn_sure. The toggle
 * group starts empty and FirstGiftSelectCmpt gets firstgiftselectItem as optionPrefab for its
 * options.
 */
import { frameAt } from '#bundles/kit/art';
import { panel } from '#bundles/kit/Layout';
import { popup } from '#bundles/kit/popup';
import { part } from '#bundles/kit/Ui';
import firstgiftselectItem from '#bundles/MorvBundle/shop/firstgiftselectItem';
import { Flow } from '#engine/widgets/Flow';
import { ToggleGroup } from '#engine/widgets/ToggleGroup';
import { FirstGiftSelectCmpt } from '#game/recharge/gifts/FirstGiftSelectCmpt';

/**
 * Three options of 270 with two gaps of 24 take 858, which just fits the 860 of the group; a wider
 * card or gap would overflow.
 */
const grid = part(Flow, { direction: 'grid', columns: 3, gapX: 24, gapY: 24 });

/**
 * With allowSwitchOff a chosen option can be tapped off again, so the group may hold no choice.
 */
export default panel(
  FirstGiftSelectCmpt,
  (ui) =>
    popup(ui, {
      title: '首充自选礼包',
      titleLabel: { as: 'titleLabel' },
      close: 'doClose',
      closeOutside: false,
      closeName: 'btn_close',
      body: [
        ui.label('请选择你想要的道具', { fontSize: 36 }),
        ui.widget(ToggleGroup, {
          name: 'itemlist',
          as: 'itemlist',
          allowSwitchOff: true,
          w: 860,
          with: [grid],
        }),
      ],
      footer: ui.button('确定', {
        as: 'btn_sure',
        tap: 'onSure',
        transition: 'sprite',
        disabledFrame: frameAt('kit/button/grey'),
      }),
    }),
  () => ({ optionPrefab: firstgiftselectItem }),
);
