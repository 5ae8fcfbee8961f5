/*
 * Fills the screen with the guild's main hub: five pages laid one over another, a coin pill at the
 * top right and a bar of tabs at the bottom. All pages are built at once, and a tap on a tab sends
 * its number to onTapChange, where GuildmainCmpt can choose the page to show. The component also
 * receives the row prefabs for members, ranking and shop.
 */
import { redPoint } from '#bundles/kit/itemCell';
import { panel } from '#bundles/kit/Layout';
import type { FieldFor, LayoutText } from '#bundles/kit/options';
import { HIDDEN, square, WHOLE } from '#bundles/kit/places';
import { closeButton } from '#bundles/kit/popup';
import { part } from '#bundles/kit/Ui';
import guildMemberItem from '#bundles/MorvBundle/guild/guildMemberItem';
import guildRankItem from '#bundles/MorvBundle/guild/guildRankItem';
import guildShopItem from '#bundles/MorvBundle/guild/guildShopItem';
import {
  activityPage,
  BAR_HEIGHT,
  buildPage,
  hallPage,
  rankPage,
  shopPage,
} from '#bundles/screens/guild/hubPages';
import { inBox } from '#bundles/screens/guild/pieces';
import type { Node } from '#engine/Node';
import { TouchBlocker } from '#engine/widgets/TouchBlocker';
import { GuildmainCmpt } from '#game/social/guild/hub/GuildmainCmpt';

/**
 * The order matters: a tab's name and data come from its position, so 'rank', the third, becomes
 * tab3 with data '3'. Inserting or moving an entry renumbers those after it. The optional third
 * value must name a Node field of GuildmainCmpt, which the type checks, and gives the tab a red
 * dot.
 */
const TABS: readonly [icon: string, text: LayoutText, dot?: FieldFor<GuildmainCmpt, Node>][] = [
  ['hall', 'guildTabHall'],
  ['activity', 'guildTabActivity', 'taskRed1'],
  ['rank', 'guildTabRank'],
  ['build', 'guildTabBuild', 'buildRed'],
  ['shop', 'guildTabShop'],
];

/**
 * Five tabs of 168 with four gaps of 12 take 888 units, just inside the group's 900; a sixth would
 * not fit.
 */
const TAB = { w: 168, h: 160 };

/**
 * The first tab starts checked, which matches the hall page being first. SpriteSplash covers the
 * coin pill at the same 220 by 68, so the whole pill takes the tap.
 */
export default panel(
  GuildmainCmpt,
  (ui) =>
    ui.node(
      { picture: 'ui/Guild/floor', ...WHOLE, with: [part(TouchBlocker)] },
      hallPage(ui),
      activityPage(ui),
      rankPage(ui),
      buildPage(ui),
      shopPage(ui),
      ui.node(
        {
          name: 'PropertyCell01',
          node: 'PropertyCell01',
          picture: 'kit/pill',
          w: 220,
          h: 68,
          edges: { top: 58, right: 30 },
          ...HIDDEN,
        },
        ui.tappable({ name: 'SpriteSplash', w: 220, h: 68 }),
        ui.sprite('PropIcon/item/item_10001', { ...square(64), x: -80 }),
        ui.text('', { name: 'Digit', look: 'light', ...inBox(140, 34), x: 28 }),
      ),
      ui.node(
        { name: 'bar', w: 1080, h: BAR_HEIGHT, edges: { bottom: 0 } },
        closeButton(ui, 'doClose', { x: -466 }),
        ui.toggleGroup(
          { name: 'tabs', x: 66, w: 900, h: TAB.h, gap: 12 },
          ...TABS.map(([icon, text, dot], i) =>
            ui.toggle(
              '',
              {
                name: `tab${i + 1}`,
                picture: 'kit/button/dark',
                ...TAB,
                tap: 'onTapChange',
                data: `${i + 1}`,
                checked: i === 0,
              },
              ui.sprite(`ui/Guild/${icon}`, { ...square(96), y: 26 }),
              ui.label(text, { look: 'light', ...inBox(150, 32), wrap: false, y: -42 }),
              ...(dot ? [redPoint(ui, { node: dot, x: 70, y: 68 })] : []),
            ),
          ),
        ),
      ),
    ),
  () => ({
    guildMemberItemPrefab: guildMemberItem,
    guildRankItemPrefab: guildRankItem,
    shopItemPrefab: guildShopItem,
  }),
);
