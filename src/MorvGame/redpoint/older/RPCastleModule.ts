/*
 * Builds the castle's branch of the badge tree in three levels: the root, a group for each area,
 * and the items that hold the actual rules. `buildNodeTree` creates the groups and their items;
 * after that, `refreshRedPoint` takes a group's name and passes a condition to its children. The
 * two workshop groups follow the same pattern but are constructed separately, with a parent from
 * their caller.
 */
import { canUpgradeSkill } from '#game/city/common/castleBadges';
import { isUnseen } from '#game/city/common/seenFlags';
import { researchVideosLeft } from '#game/city/common/waitingRewards';
import { NewFeatureItem } from '#game/redpoint/modules/NewFeatureItem';
import { keyMaker } from '#game/redpoint/nodeNames';
import { GroupItem, RuleItem } from '#game/redpoint/older/RuleItem';
import { EmRPCondition, type EmRPModule, RedPointName } from '#game/redpoint/RedPointConst';
import { RedPointHelper } from '#game/redpoint/RedPointHelper';
import { RedPointItem } from '#game/redpoint/RedPointItem';
import { RedPointModule } from '#game/redpoint/RedPointModule';
import { Morv } from '#main/player/Morv';
import { hasPassed } from '#main/player/progress/highestPassedLevel';
import { ExcelMSkillUnlock } from '#main/tables/skills/ExcelMSkillUnlock';

declare module '#main/core/view/RedPointView' {
  interface RedPointModules {
    [EmRPModule.Castle]: RPCastleModule;
  }
}

export const RPCastleRoot = 'CastleRoot';
export const RPCastleSpell = 'CastleRootSpell';
export const RPCastleMiYan = 'CastleRootMiYan';
export const RPCastleMiYanItem = 'CastleRootMiYanItem';
export const RPCastleMiYanBtn = 'CastleRootMiYanBtn';
export const RPCastleWorkshop = 'CastleRootWorkshop';
export const RPCastleGemWork = 'CastleRootGemWork';
export const RPCastleMonster = 'CastleRootMonster';
/**
 * Prefixes for the items inside the groups: `RPSpellKey(12)` gives 'RPCastleSpellPrefix_12'. They
 * must differ from one another, because `RedPointTree` keeps only the first item of a name.
 */
export const RPCastleSpellPrefix = 'RPCastleSpellPrefix';
export const RPCastleWorkshopPrefix = 'RPCastleWorkshopPrefix';
export const RPCastleGemWorkPrefix = 'RPCastleGemWorkPrefix';
export const RPCastleMonsterPrefix = 'RPCastleMonsterPrefix';
export const RPSpellKey = keyMaker(RPCastleSpellPrefix);
export const RPWorkshopKey = keyMaker(RPCastleWorkshopPrefix);
export const RPGemWorkKey = keyMaker(RPCastleGemWorkPrefix);
export const RPMonsterKey = keyMaker(RPCastleMonsterPrefix);

const { All, Open, SpellUnlock, SpellUpgrade, Update, UpdateLocalStorage, UpdateMiYanCount } = EmRPCondition;

/** Lit as soon as the player can pay for the skill's next level, and then for as long as they have the skill. */
export class CastleSkillChildItem extends RedPointItem {
  constructor(
    private readonly skillId: number,
    parent: RedPointItem,
  ) {
    super(RPSpellKey(skillId), parent, [SpellUnlock, SpellUpgrade]);
  }

  override conditionCheck(condition: EmRPCondition): void {
    // `All` and `Update` aren't in the list given to `super`, but they can still arrive through a
    // direct call such as the one in `refreshRedPoint`.
    if (![All, SpellUnlock, SpellUpgrade, Update].includes(condition)) return;
    const skill = Morv.skillSystem.getSkillDataById(this.skillId);
    // Without the test of `count`, a lit badge would go out at the next check after the player
    // spent the price on something else.
    this.updateShowRed(!!skill && (this.count > 0 || canUpgradeSkill(skill)));
  }
}

/** Counts the secret research's remaining videos and its first visit. */
export class CastleMiYanChildItem extends RuleItem {
  constructor(parent: RedPointItem) {
    // With videos left the result is 2 before the first visit and 1 after it. With none left it is
    // 0 before the visit, as the two parts cancel out, and -1 after it.
    const check = () => (researchVideosLeft() > 0 ? 1 : -1) + Number(isUnseen(RedPointName.MiYan));
    super(RPCastleMiYanBtn, parent, [UpdateMiYanCount], {
      [All]: check,
      [Open]: check,
      // Here the caller supplies the number as the argument; without one the result is 0.
      [UpdateMiYanCount]: (_, change) => Number(change ?? 0),
      [UpdateLocalStorage]: () => -1,
    });
  }

  override conditionCheck(condition: EmRPCondition, argument?: unknown): void {
    // Until level 1 is passed, every condition is dropped, `UpdateLocalStorage` included, and
    // `setCheckedRed` isn't called either.
    if (!hasPassed(1)) return;
    RedPointHelper.Inst.setCheckedRed(RedPointName.MiYan);
    super.conditionCheck(condition, argument);
  }
}

/**
 * Both workshop groups can share this object because its rules depend on no item and keep no
 * state.
 */
const alwaysLit = { [All]: () => 1, [Open]: () => 1 };

/** Not part of the castle's module; a workshop adds it under a root of its own. */
export class RPCastleGemWorkItem extends GroupItem {
  constructor(parent: RedPointItem) {
    super(RPCastleGemWork, parent);
    this._items.set(1, new RuleItem(RPGemWorkKey(1), this, [SpellUnlock], alwaysLit));
  }
}

/**
 * A group with a single child, whose rule gives 1 for `All` and for `Open`, whatever the player
 * has.
 */
export class RPCastleWorkshopItem extends GroupItem {
  constructor(parent: RedPointItem) {
    super(RPCastleWorkshop, parent);
    this._items.set(1, new RuleItem(RPWorkshopKey(1), this, [SpellUnlock, SpellUpgrade], alwaysLit));
  }
}

/** What a group checks if the caller names no condition. */
const DEFAULT_CONDITIONS: Readonly<Record<string, EmRPCondition>> = {
  [RPCastleSpell]: SpellUpgrade,
  [RPCastleMonster]: All,
  [RPCastleMiYan]: UpdateMiYanCount,
};

/** The badges of the skills, the monster guide and the secret research. */
export class RPCastleModule extends RedPointModule<GroupItem> {
  constructor() {
    super(new RedPointItem(RPCastleRoot));
  }

  /**
   * `key` names a group, not a single badge, and the same argument goes to each child. An unknown
   * key, or a call before the groups are built, checks nothing.
   */
  refreshRedPoint(key: string, argument?: unknown, condition = All): void {
    const items = this._items.get(key)?._items.values() ?? [];
    // The group's default is used only when `condition` is falsy.
    for (const item of items) item.conditionCheck(condition || DEFAULT_CONDITIONS[key], argument);
  }

  protected override buildItems(): void {
    const spells = this.addGroup(RPCastleSpell);
    // Skills that the player doesn't have yet get an item too. It stays dark until a check finds
    // their data, so unlocking one needs no change to the tree.
    for (const { unlockSkills: id } of ExcelMSkillUnlock.Inst.getAllData()) {
      spells._items.set(id, new CastleSkillChildItem(id, spells));
    }
    const monsters = this.addGroup(RPCastleMonster);
    monsters._items.set(1, new NewFeatureItem(RPMonsterKey(1), monsters, RedPointName.MonsterGuide));
    const research = this.addGroup(RPCastleMiYan);
    research._items.set(1, new CastleMiYanChildItem(research));
  }

  /**
   * The group has to exist before its children, which take it as their parent. Storing it under
   * its name is what lets `refreshRedPoint` find it.
   */
  private addGroup(name: string): GroupItem {
    const group = new GroupItem(name, this._root);
    this._items.set(name, group);
    return group;
  }
}
