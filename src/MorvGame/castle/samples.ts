/*
 * Lists the castle's screens as samples with fixed ids, where an array holds several states of one
 * screen. Tabs of the castle page go through inCastle, which also takes a step to run once the tab
 * is live, while pop-ups are opened directly. asBeginner wraps another sample and changes the
 * player's level around it, so such a sample has to be closed for the level to come back.
 */
import { stage } from '#engine/Stage';
import { playUntil } from '#game/battle/sampleBattle';
import { CastleSkillDetailsView } from '#game/castle/book/details/CastleSkillDetailsView';
import { SkillCard } from '#game/castle/book/details/SkillCard';
import { MiYanLayer } from '#game/castle/book/research/MiYanLayer';
import { SkillLevelUpSuccess } from '#game/castle/book/research/SkillLevelUpSuccess';
import { SpecialSkillsTreeView } from '#game/castle/book/tree/SpecialSkillsTreeView';
import { SpecialSkillsView } from '#game/castle/book/tree/SpecialSkillsView';
import { CastleMonsterGuideView } from '#game/castle/monsters/CastleMonsterGuideView';
import { MonsterDetailCtrl } from '#game/castle/monsters/MonsterDetailCtrl';
import { MonsterDetailView } from '#game/castle/monsters/MonsterDetailView';
import { inCastle } from '#game/castle/sampleCastle';
import { Morv } from '#main/player/Morv';
import { SPlayer } from '#main/player/SPlayer';
import { ExcelMMonster } from '#main/tables/monsters/ExcelMMonster';
import { MonsterType } from '#main/tables/monsters/MonsterType';
import { ExcelMSkillUnlock } from '#main/tables/skills/ExcelMSkillUnlock';
import { openPopup } from '#main/ui/openPopup';
import type { ScreenSample, ScreenSamples } from '#main/ui/ScreenSample';
import { UIID } from '#main/ui/UIID';

function openDetails(skillId: number): void {
  // The id must have a row in the unlock table, since the result is passed on without a check.
  CastleSkillDetailsView.open(ExcelMSkillUnlock.Inst.getDataByUnlockSkills(skillId)!);
}

async function openCardTab(): Promise<void> {
  openDetails(105);
  // The wait goes on both while the node is missing and while it has no children, because
  // undefined and 0 are equally falsy. Only then is the tab switched.
  await playUntil(() => stage.root.find('attributes')?.children.length);
  stage.root.getComponentInChildren(CastleSkillDetailsView)!.showTab('bg/pannel2');
}

function openBoss(): void {
  openPopup(UIID.MonsterDetailUI, MonsterDetailView, (view) => {
    // This pop-up gets its controller here, by hand: first the view, then the data. The monster is
    // the first Boss in the table's order, and the table must hold at least one.
    const ctrl = new MonsterDetailCtrl();
    ctrl.setView(view);
    ctrl.setData(
      [...ExcelMMonster.Inst.getAllMonsterData().values()].find(({ type }) => type === MonsterType.Boss)!,
    );
  });
}

/** Shows a sample at player level 2, where most skills are locked. */
function asBeginner({ open, close }: ScreenSample): ScreenSample {
  // Keeps the player's level from open to close. Opening twice without closing would store 2 as
  // the level to return to, and the player would stay at level 2.
  let level = 0;
  return {
    open() {
      level = SPlayer.Inst.level.value;
      // Set before the wrapped sample opens, so that its page is drawn for level 2 from the start.
      SPlayer.Inst.level.setNewData(2);
      return open?.();
    },
    close() {
      // The stored level is put back first, so the wrapped close already runs with the player's
      // own level.
      SPlayer.Inst.level.setNewData(level);
      return close?.();
    },
  };
}

/**
 * The two btn_magic entries show the same tab, once at the player's own level and once at level 2.
 */
export const samples: ScreenSamples = {
  'Castle/CastleUI': inCastle('btn_magic'),
  'Castle/magicNode': asBeginner(inCastle('btn_magic')),
  'Castle/MonsterUI': [
    inCastle('btn_monsterGuide'),
    inCastle('btn_monsterGuide', () =>
      stage.root.getComponentInChildren(CastleMonsterGuideView)!.onToggle(null, '2'),
    ),
  ],
  MonsterDetailUI: { open: openBoss },
  CastleSkillDetails: [
    { open: () => openDetails(105) },
    { open: () => openDetails(137) },
    { open: openCardTab },
  ],
  SkillCard: { open: () => SkillCard.open({ id: 218 }, Morv.skillSystem.getSkillDataById(105)!) },
  MiYanLayer: { open: () => openPopup(UIID.MiYanLayer, MiYanLayer) },
  SkillLevelUpSuccess: {
    open: () => openPopup(UIID.SkillLevelUpSuccess, SkillLevelUpSuccess, (view) => view.init(105, 8)),
  },
  SpecialSkillsList: { open: () => SpecialSkillsView.open(105) },
  SpecialSkillsTree: { open: () => SpecialSkillsTreeView.open(106) },
};
