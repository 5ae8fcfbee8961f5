import { emptyTables, type Text } from '#bundles/excel/table';

/** Tables of features that the game doesn't offer, and distribution channel settings. */
export default emptyTables(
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
);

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
