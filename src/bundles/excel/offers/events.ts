/** Event types, by the numbers the server schedules them with. */
export const EventKind = {
  StageRush: 501,
  PowerRush: 502,
  GemRush: 503,
  SkillResearch: 601,
  LuckyTreasure: 602,
  Darkmoon: 603,
} as const;

/** Returns the template ids of an event's editions. Each edition has its own rows. */
export const templatesOf = (kind: number, editions: number): number[] =>
  Array.from({ length: editions }, (_, i) => 1000 * kind + i + 1);

export const researchTemplates = templatesOf(EventKind.SkillResearch, 4);
export const treasureTemplates = templatesOf(EventKind.LuckyTreasure, 4);
export const darkmoonTemplates = templatesOf(EventKind.Darkmoon, 4);
export const rushTemplates = [501001, 502001, 503001] as const;
