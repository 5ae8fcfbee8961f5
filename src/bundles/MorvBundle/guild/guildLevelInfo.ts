/*
 * Shows two kinds of content in one popup, chosen by the tab bar in the footer. Both tabs share a
 * single list, so the component receives two row prefabs, one for level details and one for rules.
 */
import { panel } from '#bundles/kit/Layout';
import { listPopup } from '#bundles/kit/listPopup';
import { tabBar } from '#bundles/kit/tabBar';
import guildLevelInfoItem from '#bundles/MorvBundle/guild/guildLevelInfoItem';
import guildRuleItem from '#bundles/MorvBundle/guild/guildRuleItem';
import { GuildLevelInfoCmpt } from '#game/social/guild/hub/GuildLevelInfoCmpt';

/**
 * The title is blank but bound to a field, so it can follow the chosen tab.
 */
export default panel(
  GuildLevelInfoCmpt,
  (ui) =>
    listPopup(ui, {
      title: '',
      titleLabel: { as: 'title' },
      close: 'doClose',
      list: 'list',
      footer: tabBar(ui, {
        change: 'onTapChange',
        tabs: [{ text: 'guildLevelInfo' }, { text: 'guildRule' }],
      }),
    }),
  () => ({ itemPrefab: guildLevelInfoItem, info: guildRuleItem }),
);
