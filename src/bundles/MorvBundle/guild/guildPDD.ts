import { panel } from '#bundles/kit/Layout';
import { scrollList } from '#bundles/kit/listPopup';
import { HIDDEN, square } from '#bundles/kit/places';
import { popup } from '#bundles/kit/popup';
import { withChildren } from '#bundles/kit/slots';
import { part } from '#bundles/kit/Ui';
import guildPDDItem from '#bundles/MorvBundle/guild/guildPDDItem';
import { emptyNote, inBox, lineAt } from '#bundles/screens/guild/pieces';
import { haggling } from '#bundles/screens/guild/scenes';
import { Mask } from '#engine/widgets/Mask';
import { GuildPDDCmpt } from '#game/social/guild/bargain/GuildPDDCmpt';

const SCALE = 0.82;

export default panel(
  GuildPDDCmpt,
  (ui) =>
    popup(ui, {
      title: 'guildpdd',
      close: 'doClose',
      h: 1800,
      header: [
        ui.node(
          { name: 'stall', picture: 'ui/Guild/frame', w: 880, h: 400 },
          ui.node({ w: 860, h: 380, with: [part(Mask)] }, ui.node({ scale: SCALE, y: 14 }, haggling())),
        ),
        ui.node(
          { name: 'offer', picture: 'kit/panel/dark', w: 880, h: 280 },
          ui.row({ name: 'rewardList', node: 'rewardList', x: -210, y: 36, gapX: 20 }),
          ui.label('yuanjia', { look: 'light', ...lineAt(10, 88, 180, 30) }),
          ui.text('', { as: 'priceOld', look: 'light', ...inBox(130, 38), x: 320, y: 88 }),
          ui.sprite('kit/shade', { color: '#ff4f5e', x: 320, y: 88, w: 110, h: 6, angle: 8 }),
          ui.label('guildPriceNow', { look: 'gold', ...lineAt(10, 8, 160, 34) }),
          ui.sprite('PropIcon/item/item_10001', { ...square(68), x: 210, y: 8 }),
          ui.text('', { name: 'priceNow', as: 'priceNow', look: 'gold', ...inBox(160, 68), x: 330, y: 8 }),
          ui.text('', { as: 'kjLabel', look: 'light', ...inBox(400, 30), x: -210, y: -92 }),
          ui.text('', { as: 'kjLabel2', look: 'light', ...inBox(400, 30), x: 210, y: -92 }),
        ),
        ui.node(
          { name: 'log', w: 880, h: 72 },
          ui.label('kjrz', lineAt(-430, 0, 330, 36)),
          ui.button('guildpddnot', { tap: 'onTapNot', tone: 'blue', x: 220, w: 440, h: 76, size: 30 }),
        ),
      ],
      body: withChildren(
        scrollList(ui, { list: 'list', gap: 10 }),
        emptyNote(ui, 'guildNoCuts', { node: 'emptyNode' }),
      ),
      footer: [
        ui.button('', { node: 'btnNode', tap: 'onTap', w: 440, h: 124, caption: { as: 'btnLabel' } }),
        ui.row(
          { name: 'ygm', node: 'ygm', h: 124, gapX: 14, ...HIDDEN },
          ui.sprite('kit/stamp/done', square(90)),
          ui.label('Purchased', { look: 'good', fontSize: 48 }),
        ),
      ],
    }),
  () => ({ itemPrefab: guildPDDItem }),
);
