/*
 * Opens the battle's screens with made-up data, listed by dialog name in `samples`. Screens that
 * take a model get a `SampleBattle`, which overrides the results of a battle with fixed values or
 * table rows. The samples wrapped in `inBattle` work instead on the controllers and nodes reached
 * through `Combat` and the stage.
 */
import { stage } from '#engine/Stage';
import { Label } from '#engine/widgets/Label';
import { Combat } from '#game/battle/Combat';
import { CombatModel, type SettlementReply } from '#game/battle/CombatModel';
import { inBattle, playUntil } from '#game/battle/sampleBattle';
import { AbyssChallengeEndView } from '#game/battle_ui/end/AbyssChallengeEndView';
import { openEndScreen } from '#game/battle_ui/end/CombatEndView';
import { showBossBanner } from '#game/battle_ui/enemies/BossAppearsView';
import { openPauseScreen } from '#game/battle_ui/pause/CombatPauseView';
import { openRewardScreen } from '#game/battle_ui/pause/CombatRewardView';
import { openStatistics, StatisticsType } from '#game/battle_ui/statistics/SkillDamageStatisticsView';
import { Dialog } from '#game/city/dialogs/Dialog';
import { ACEnemyBuff } from '#game/modes/abyss/ACEnemyBuff';
import { Core } from '#main/core/Core';
import { lang } from '#main/lang/Language';
import type { EquipmentRecord } from '#main/player/records';
import { SPlayer } from '#main/player/SPlayer';
import { ExcelMLevel } from '#main/tables/campaign/ExcelMLevel';
import type { ItemNumStruct } from '#main/tables/items/ItemNumStruct';
import { ExcelMMonster } from '#main/tables/monsters/ExcelMMonster';
import { openPanel } from '#main/ui/openPanel';
import { openScreen } from '#main/ui/openScreen';
import { UIe } from '#main/ui/RES';
import type { ScreenSample, ScreenSamples } from '#main/ui/ScreenSample';
import { UIID } from '#main/ui/UIID';
import { UIMgrCmpt } from '#main/ui/UIMgrCmpt';

/**
 * Skill id, total damage and card count, in the order in which the constructor of `SampleBattle`
 * unpacks them.
 */
const DAMAGE = [
  [101, 1_284_500, 5],
  [105, 2_960_310, 7],
  [110, 412_075, 2],
  [115, 88_240, 1],
  [141, 8_120, 1],
  [1302, 9_310, 0],
];

const AFFIXES = ['stunProof', 'hardening', 'bloodthirsty'];

/**
 * A slot of the equipment plan holds a piece only if it has an id. The type guard also narrows the
 * filtered array to `EquipmentRecord`.
 */
const isPiece = (slot: object): slot is EquipmentRecord => 'id' in slot;

/**
 * Looks the row up at each call, so that importing the module reads no table.
 */
const level = () => ExcelMLevel.Inst.getDataById(20)!;

/** A finished battle that was never fought. */
class SampleBattle extends CombatModel {
  /**
   * Overwritten by `abyssEnd`, which shows the end screen with and without a record.
   */
  newRecord = false;

  /**
   * What is left of the wall, in percent: 100 unless given, 62 in the boss samples and 0 in the
   * lost battle.
   */
  constructor(private readonly wallHealth = 100) {
    super(0);
    this.combatData.time = 222;
    for (const [id, total, cardCount] of DAMAGE) this.combatData.skillDamage.set(id, { total, cardCount });
  }

  override getRemainHPercentage(): number {
    return this.wallHealth;
  }

  override getAllReward(): ItemNumStruct[] {
    return level().getAllReward(20);
  }

  override getMonsters(): readonly string[] {
    return level().monsters;
  }

  override getBoss() {
    return ExcelMMonster.Inst.getDataById(level().boss.at(-1)!);
  }

  override getBossRecord() {
    return { maxLevel: 14, maxHp: 48_250_000 };
  }

  override getCombatRewards(): SettlementReply {
    const { playerInfo } = SPlayer.Inst;
    // The reply wants string ids and calls the amount `count`, while the rewards carry `num`.
    const gains = this.getAllReward().map(({ id, num }) => ({ id: String(id), count: num }));
    // Takes up to two gems from the first entry of gem plan 1. That entry must exist, since
    // `Object.values` throws on undefined.
    const gemList = Object.values(Object.values(playerInfo.gem.gemPlan[1])[0]).slice(0, 2);
    const equipmentList = Object.values(playerInfo.equipment.equipmentPlan[1]).filter(isPiece).slice(0, 2);
    return { r: 0, gains, gemList, equipmentList, frameList: ['2003'] };
  }
}

/** A battle against a boss grants its rewards on the boss's screen. */
function bossBattle(combatMode: 'phantom' | 'morv' = 'phantom'): SampleBattle {
  const getCombatRewards = (): SettlementReply => ({ r: 0 });
  const getAllReward = () => [];
  // Own properties win over methods of the prototype, so the two functions replace the overrides
  // of `SampleBattle` on this one object. The reward list is then empty and the reply holds
  // nothing but `r`.
  return Object.assign(new SampleBattle(62), { combatMode, getCombatRewards, getAllReward });
}

function statistics(type: StatisticsType): ScreenSample {
  const open = () => {
    // `openStatistics` takes only the type, so the model goes into `Combat`, and closing the
    // sample runs `Combat.clearAll`.
    Combat.model = new SampleBattle();
    openStatistics(type);
  };
  return { open, close: Combat.clearAll };
}

/** Resolves once the stars and the rewards have appeared. */
function endScreen(model: SampleBattle, success: boolean): Promise<void> {
  UIMgrCmpt.Instance.maxPass = true;
  openEndScreen(model, success);
  // Counts from the moment the screen was opened: at a stage time of 10, the promise waits until
  // the time has passed 11.6.
  const settled = stage.time + 1.6;
  return playUntil(() => stage.time > settled);
}

function abyssEnd(newRecord: boolean): void {
  const model = Object.assign(new SampleBattle(), { newRecord, currLayer: 7, showLayer: 12 });
  openScreen(UIID.AbyssChallengeEndDialog, AbyssChallengeEndView, ({ ctrl }) => ctrl.setCombatModel(model));
}

function cardList(): void {
  // With `pause` false, the list sends no `GamePause` when it opens and shows no attack range when
  // it closes.
  const params = { skillId: 101, pause: false };
  openPanel(UIe.Prefab.CombatSkillList, params);
}

function monsterNote(): void {
  Combat.uiRootCtrl.showBoxNote();
  Core.message.dispatchEvent('SendingTroopsCountdown', [1, 4]);
}

function abyssPanels(): void {
  Combat.uiRootCtrl.initAllAbyssUI();
  Combat.bgMask.active = true;
  const monsters = level().monsters.map((monsterId) => ({
    monsterId,
    image: ExcelMMonster.Inst.getDataById(monsterId)!.image,
  }));
  Combat.enemyListCtrl.setEnemies(monsters);
  const affixes = AFFIXES.map((buffId) => ({ buffId, getContent: () => lang.format('closeTX') }));
  Combat.enemyAffixCtrl.setBuffs(affixes);
  Combat.enemyAffixCtrl.explain(affixes[0]);
  // The list hides itself on load, so it has to be shown by hand.
  Combat.skillListCtrl.showUI();
  // The list learns of skills only through messages, so those the battle already has are announced
  // here. A skill the list knows keeps its slot, and one that finds no free slot is dropped.
  for (const skill of Combat.skillSystem.getAllSkills())
    Core.message.dispatchEvent('abyssCreateNewSkill', skill);
}

/** The affixes with the longest texts. */
function abyssAffixes(): void {
  Combat.uiRootCtrl.initAllAbyssUI();
  // Numbers the affixes from 1, so 311 comes first and 318 third, and raises the grade once they
  // are constructed.
  const affixes = [311, 317, 318].map((id, i) => Object.assign(new ACEnemyBuff(i + 1, id), { grade: 3 }));
  Combat.affixCardShowCtrl.setBuffs(affixes);
}

function abyssPick(): void {
  abyssPanels();
  const pick = Combat.abyssCardSelectCtrl;
  pick.showUI();
  // Selects the second and third of the offered cards. `slice` copies them, so the loop holds even
  // if selecting changes the offer.
  for (const face of pick.offered.slice(1, 3)) pick.selected(face);
}

function raidBar(): void {
  stage.root.find('CombatUITop')!.active = false;
  // `Object.assign` sets `active` on the node itself and returns that node, so the bar is shown
  // and kept in one step.
  const bar = Object.assign(stage.root.find('TeamraidUITop')!, { active: true });
  bar.find('loading')!.active = true;
  // Both heads bear the player's own name, since all labels below `PlayersHead` are written alike.
  for (const plate of bar.find('PlayersHead')!.getComponentsInChildren(Label))
    plate.string = SPlayer.Inst.name.value;
}

/**
 * An entry is one sample or a list of them. `statistics` and `inBattle` are called while the table
 * is built and return samples; the other functions wait until a sample is opened.
 */
export const samples: ScreenSamples = {
  CombatEndDialog: [
    { open: () => endScreen(new SampleBattle(), true) },
    { open: () => endScreen(new SampleBattle(0), false) },
    { open: () => endScreen(bossBattle(), true) },
    { open: () => endScreen(bossBattle('morv'), true) },
  ],
  AbyssChallengeEndDialog: [{ open: () => abyssEnd(true) }, { open: () => abyssEnd(false) }],
  CombatPauseDialog: [
    { open: () => openPauseScreen(new SampleBattle(), true) },
    { open: () => openPauseScreen(Object.assign(new SampleBattle(), { combatMode: 'abyss' })) },
    { open: () => openPauseScreen(bossBattle()) },
  ],
  CombatRewardDialog: { open: () => openRewardScreen(new SampleBattle(), true) },
  SkillDamageStatistics: statistics(StatisticsType.Ranking),
  SkillDamageStatistics2: statistics(StatisticsType.Live),
  CombatSkillList: inBattle(cardList, [102, 103, 201, 202]),
  CombatNode: [
    { ...inBattle(monsterNote), textMoves: true },
    { ...inBattle(abyssPanels, [106]), textMoves: true },
    { ...inBattle(() => Combat.areaCtrl.showSkillAttackRange(101)), textMoves: true },
    ...[abyssAffixes, abyssPick, raidBar].map(
      (show): ScreenSample => ({ ...inBattle(show), textMoves: true }),
    ),
  ],
  BossAppears: { open: () => showBossBanner(level().boss.at(-1)) },
  EnemyInfoDialog: { open: () => Dialog.openEnemyInfoDialog({ content: level().monsters[1] }) },
};
