/** Items that game rules refer to by name. */
export const Item = {
  diamond: '10001',
  coin: '10002',
  exp: '20001',
  stamina: '20002',
  secretScroll: '200001',
  /** Rerolls the cards of a chest in battle. */
  chestKey: 'SkillChestKey',
  /** From dismantled equipment. */
  shard: 'EqptShard',
  wallStone: 'wallup',
  wallRune: 'wallskillup',
  guildCoin: 'GCoin',
} as const;
