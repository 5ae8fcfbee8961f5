/** A number and its text are the same id. */
export type BadgeId = number | string;

/** Returns whether the badge is lit, or the number to show in it. */
export type BadgeRule = () => boolean | number;

/** The rules of the numeric badges, by id. */
export class BadgeRules {
  private readonly byId = new Map<string, { rule: BadgeRule; sub?: number }[]>();
  private readonly byPrefix = new Map<string, (rest: string) => boolean>();

  add(id: BadgeId, rule: BadgeRule, sub?: number): void {
    this.byId.set(String(id), [...(this.byId.get(String(id)) ?? []), { rule, sub }]);
  }

  addPrefix(prefix: string, rule: (rest: string) => boolean): void {
    this.byPrefix.set(prefix, rule);
  }

  check(id: BadgeId, sub: number): boolean | number {
    const key = String(id);
    for (const entry of this.byId.get(key) ?? []) {
      const value = (!sub || !entry.sub || entry.sub === sub) && entry.rule();
      if (value) return value;
    }
    for (const [prefix, rule] of this.byPrefix) {
      if (key.startsWith(prefix) && rule(key.slice(prefix.length))) return true;
    }
    return false;
  }
}
