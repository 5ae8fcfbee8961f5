/** Monster affixes. `affixRules` says what they do, or leads to it. */
export enum EmEnemyDebuff {
  /** Weak to a skill series. */
  Debuff1001 = 1001,
  /** A debuff lasts longer. */
  Debuff1002 = 1002,
  /** Splits when it dies. */
  Debuff2001 = 2001,
  /** Rests and heals once when badly hurt. */
  Debuff2002 = 2002,
  /** May dash after walking a distance. */
  Debuff2003 = 2003,
  /** May resist a debuff and knock-back. */
  Debuff2004 = 2004,
  /** May resist a debuff. */
  Debuff2005 = 2005,
  /** Immune to a debuff. */
  Debuff2006 = 2006,
  /** Immune to a skill series. */
  Debuff2007 = 2007,
  /** Immune to a ballistic type. */
  Debuff2008 = 2008,
  /** Starts walking with a shield. */
  Debuff2009 = 2009,
  /** Each strike hits several times. */
  Debuff2010 = 2010,
  /** Stops piercing projectiles. */
  Debuff2011 = 2011,
  /** Resists a skill series. */
  Debuff2012 = 2012,
  /** Weak to a ballistic type. */
  Debuff2013 = 2013,
  /** Briefly invulnerable once when badly hurt. */
  Debuff2014 = 2014,
  /** Speeds up once when badly hurt. */
  Debuff2015 = 2015,
  /** May dodge one skill. */
  Debuff2016 = 2016,
  /** Periodically summons a monster. */
  Debuff2017 = 2017,
  /** Summons once when badly hurt. */
  Debuff2018 = 2018,
  /** Periodically speeds up. */
  Debuff2019 = 2019,
  /** Periodically summons several monsters. */
  Debuff2020 = 2020,
  /** Absorbs the projectiles of some skills. */
  Debuff2021 = 2021,
  /** No effect in battle. */
  Debuff2022 = 2022,
  /** Regenerates after being frozen. */
  Debuff2023 = 2023,
  /** Attacks several times in a row. */
  Debuff2024 = 2024,
  /** Regenerates for a while after a hit. */
  Debuff2025 = 2025,
  /** Summons at the first hit. */
  Debuff2026 = 2026,
  /** A hit may raise a shield. */
  Debuff2027 = 2027,
  /** Strikes weaken with its health. */
  Debuff2028 = 2028,
  /** Self-destructs after its attack. */
  Debuff2029 = 2029,
  /** Regenerates once badly hurt. */
  Debuff2030 = 2030,
  /** Its first attack lowers the wall's maximum HP. */
  Debuff2031 = 2031,
  /** Every strike lowers the wall's maximum HP. */
  Debuff2032 = 2032,
  /** More health. */
  Debuff3001 = 3001,
  /** Resurrects. */
  Debuff3002 = 3002,
  /** More evasion. */
  Debuff3003 = 3003,
  /** Charges when it appears. */
  Debuff3004 = 3004,
  /** Shields its neighbours when it dies. */
  Debuff3005 = 3005,
  /** Like 2027. */
  Debuff3006 = 3006,
  /** May heal part of a hit. */
  Debuff3007 = 3007,
  /** Encases itself in ice once when badly hurt. */
  Debuff3008 = 3008,
  /** Hardens with every hit. */
  Debuff3009 = 3009,
  /** Heals its neighbours when it dies. */
  Debuff3010 = 3010,
  /** Like 2030. */
  Debuff3011 = 3011,
  /** More speed. */
  Debuff3012 = 3012,
  /** Invincible. */
  Debuff4001 = 4001,
  /** Its first attack breaks the wall's immunity, or else lowers its maximum HP. */
  Debuff4002 = 4002,
}
