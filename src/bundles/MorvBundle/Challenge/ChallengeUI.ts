/*
 * Builds the challenge screen: a hall picture fills the whole area, and a scroll list on top holds
 * three panels for the modes abyss, phantom and raid. A panel takes its name, text keys and scene
 * from one options object, and its controls follow as further arguments. No component class is
 * bound here, so code that drives the screen has to find nodes by name.
 */
import { guideAnchor } from '#bundles/kit/guideAnchor';
import { bare } from '#bundles/kit/Layout';
import { WHOLE } from '#bundles/kit/places';
import {
  attempts,
  challengeArt,
  challengePanel,
  statPlate,
  sweepButton,
} from '#bundles/screens/challenge/pieces';
import { abyssScene, raidScene, SCENE_HEIGHT, shrineScene } from '#bundles/screens/challenge/scenes';

/**
 * The phantom scene spreads the shrine pieces first and adds the empty BossStand node after them,
 * so the stand comes later in child order. Its sweep button starts inactive, unlike the one for
 * abyss.
 */
export default bare((ui) =>
  ui.node(
    WHOLE,
    ui.sprite(challengeArt('hall'), WHOLE),
    ui.scroll(
      {
        name: 'ScrollChallenge',
        w: 1080,
        h: 1730,
        edges: { top: 200, bottom: 230 },
        flow: { gapY: 44, paddingTop: 30, paddingBottom: 50 },
      },
      challengePanel(
        ui,
        {
          name: 'AbyssChallenge',
          mode: 'abyss',
          title: 'abyss_title',
          pitch: 'abyss_pitch',
          scene: abyssScene(),
        },
        statPlate(ui, 0, 'abyss_startsAt', 'LevelNumBg', 'LevelNums'),
        ...attempts(ui),
        sweepButton(ui),
      ),
      challengePanel(
        ui,
        {
          name: 'BossChallenge',
          mode: 'phantom',
          title: 'phantom_title',
          scene: [
            ...shrineScene(SCENE_HEIGHT, [750, 500], 0.92),
            ui.node({ name: 'BossStand', w: 320, h: 320, x: 226, y: -120 }),
          ],
        },
        statPlate(ui, 0, 'phantom_bestToday', 'CopyLevel', 'Level'),
        ...attempts(ui),
        sweepButton(ui, { active: false }),
      ),
      challengePanel(
        ui,
        {
          name: 'TeamraidChallenge',
          mode: 'raid',
          title: 'raid_title',
          scene: raidScene(),
          entry: { with: [guideAnchor('5004')] },
        },
        statPlate(ui, 0, 'raid_tickets', 'CopyLevel', 'Level'),
      ),
    ),
  ),
);
