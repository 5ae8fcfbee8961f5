/*
 * Builds the dress screen: scenery, the dress and skill tabs, a bottom bar with back button and
 * two toggles, and the star levels, which start inactive. ToggleDress is checked at the start.
 */
import { bare } from '#bundles/kit/Layout';
import { WHOLE } from '#bundles/kit/places';
import { dressTab } from '#bundles/screens/fashion/dressTab';
import { cornerDot } from '#bundles/screens/fashion/pieces';
import { BAR_HEIGHT, skillTab, starLevels } from '#bundles/screens/fashion/skillPanels';
import { scenery } from '#bundles/screens/fashion/theatre';

const TAB = { w: 400, h: 110 };

/**
 * The toggle group is 2 × 400 + 24 = 824 wide and begins at 96 - 412 = -316, clear of the back
 * button, which ends at -361.
 */
export default bare((ui) =>
  ui.node(
    WHOLE,
    ...scenery(ui),
    ui.node({ name: 'UICenterNode', ...WHOLE }, dressTab(ui), ui.use(skillTab)),
    ui.node(
      {
        name: 'UIBottom',
        picture: 'MorvBundle/Sprite/Tab/bar',
        w: 1080,
        h: BAR_HEIGHT,
        edges: { bottom: 0 },
      },
      ui.node({ name: 'BtnBack', picture: 'ui/Dress/back', x: -436, w: 150, h: 110 }),
      ui.toggleGroup(
        { name: 'ToggleBtn', x: 96, w: 2 * TAB.w + 24, h: TAB.h, gap: 24 },
        ui.toggle('skin', { name: 'ToggleDress', ...TAB, checked: true }, cornerDot(ui)),
        ui.toggle('Skill', { name: 'ToggleDressSkill', ...TAB }, cornerDot(ui)),
      ),
    ),
    ui.use(starLevels, { active: false }),
  ),
);
