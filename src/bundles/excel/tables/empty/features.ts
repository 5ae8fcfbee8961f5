/*
 * Exports one flat list that joins the empty tables with a separate set of captions. The result of
 * emptyTables is spread because it holds many entries, while texts adds a single one.
 * ChannelFeature therefore appears twice, once as an empty table and once as a holder of texts.
 */
import { emptyTables, type Text, text, texts } from '#bundles/excel/table';

/** Tables of features that the game doesn't offer, and distribution channel settings. */
export default [
  ...emptyTables(
    'ChannelConfig',
    'ChannelFeature',
    'emoji',
    'GuildBargain',
    'HeroAura',
    'HeroStrengthen',
    'MonsterAchieve',
    'rampart',
    'shortcut',
    'SkinsList',
  ),
  // Captions for the entries that a channel may have.
  texts('ChannelFeature', [
    {
      _id: '',
      kefu_name: text('联系客服', 'Customer Service'),
      qq_name: text('玩家群礼包', 'Chat Group Gift'),
    },
  ]),
];

/**
 * The caption fields passed to texts are not among the ChannelFeature columns declared here.
 */
declare module '#main/tables/store/Tables' {
  interface Tables {
    ChannelConfig: { _id: string };
    ChannelFeature: { _id: string; name: Text; channel_id: number };
    emoji: { _id: string; name: Text };
    GuildBargain: { _id: string };
    HeroAura: { _id: string; heroQuality: number };
    HeroStrengthen: { _id: string; name: Text; desc: Text };
    MonsterAchieve: { _id: string; taskName: Text; title: Text };
    rampart: { _id: string };
    shortcut: { _id: string; shortcut: Text };
    SkinsList: { _id: string; name: Text; desc: Text };
  }
}
