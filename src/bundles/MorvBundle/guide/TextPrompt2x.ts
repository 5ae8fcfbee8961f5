import { looping } from '#bundles/battle/wall/motion';
import { bare } from '#bundles/kit/Layout';
import { speech } from '#bundles/screens/guide/speech';

/** The messenger presents the wall's first device, clear of its button. */
export default bare((ui) =>
  speech(
    ui,
    { name: 'panel', y: 300 },
    ui.node(
      { name: 'Device', x: 110, y: 270 },
      ui.sprite('kit/rays', { w: 460, h: 460, color: '#ffe27a', with: [looping(12, { angle: [0, -360] })] }),
      ui.sprite('PropIcon/wallSkillIcon/wallskill1302', { w: 200, h: 200 }),
    ),
  ),
);
