/*
 * Opens the wall screens with sample progress. `withWall` puts a made-up record in place of the
 * player's before a screen opens and brings the old one back on closing. Samples that aren't
 * wrapped in it run with the record as it stands.
 */
import { inCastle } from '#game/castle/sampleCastle';
import { openAssembly, openSkillDetail, openSkins } from '#game/castle/wall/openWallPanel';
import { WallSkillLevelUpPropCmpt } from '#game/castle/wall/skills/WallSkillLevelUpPropCmpt';
import { WallSkinUpgradeStarCtrl } from '#game/castle/wall/skins/WallSkinUpgradeStarCtrl';
import { withGreenValues } from '#game/castle/wall/wallMarkup';
import { skillById, type WallSkill } from '#game/castle/wall/wallRules';
import { Core } from '#main/core/Core';
import { HWall } from '#main/player/progress/HWall';
import type { WallPart } from '#main/player/records';
import { SPlayer } from '#main/player/SPlayer';
import { attributesTypeConfig } from '#main/tables/initConfig';
import type { ScreenSample, ScreenSamples } from '#main/ui/ScreenSample';

export const ICE_TRAP = 'wallskill1301';

/**
 * Turns `{ 1302: 4 }` into `{ wallskill1302: { id: 'wallskill1302', level: 4 } }`, the shape of
 * the record's skill list.
 */
const skills = (levels: Record<number, number>) =>
  Object.fromEntries(
    Object.entries(levels).map(([n, level]) => [`wallskill${n}`, { id: `wallskill${n}`, level }]),
  );

/** Shows a sample with a wall that is partly built. */
function withWall(part: Partial<WallPart>, { open, close }: ScreenSample): ScreenSample {
  // Taken on opening and not when the samples are listed, so that closing restores the record that
  // was in place just before.
  let before: HWall;
  return {
    async open() {
      before = SPlayer.Inst.hWall;
      // `part` is spread last and wins over the defaults: `{ level: 80 }` replaces level 20 and
      // leaves the skills as they are.
      SPlayer.Inst.hWall = new HWall({
        level: 20,
        isUnLock: true,
        useSkinId: '',
        selectSkillPlan: 1,
        skillList: skills({ 1302: 4, 1301: 10, 2302: 2, 3401: 1 }),
        skinList: { wallskin1: { id: 'wallskin1', level: 2 }, wallskin2: { id: 'wallskin2', level: 1 } },
        useSkill: { 1: { 1: { skillId: ICE_TRAP }, 2: { skillId: 'wallskill2302' } } },
        ...part,
      });
      // The event follows the opening, so that listeners on the new screen receive it too.
      await open?.();
      Core.message.dispatchEvent('wall_upgrade');
    },
    close() {
      // The player's record returns before the screen's own `close`, so code that runs there no
      // longer reads the sample.
      SPlayer.Inst.hWall = before;
      return close?.();
    },
  };
}

export const attributeNames = ({ upgrade1, upgrade2 }: WallSkill): string[] =>
  [upgrade1, upgrade2].map((key) => attributesTypeConfig.GetConfig(key)!.name!);

function openLevelUp(): void {
  const skill = skillById(ICE_TRAP)!;
  const [attr1, attr2] = attributeNames(skill);
  const desc = withGreenValues(skill.skilldesc1, skill.getForamt(4));
  // These values are fixed texts. The names and the description come from the tables, the latter
  // for level 4, which the notice shows as reached.
  const values = { value10: '+16', value11: '+23', value20: '+172', value21: '+233' };
  const lvUpData = { id: ICE_TRAP, lv0: 'Lv.3', lv1: 'Lv.4', attr1, attr2, desc, ...values };
  WallSkillLevelUpPropCmpt.open({ skillName: skill.skillname, lvUpData });
}

const page = inCastle('btn_wallNew');

export const samples: ScreenSamples = {
  'Castle/WallUINew': [withWall({}, page), withWall({ level: 80, useSkinId: 'wallskin5' }, page)],
  WallSelectUINew: [false, true].map((isAssist) => withWall({}, { open: () => openAssembly(isAssist) })),
  WallUpgradeStarUINew: ['wallskill1302', 'wallskill1601', ICE_TRAP].map((id) =>
    withWall({}, { open: () => openSkillDetail(id) }),
  ),
  WallSkillDescUI: { params: () => ICE_TRAP },
  WallSkillLevelUpProp: { open: openLevelUp },
  'Castle/wall/WallSkinsUI': withWall({ useSkinId: 'wallskin1' }, { open: openSkins }),
  WallUpgradeStarUI: { open: () => WallSkinUpgradeStarCtrl.open('wallskin1') },
};
