import type { Badge, BadgeId } from '#game/redpoint/badges';

/** Returns whether the badge is lit, or the number to show in it. */
export type BadgeRule = () => boolean | number;

/** The rules of the badges in the register. */
export class BadgeRules {
  private readonly byId = new Map<BadgeId, { rule: BadgeRule; sub?: number }[]>();
  private readonly byPrefix = new Map<Badge, (rest: string) => boolean>();

  add(id: BadgeId, rule: BadgeRule, sub?: number): void {
    this.byId.set(id, [...(this.byId.get(id) ?? []), { rule, sub }]);
  }

  addPrefix(prefix: Badge, rule: (rest: string) => boolean): void {
    this.byPrefix.set(prefix, rule);
  }

  check(id: BadgeId, sub: number): boolean | number {
    for (const entry of this.byId.get(id) ?? []) {
      const value = (!sub || !entry.sub || entry.sub === sub) && entry.rule();
      if (value) return value;
    }
    for (const [prefix, rule] of this.byPrefix) {
      if (id.startsWith(prefix) && rule(id.slice(prefix.length))) return true;
    }
    return false;
  }
}
