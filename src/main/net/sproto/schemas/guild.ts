import type { SchemaPart } from '#main/net/sproto/joinSchemas';

/** Tells members that their copy of the guild is stale. The guild's commands are HTTP posts. */
export default {
  pushes: `
    sync_guild 60 { request { id 0 : integer  requestNum 1 : integer } }
  `,
} satisfies SchemaPart;
