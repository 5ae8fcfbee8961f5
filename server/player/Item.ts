/** Items that rules know by name. */
export const Item = {
  diamond: '10001',
  coin: '10002',
  exp: '20001',
  stamina: '20002',
  secretScroll: '200001',
  /** Refreshes the cards of a chest in battle. */
  chestKey: 'SkillChestKey',
  /** Of broken up equipment. */
  shard: 'EqptShard',
  wallStone: 'wallup',
  wallRune: 'wallskillup',
} as const;
