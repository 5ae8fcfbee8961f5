/*
 * Builds sample screens as a table of layouts, one per key of kitPages. Most of what they show is
 * written in place: names, prices and progress are literals, while the icon and monster grids walk
 * the keys of the bundles' tables and so grow with them. Small helpers make the repeated parts,
 * and every entry but one goes through bare. The tabs entry goes through panel instead, because
 * tabbedPage is given the name of a method and TabsSample supplies it. The motion entry relies on
 * Held, which is attached to each figure of a strip and freezes it once it starts.
 */
import { monsters, roles } from '#bundles/creature/figures';
import creatures from '#bundles/creature/index';
import type { Art } from '#bundles/kit/art';
import { claimRow } from '#bundles/kit/claimRow';
import { countStepper } from '#bundles/kit/countStepper';
import { itemCell } from '#bundles/kit/itemCell';
import { bare, type Layout, panel } from '#bundles/kit/Layout';
import { listPopup } from '#bundles/kit/listPopup';
import { offerCell } from '#bundles/kit/offerCell';
import { playerRow } from '#bundles/kit/playerRow';
import { popup } from '#bundles/kit/popup';
import { rewardDialog } from '#bundles/kit/rewardDialog';
import { starRow } from '#bundles/kit/starRow';
import { tabbedPage } from '#bundles/kit/tabbedPage';
import { tip } from '#bundles/kit/tip';
import { part, type Ui } from '#bundles/kit/Ui';
import { equipment, items, skills, wallSkills } from '#bundles/PropIcon/items';
import { activities } from '#bundles/PropIcon/marks';
import { Component } from '#engine/Component';
import { Particles } from '#engine/motion/Particles';
import { Skeleton } from '#engine/motion/Skeleton';
import { HoleMask } from '#engine/widgets/HoleMask';
import { VectorDrawing } from '#engine/widgets/VectorDrawing';

/**
 * Turns a short name into the key of a prefab: m_bat becomes prefab/enemies/m_bat. The exclamation
 * mark and the cast silence the compiler, so a name without a prefab gives undefined here and is
 * not reported until something uses it. The names come from the keys of monsters and from the list
 * in the battle entry, and each needs a prefab under that key.
 */
const monsterLayout = (name: string) => creatures.prefabs![`prefab/enemies/${name}`] as Layout;

/** Holds a figure still in the middle of a motion. */
class Held extends Component {
  /**
   * Name of the motion to freeze. It has to be a key of the skeleton's clips, since start looks up
   * the duration there; the empty default is only a placeholder that strip replaces.
   */
  clip = '';
  /** Share of the motion. */
  at = 0;
  /**
   * Whether the figure is also shown flashing. When strip is asked for a hit, it sets this for the
   * shares between 0.4 and 0.7 only, which are 0.45 and 0.6, so two of the seven pictures flash
   * and the others show the plain motion before and after.
   */
  hit = false;

  /**
   * Reads the three fields once and leaves the figure in its final pose. The order matters: choose
   * the clip, move to the moment, then stop. Changing a field afterwards has no effect on a figure
   * that has already started.
   */
  override start(): void {
    // The skeleton is expected on a child named spine, not on the node that carries this
    // component. A prefab without that child, or with a child that has no Skeleton, makes start
    // fail with an error, because both exclamation marks only quiet the compiler.
    const figure = this.node.getChildByName('spine')!.getComponent(Skeleton)!;
    // Must come before advance, which moves along the clip that is playing at that time.
    figure.play(this.clip);
    // Turns the share into a length of time, because advance counts time and clips differ in
    // duration. With a share of 0.3 and a clip that lasts 0.8, the figure moves on by 0.24. This
    // way the same seven shares cover a short attack and a long death equally well.
    figure.advance(this.at * figure.clips[this.clip].duration);
    // Without this the figure would run on from the chosen moment, and the pictures of a strip
    // would no longer show different stages side by side.
    figure.paused = true;
    // The jump in time is already done at this point, so it cannot use up any of the flash.
    if (this.hit) figure.flash(1000);
  }
}

/** One motion as a strip of pictures. */
const strip = (ui: Ui<Component>, figure: string, clip: string, hit = false) =>
  ui.row(
    { gapX: 40 },
    ...[0, 0.15, 0.3, 0.45, 0.6, 0.75, 0.95].map((at) =>
      ui.use(creatures.prefabs![figure] as Layout, {
        with: [part(Held, { clip, at, hit: hit && at > 0.4 && at < 0.7 })],
      }),
    ),
  );

/**
 * Component for the tabs entry, whose only task is to own the method that tabbedPage is told to
 * call. The rows of that page all use 186 as the number reached, against goals of 80, 200 and 300.
 * The first is capped at a progress of 1 and gets a claim button; the other two stand at 0.93 and
 * 0.62 and get a go button instead. Only the first tab's column starts active, since !i is true
 * just for index 0.
 */
class TabsSample extends Component {
  /**
   * Named as the string 'changePage' in the tabs entry, so a new name has to be written in both
   * places. The body is empty because the sample has nothing of its own to do when the tab
   * changes.
   */
  changePage(): void {}
}

/**
 * Grades that the sample cells may ask for. Computed numbers are cast to it, so the compiler does
 * not check their range and the formulas must keep to 1 to 7. In the battle entry, ((i * 2) % 5) +
 * 2 gives 2, 4, 6, 3 and 5 for the five skills, which stays inside.
 */
type Quality = 1 | 2 | 3 | 4 | 5 | 6 | 7;

/**
 * The position of an id decides how its cell looks: cells derives the quality, the count and the
 * marks from the index. Moving an id changes all of these. An eighth id would get quality 8 once a
 * caller asked for that many, which is outside Quality.
 */
const goods = ['10001', '10002', '60001', '200001', 'box2', 'MagicWand', '666666'];

/**
 * Makes the first cells of the goods list, each in a different state. The third has an active
 * badge and the fifth is selected, so a row of three shows the badge but no selection, and a row
 * of five or more shows both. Counts rise in steps of 12, from 12 to 84 at the seventh. A count
 * above seven still gives seven cells, as slice stops at the end of the list. The type parameter
 * lets the same helper serve the bare pages and the one built for TabsSample.
 */
function cells<C>(ui: Ui<C>, count: number, w = 110) {
  return goods.slice(0, count).map((id, i) =>
    itemCell(ui, {
      w,
      quality: (i + 1) as Quality,
      icon: { picture: `PropIcon/item/item_${id}` },
      count: { text: `${(i + 1) * 12}` },
      badge: i === 2 ? { active: true } : {},
      select: { active: i === 4 },
    }),
  );
}

/**
 * The single ware inside an offer cell. Everything but the picture is fixed, so the three offers
 * differ only in what surrounds the ware: a price with a limit, an advertisement, or a claim with
 * a countdown.
 */
const icon = (ui: Ui<Component>, id: string) =>
  itemCell(ui, { w: 130, quality: 5, icon: { picture: `PropIcon/item/item_${id}` }, count: { text: 'x10' } });

/**
 * Lays out pictures as squares of side w, whatever their own proportions. At the default size the
 * width of 1060 has room for eight in a row: 8 × 118 plus 7 gaps of 14 is 1042, and a ninth would
 * need 1174. A change to w therefore also changes the number of rows and the height of the grid.
 */
const icons = (ui: Ui<Component>, arts: readonly Art[], w = 118) =>
  ui.grid({ w: 1060, gapX: 14, gapY: 10 }, ...arts.map((art) => ui.sprite(art, { w, h: w })));

/** Every template of the kit, and pictures of the bundles. */
export const kitPages = {
  kit: bare((ui) =>
    popup(
      ui,
      { title: '装备强化', h: 1900, close: true },
      ui.toggleGroup({ y: 810 }, ui.toggle('强化', { checked: true }), ui.toggle('洗练'), ui.toggle('升品')),
      ui.row({ y: 680, gapX: 14 }, ...cells(ui, 7)),
      starRow(ui, { x: -250, y: 572, full: 3 }),
      ui.checkbox('一键升到最高', { x: 60, y: 572, checked: true }),
      claimRow(ui, {
        y: 396,
        title: { text: '击败 300 只怪物' },
        cells: cells(ui, 3, 92),
        progress: { progress: 0.62, label: { string: '186/300' } },
        claim: { text: '领取' },
      }),
      playerRow(
        ui,
        {
          y: 166,
          rank: { string: '1' },
          icon: { picture: 'PropIcon/headIcon/head_1001' },
          playerName: { string: '晨曦守望者' },
          level: { string: '42' },
          note: { string: '战力 128.4K' },
        },
        ui.button('添加', { x: 320, w: 190, h: 90, tone: 'blue' }),
      ),
      ui.row(
        { y: -150, gapX: 18 },
        offerCell(ui, {
          offerName: { text: '一袋金币' },
          cells: [icon(ui, '10002')],
          goods: {},
          limit: { string: '今日 1/3' },
          buy: {},
          price: { string: '60' },
          priceIcon: { picture: 'PropIcon/item/item_10001' },
          mark: { text: '-50%' },
        }),
        offerCell(ui, {
          offerName: { text: '每日礼物' },
          cells: [icon(ui, 'weeklygift')],
          goods: {},
          ad: { text: '免费' },
          badge: { active: true },
        }),
        offerCell(ui, {
          offerName: { text: '英雄碎片' },
          cells: [icon(ui, 'Hbox2')],
          goods: {},
          claim: { text: '领取' },
          countdown: { string: '12:30:05' },
        }),
      ),
      countStepper(ui, { y: -430, least: {}, most: {}, field: { string: '1' } }),
      ui.row(
        { y: -568, gapX: 16 },
        ui.button('取消', { tone: 'red', w: 200 }),
        ui.button('详情', { tone: 'blue', w: 200 }),
        ui.button('Upgrade', { tone: 'green', w: 200 }),
        ui.button('抽取', { tone: 'violet', w: 200 }),
      ),
      ui.button('强 化', { y: -750, w: 480, h: 136 }),
    ),
  ),
  tip: bare((ui) =>
    tip(ui, {
      title: '提示',
      text: '花费 <color=#d93a4c>60</color> 钻石补满体力吗？',
      cancel: { text: '取消' },
      confirm: { text: '确定' },
      again: { text: '今日不再提示' },
      close: true,
    }),
  ),
  icons: bare((ui) =>
    ui.node(
      { w: 1080, h: 2160, edges: 'all', picture: 'kit/panel' },
      icons(ui, [
        ...Object.keys(items).map((id): Art => `PropIcon/item/item_${id}`),
        ...Object.keys(skills).map((id): Art => `PropIcon/skillIcon/${id}`),
        ...Object.keys(wallSkills).map((id): Art => `PropIcon/wallSkillIcon/${id}`),
      ]),
    ),
  ),
  more: bare((ui) =>
    ui.node(
      { w: 1080, h: 2160, edges: 'all', picture: 'kit/panel' },
      icons(ui, [
        ...Object.keys(equipment).flatMap((slot) =>
          [1, 3, 6].map((grade): Art => `PropIcon/equipment/equip_${slot}_${grade}`),
        ),
        ...[1, 2, 3, 4, 5, 6, 7].map((quality): Art => `PropIcon/gem/Icon_gem${quality}`),
        ...Object.keys(activities).map((name): Art => `PropIcon/activityIcon/${name}`),
        ...['1000', '1001', '1002', '1005'].map((id): Art => `PropIcon/headIcon/head_${id}`),
        ...[2000, 2003, 2006].map((id): Art => `PropIcon/headBorder/frame_${id}`),
        ...[1, 2, 3, 4, 5, 6].map((at): Art => `PropIcon/equipmentPos/equip_pos_${at}`),
        'PropIcon/item/item_90002',
        'PropIcon/item/item_glyph201',
        'PropIcon/item/item_WS_piece_1302',
        'ui/Wheel/MainBg',
        'ui/rune/1',
      ]),
      ui.row(
        { y: -700, gapX: 30 },
        ...['ui/Text/售罄_cn', 'ui/Text/售罄_en', 'ui/Text/h_已领取_cn', 'ui/Book/card4'].map((art) =>
          ui.sprite(art as Art, { sizeMode: 'frame' }),
        ),
      ),
    ),
  ),
  monsters: bare((ui) =>
    ui.node(
      { w: 1080, h: 2160, edges: 'all', picture: 'MorvBundle/Sprite/Background/bg01' },
      ui.grid(
        { w: 1060, gapX: 30, gapY: 50 },
        ...Object.keys(monsters).map((name) => ui.use(monsterLayout(name))),
        ...Object.keys(roles).map((name) => ui.sprite(`creature/${name}`, { w: 150, h: 150 })),
      ),
    ),
  ),
  motion: bare((ui) =>
    ui.node(
      { w: 1080, h: 2160, edges: 'all', picture: 'MorvBundle/Sprite/Background/bg01' },
      ui.column(
        { gapY: 90 },
        strip(ui, 'prefab/enemies/m_skeleton', 'run'),
        strip(ui, 'prefab/enemies/m_bat', 'run'),
        strip(ui, 'prefab/enemies/m_goblin', 'attack'),
        strip(ui, 'prefab/enemies/m_goblin', 'run', true),
        strip(ui, 'prefab/enemies/m_skeleton', 'dead'),
        strip(ui, 'prefab/role/role01', 'attack'),
      ),
    ),
  ),
  battle: bare((ui) =>
    ui.node(
      { w: 1080, h: 2160, edges: 'all', picture: 'MorvBundle/Sprite/Background/bg01' },
      ...(
        [
          ['m_minotaur', 0, 760, 1.6],
          ['m_goblin', -240, 760],
          ['m_spider-alt', 180, 720],
          ['m_skeleton', -290, 480],
          ['m_werewolf', -20, 420],
          ['m_shambling-zombie', 260, 470],
          ['m_rock-golem', 20, 130],
          ['m_bat', -240, 110],
          ['m_goblin', 280, 90],
          ['m_imp', -90, -70],
          ['m_slime', 150, -120],
        ] as const
      ).map(([name, x, y, scale = 1]) =>
        ui.node(
          { x, y, scale },
          ui.sprite('kit/shadow', { y: -66, w: 110, h: 34 }),
          ui.use(monsterLayout(name)),
        ),
      ),
      ui.text('1280', { x: 90, y: 590, bitmap: true, fontSize: 60, color: '#ffffff' }),
      ui.text('暴击 5.4K', { x: -20, y: 290, bitmap: true, fontSize: 76, color: '#ffd54a' }),
      ui.sprite('MorvBundle/Sprite/Background/wall', { w: 1080, h: 900, y: -770 }),
      ui.sprite('kit/shadow', { y: -368, w: 190, h: 44 }),
      ui.use(creatures.prefabs!['prefab/role/role01'] as Layout, { y: -270 }),
      ui.bar(
        { y: -590, w: 900, h: 56, progress: 0.78 },
        ui.text('7820 / 10000', { look: 'light', fontSize: 34 }),
      ),
      ui.node({ picture: 'kit/panel/dark', w: 1120, h: 420, y: -890 }),
      ui.row(
        { y: -800, gapX: 24 },
        ...Object.keys(skills)
          .slice(0, 5)
          .map((id, i) =>
            itemCell(
              ui,
              {
                w: 180,
                quality: (((i * 2) % 5) + 2) as Quality,
                icon: { picture: `PropIcon/skillIcon/${id}` },
                count: { text: `Lv.${i + 2}` },
              },
              ui.sprite('kit/shade', {
                ...{ w: 168, h: 168, color: '#1b1730a0' },
                ...{ type: 'filled', fillType: 'radial', fillStart: 0.25, fillRange: i / 5 },
              }),
            ),
          ),
      ),
      ui.row(
        { x: -300, y: -985, gapX: 24 },
        ...['1302', '1501', '3401'].map((id) =>
          itemCell(ui, {
            w: 112,
            quality: 4,
            icon: { picture: `PropIcon/wallSkillIcon/${id}` },
            count: { text: 'x2' },
          }),
        ),
      ),
      ui.button('x1.5', { x: 390, y: -985, w: 220, h: 104 }),
    ),
  ),
  fields: bare((ui) =>
    ui.node(
      { w: 1080, h: 2160, edges: 'all' },
      ...[1, 2, 3, 4, 5, 6].map((at) =>
        ui.sprite(`MorvBundle/Sprite/Background/bg0${at}`, {
          w: 356,
          h: 712,
          x: ((at - 1) % 3) * 360 - 360,
          y: at < 4 ? 370 : -370,
        }),
      ),
      ui.sprite('MorvBundle/Sprite/Background/wall', { w: 1080, h: 900, y: -900 }),
    ),
  ),
  drawing: bare((ui) =>
    ui.node(
      { w: 1080, h: 2160, edges: 'all', picture: 'MorvBundle/Sprite/Background/bg02' },
      ui.text('1280', { x: -300, y: 800, bitmap: true, fontSize: 70, color: '#ffffff' }),
      ui.text('暴击 5.4K', { x: 100, y: 800, bitmap: true, fontSize: 84, color: '#ffd54a' }),
      ui.sprite('PropIcon/skillIcon/105', { x: -400, y: 600, w: 160, h: 160, grayscale: true }),
      ...[0.25, 0.6, 0.9].map((fillRange, i) =>
        ui.sprite('kit/frame/3', {
          x: i * 200 - 180,
          y: 600,
          w: 160,
          h: 160,
          type: 'filled',
          fillType: 'radial',
          fillStart: 0.25,
          fillRange,
        }),
      ),
      ui.sprite('kit/star', { x: 0, y: 420, w: 700, h: 96, type: 'tiled' }),
      ui.widget(VectorDrawing, { x: -300, y: 200 }, [], [], (drawing) => {
        // The ring comes first and the wedge second, both around the drawing's own origin, so
        // moving the widget moves them together.
        drawing.circle(0, 0, 100);
        // Colour and width are state of the drawing and have to be set before stroke uses them.
        drawing.strokeColor = '#ffffff';
        drawing.lineWidth = 8;
        // Called while the path holds just the circle, so the edges of the wedge added below get
        // no white line.
        drawing.stroke();
        // Starts the wedge at the centre. Without this point, closing the arc would cut straight
        // across between its ends and leave a bow instead of a slice.
        drawing.moveTo(0, 0);
        // The radius of 90 keeps the wedge inside the ring: a line of 8 centred on radius 100
        // begins at 96, which leaves a gap of 6.
        drawing.arc(0, 0, 90, 0, 90);
        // Leads from the end of the arc back to the centre, which completes the outline before it
        // is filled.
        drawing.close();
        // The last two digits are the opacity: 80 in hexadecimal is 128 of 255, about half, so the
        // background shows through the wedge.
        drawing.fillColor = '#ff000080';
        drawing.fill();
      }),
      ui.widget(Particles, {
        x: 100,
        y: 200,
        spec: {
          rate: 50,
          life: [0.4, 0.9],
          speed: [140, 320],
          angle: [60, 120],
          size: [56, 10],
          colors: ['#ff9a2e', '#b31a08'],
          glow: true,
          spread: 30,
        },
      }),
      ui.widget(Particles, {
        x: 380,
        y: 200,
        spec: {
          rate: 30,
          life: [0.5, 1],
          speed: [100, 300],
          angle: [0, 360],
          size: [30, 16],
          colors: ['#ffffff', '#5fc4f2'],
          shape: 'shard',
          gravity: 300,
        },
      }),
      ui.node(
        { y: -500, w: 1080, h: 600 },
        ui.node({ w: 300, h: 200, with: [part(HoleMask, { radius: 30, color: '#1b173066' })] }),
      ),
    ),
  ),
  list: bare((ui) =>
    listPopup(
      ui,
      { title: '好友', close: true, h: 1500, below: 190 },
      ui.button('一键赠送', { y: -640, w: 420, tone: 'green' }),
      ui.column(
        { y: 200, gapY: 16 },
        ...['晨曦守望者', '小火球', 'Frostkeeper of the northern wall'].map((string, i) =>
          playerRow(
            ui,
            {
              icon: { picture: `PropIcon/headIcon/head_100${i}` },
              playerName: { string },
              level: { string: '30' },
              note: { string: '1 小时前' },
            },
            ui.button('赠送', { x: 320, w: 190, h: 90, tone: 'green' }),
          ),
        ),
      ),
    ),
  ),
  tabs: panel(TabsSample, (ui) =>
    tabbedPage(ui, {
      change: 'changePage',
      tabs: ['任务', '签到', '排行'].map((text, i) => ({
        text,
        page: ui.column(
          { name: text, active: !i, gapY: 20 },
          ...[80, 200, 300].map((count) =>
            claimRow(ui, {
              title: { text: `击败 ${count} 只怪物` },
              cells: cells(ui, 3, 92),
              progress: { progress: Math.min(1, 186 / count), label: { string: `186/${count}` } },
              ...(count < 186 ? { claim: { text: '领取' } } : { go: { text: '前往' } }),
            }),
          ),
        ),
      })),
    }),
  ),
  reward: bare((ui) =>
    rewardDialog(
      ui,
      { title: '恭喜获得', hint: { text: '点击任意处关闭' } },
      ui.row({ y: -20, gapX: 16 }, ...cells(ui, 5, 150)),
    ),
  ),
};
