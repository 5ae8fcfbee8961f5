import { cloneNode } from '#engine/cloneNode';
import type { Point } from '#engine/Matrix';
import type { Node } from '#engine/Node';
import { Combat } from '#game/battle/Combat';
import { refill, type WallSkillRecord } from '#game/battle/wall/charges';
import { WallBtnCmpt } from '#game/battle/wall/WallBtnCmpt';
import { GuideId } from '#game/guide/GuideId';
import { LIFT, WALL_LINE } from '#game/skills/drag/DragType';
import { Core } from '#main/core/Core';
import { features } from '#main/core/features';
import { Morv } from '#main/player/Morv';
import { hasPassed } from '#main/player/progress/highestPassedLevel';
import { SPlayer } from '#main/player/SPlayer';
import { ExcelWallSkillNew } from '#main/tables/wall/ExcelWallSkillNew';
import { RES, UIe } from '#main/ui/RES';
import { UIMgrCmpt } from '#main/ui/UIMgrCmpt';

declare module '#main/core/features' {
  interface Features {
    /** The guide's lessons on wall skills. */
    wallGuide: {
      /** Anchors guide 5001 on the button: a few words, then a hand that sweeps to `target`. */
      teachDrag(button: Node, target: Node | null): void;
      /** Points at a button that the player is neglecting, unless all enemies fly. Returns whether it did. */
      remind(button: Node, guideId: 5006 | 5007): boolean;
    };
  }
}

const STORAGE_KEY = 'CombatWallSkill';
const SAVE_SECONDS = 3;
const SLOTS = ['1', '2', '3', '4', '5', '6'];
const WITHOUT_BUTTON = 3;

/** These fire when an enemy strikes the wall. They have no button to refill them. */
const WALK_IN_SKILLS = ['wallskill3402', 'wallskill3301', 'wallskill3401', 'wallskill3501'];

/** The first battle teaches this skill, once an enemy is below the given height. */
const TAUGHT_SKILL = 'wallskill1302';
const LESSON_HEIGHT = 200;
const LESSON_TARGET = 'Guide5001Target';

/** The wall skills of a battle: their charges, their buttons and their saved copy. */
export class CombatWall {
  isPause = false;
  /** By wall skill id, in slot order. */
  skills: Record<string, WallSkillRecord> = {};
  /** Rises with every blow against the wall; above 0, a ready button asks for attention. */
  showWallSkillGuide = 0;
  /** Where the first battle's lesson pointed. */
  showGuide: Point | undefined;
  /** The battle is paused for that lesson. */
  awaitsLesson = false;

  private itemPrefab: Node | undefined;
  private saveTime = SAVE_SECONDS;

  init(): void {
    Combat.combatWall = this;
    RES.getPrefabAsync(UIe.Prefab.WallBtn, (error, template) => {
      if (!template) console.error(error);
      this.itemPrefab = template;
      if (template && Combat.combatWall === this) this.initSkill();
    });
  }

  initSkill(): void {
    const buttons = Combat.wallSkillBtns;
    if (!buttons || !this.itemPrefab) return;
    buttons.destroyAllChildren();
    if (!this.read()) this.skills = slottedSkills();
    for (const record of Object.values(this.skills)) {
      if (record.skilltype === WITHOUT_BUTTON) continue;
      const button = cloneNode(this.itemPrefab);
      button.getComponent(WallBtnCmpt)!.initParams(record);
      if (record.skillId === TAUGHT_SKILL) {
        features.wallGuide.teachDrag(button, lessonTarget());
        Morv.mainUICtrl.setGuideNode(button, GuideId.wallSkill);
      }
      buttons.addChild(button);
    }
  }

  combatPause(): void {
    this.isPause = true;
  }

  combatResume(): void {
    this.isPause = false;
  }

  /** Not called while the battle is paused. */
  update(dt: number): void {
    this.saveTime -= dt;
    if (this.saveTime <= 0) {
      this.saveTime = SAVE_SECONDS;
      this.save();
      SPlayer.Inst.hSkin.save();
      if (!this.showGuide && !hasPassed(1)) this.startLesson();
    }
    for (const id of WALK_IN_SKILLS) {
      if (this.skills[id]) refill(this.skills[id], dt);
    }
  }

  save(): void {
    const stored = Object.values(this.skills).map(({ cfg, arming, ...rest }) => [rest.skillId, rest]);
    Core.storage.setSoon(STORAGE_KEY, Object.fromEntries(stored));
  }

  /** Restores the records of an interrupted battle. Returns false if there are none. */
  read(): boolean {
    const stored = Core.storage.getJson<Record<string, WallSkillRecord> | null>(STORAGE_KEY, null);
    if (!stored) return false;
    this.skills = stored;
    for (const [id, record] of Object.entries(stored)) {
      record.cfg = ExcelWallSkillNew.Inst.getExcelWallSkillDataByKey(id);
      // Traps aren't restored, so those that lay in wait return to the player's hand.
      record.initialquantity += record.stayquantity;
      record.stayquantity = 0;
    }
    return true;
  }

  private startLesson(): void {
    const position = Combat.enemySystem.getClosestEnemy()?.getPosition();
    if (!position || position.y >= LESSON_HEIGHT) return;
    this.showGuide = { x: position.x, y: position.y };
    if (this.skills[TAUGHT_SKILL] && Core.guide.isPending(GuideId.wallSkill)) {
      this.awaitsLesson = true;
      Core.message.dispatchEvent('GamePause', true);
      UIMgrCmpt.Instance.inWallGuide = true;
    }
    Combat.uiRootCtrl.showUIInBegin();
    leadFingerTo(position);
  }
}

/** What a lesson's hand drags to. */
function lessonTarget(): Node | null {
  return Combat.wallSkillBtns.parent?.getChildByName(LESSON_TARGET) ?? null;
}

/**
 * Puts the lesson's target where the finger must go for the aim above it to reach a point of the field. It lies no lower
 * than the wall's edge, or the hand would point at the hero.
 */
export function leadFingerTo({ x, y }: Point): Node | null {
  const target = lessonTarget();
  const place = Combat.areaCtrl.rootNode.toWorld(x, Math.max(WALL_LINE, y - LIFT));
  target?.setWorldPosition(place.x, place.y);
  return target;
}

function slottedSkills(): Record<string, WallSkillRecord> {
  const { hWall } = SPlayer.Inst;
  const skills: Record<string, WallSkillRecord> = {};
  for (const slot of SLOTS) {
    const skillId = hWall.getSlot(slot)?.skillId;
    if (skillId) skills[skillId] = newRecord(skillId, hWall.getSkill(skillId)?.level || 1);
  }
  return skills;
}

function newRecord(skillId: string, level: number): WallSkillRecord {
  const row = ExcelWallSkillNew.Inst.getExcelWallSkillDataByKey(skillId);
  if (row) return row.getCombatData(level);
  const charges = { stayquantity: 0, initialquantity: 1, maxquantity: 3 };
  return {
    skillId,
    cd: 20,
    cooldown: 20,
    skilltype: 1,
    releasevalue: 600,
    ...charges,
    cfg: undefined,
    level,
  };
}
