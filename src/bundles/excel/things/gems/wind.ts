/*
 * Lists the gem effects for Tornado and Hurricane and exports them together as the Wind family.
 * The grand gems take 6090 and 6095 from this list by id and reuse their texts with values of
 * their own.
 */
import { Family, from, type Gem, gem, share } from '#bundles/excel/things/gems/Gem';

const { Wind } = Family;

/**
 * Each kill adds 0.1 s through 6090 at quality 3 and 0.5 s at quality 8. The text of 6278 has no
 * place for the second part of its values, so a change there does not show.
 */
const tornado = [
  gem(
    6090,
    Wind,
    ['不息', 'Restless'],
    ['龙卷风击败怪物时，持续时间延长{X}秒', 'Each kill makes the Tornado last {X} s longer'],
    [6],
    from(3, 100, 150, 200, 300, 400, 500),
  ),
  gem(
    6091,
    Wind,
    ['旋涡', 'Maelstrom'],
    ['龙卷风伤害+{X}%，牵引力+{Y}%', 'Tornado deals {X}% more damage and pulls {Y}% harder'],
    [6],
    from(2, '25/100', '40/150', '60/200', '90/280', '130/360', '180/450', '250/600'),
  ),
  gem(
    6278,
    Wind,
    ['火旋风', 'Fire Whirl'],
    [
      '燃烧的怪物被龙卷风卷入后，每次燃烧额外损失最大血量的{X}%',
      'Tornado fans flames, which then burn {X}% of the maximum health at a time',
    ],
    [4],
    from(4, '10/5', '15/8', '20/12', '30/16', '40/20'),
  ),
  gem(
    6281,
    Wind,
    ['风眼', 'Eye of the Storm'],
    ['龙卷风中心的怪物额外受到{X}%伤害', 'Monsters in the middle of a Tornado take {X}% more damage'],
    [2],
    share(2.5, 3),
  ),
  gem(
    1012,
    Wind,
    ['子风暴', 'Spawning Storm'],
    [
      '龙卷风途中每次分出{X}个小龙卷风，伤害为{Y}%',
      'A Tornado spawns little ones: {X} at a time, at {Y}% damage',
    ],
    [3],
    from(5, '1/100', '1/150', '1/200', '1/250'),
  ),
];

/**
 * 6094 counts pierced monsters, so its numbers are plain. 6283 pays for its extra hurricane with a
 * penalty that falls from 45% to 27%, while 6284 adds one at no cost but exists only at quality 8.
 * In 6095 fewer hits release more vortices as quality rises, from '24/3' to '15/5'.
 */
const hurricane = [
  gem(
    6093,
    Wind,
    ['强风', 'Strong Wind'],
    ['飓风术伤害+{X}%，击退距离+{Y}%', 'Hurricane deals {X}% more damage and pushes {Y}% farther'],
    [2, 4, 6],
    from(2, '30/50', '50/80', '80/120', '120/160', '170/200', '230/250', '300/300'),
  ),
  gem(
    6094,
    Wind,
    ['穿云', 'Cloud Piercer'],
    ['飓风术穿透+{X}', 'Hurricane: pierce +{X}'],
    [3],
    from(3, 1, 2, 3, 4, 5, 6),
  ),
  gem(
    6095,
    Wind,
    ['雷旋', 'Lightning Vortex'],
    ['飓风术每命中{X}次，放出{Y}道雷电旋风', 'Every {X} hits of Hurricane: lightning vortex ×{Y}'],
    [5],
    from(5, '24/3', '20/3', '18/4', '15/5'),
  ),
  gem(
    6283,
    Wind,
    ['双飓风', 'Twin Hurricanes'],
    ['飓风术+1道，但伤害-{X}%', 'One more Hurricane, but all deal {X}% less damage'],
    [3],
    from(4, 450, 420, 380, 330, 270),
  ),
  gem(6284, Wind, ['额外飓风', 'Spare Hurricane'], ['飓风术+{X}道', 'Hurricane: {X} more'], [2], from(8, 1)),
];

/** What gems add to the wind skills. */
export const windGems: readonly Gem[] = [...tornado, ...hurricane];
