/*
 * Draws the card of one piece of equipment: title, a slate with icon, name, sockets and key
 * figures, two attribute sections and the buttons. Small local helpers build the repeated blocks,
 * which reuse child names such as value and equipName. Code filling the card must therefore go
 * through the parent's name first. Heights of the sections follow from their content, since the
 * columns are given none.
 */
import { PALE, RISEN } from '#bundles/kit/colors';
import { bare } from '#bundles/kit/Layout';
import type { LayoutText } from '#bundles/kit/options';
import { fitted } from '#bundles/kit/texts';
import { part } from '#bundles/kit/Ui';
import equipItem from '#bundles/MorvBundle/Common/EquipItem';
import { socketRow } from '#bundles/screens/equip/equipSlot';
import { TouchBlocker } from '#engine/widgets/TouchBlocker';

/**
 * The inner width, shared by slate and sections. The frame around them is 48 wider, which leaves
 * 24 on either side.
 */
const WIDTH = 860;

/** The card of one piece. */
export default bare((ui) => {
  // x is the block's centre but the text is left-aligned, so it starts at x - w / 2. For
  // combatPower that is -124 - 100 = -224, the same left edge as the name above it. The score's
  // caption and value are placed by hand at -30 and -70 to match the rows this gives: -50 + 20 and
  // -50 - 20.
  const fact = (name: string, caption: LayoutText, x: number, w: number) =>
    ui.node(
      { name, x, y: -50 },
      ui.label(caption, { ...fitted(w, 38, 28), y: 20, align: 'left', color: PALE }),
      ui.text('', { name: 'value', ...fitted(w, 48, 38), y: -20, align: 'left' }),
    );
  /** Beside the card's title, since it is what the player compares first. */
  const change = (name: string, arrow: string, color: string) =>
    ui.node(
      { name, picture: 'kit/pill', x: 300, y: 160, w: 300, h: 80, active: false },
      ui.label('equipPower', { ...fitted(90, 44, 30), x: -94, color: PALE }),
      ui.sprite(`MorvBundle/Equip/${arrow}`, { x: -28, w: 40, h: 40 }),
      ui.text('', { name: 'value', ...fitted(146, 64, 46), x: 70, color }),
    );
  // The lines are named from lab1 upwards, and the fourth gets its own brown colour. Only addAttr,
  // with four lines, reaches it; baseAttr has just one.
  const section = (name: string, lines: number) =>
    ui.column(
      {
        name,
        picture: 'kit/panel/row',
        w: WIDTH,
        gapY: 4,
        paddingTop: 14,
        paddingBottom: 18,
        paddingLeft: 28,
        paddingRight: 28,
      },
      ui.column(
        { name: 'img', align: 'start' },
        ui.text('', { name: 'equipName', look: 'faint', fontSize: 28 }),
      ),
      ui.column(
        { name: 'bg', align: 'start', gapY: 6 },
        ...Array.from({ length: lines }, (_, i) =>
          ui.text('', { name: `lab${i + 1}`, fontSize: 36, ...(i === 3 && { color: '#a64a06' }) }),
        ),
      ),
    );
  // The better and worse pills share one place and both start hidden. They belong to Top yet sit
  // beside the title: the slate's upper edge is at 100, and padding 22, gap 8 and half the title's
  // 56 put the title's centre at 158, next to the pill's 160. Changing any of these moves the
  // title but not the pills.
  return ui.column(
    { w: WIDTH + 48, gapY: 8 },
    ui.text('', { name: 'title', ...fitted(WIDTH, 56, 42), look: 'title' }),
    ui.column(
      {
        name: 'Layout',
        picture: 'PropIcon/equipmentKuang/equipInfoBg_1',
        w: WIDTH + 48,
        gapY: 14,
        paddingTop: 22,
        paddingBottom: 30,
        with: [part(TouchBlocker)],
      },
      ui.node(
        { name: 'Top', picture: 'MorvBundle/Equip/slate', w: WIDTH, h: 200 },
        ui.use(equipItem, { name: 'EquipItem', x: -328 }),
        ui.node(
          { name: 'nameLayout', y: 46 },
          ui.text('', { name: 'equipName', ...fitted(440, 60, 44), x: -4, align: 'left' }),
          socketRow(ui, { x: 322, scale: 1.15 }),
        ),
        fact('combatPower', 'equipQuality', -124, 200),
        fact('levelBg', 'equipLevel', 54, 124),
        ui.label('equipScore', { ...fitted(110, 38, 28), x: 188, y: -30, align: 'left', color: PALE }),
        ui.text('', {
          name: 'unknowValue',
          ...fitted(110, 48, 38),
          look: 'gold',
          x: 188,
          y: -70,
          align: 'left',
        }),
        change('better', 'up', RISEN),
        change('worse', 'down', '#ff7a7a'),
      ),
      section('baseAttr', 1),
      section('addAttr', 4),
      ui.row(
        { name: 'btnNode', gapX: 40, paddingTop: 6 },
        ui.button('forgeQuality', { name: 'washingBtn', tone: 'violet', w: 340 }),
        ui.button('', { name: 'wearBtn', tone: 'green', w: 340, caption: { name: 'TitleLabel' } }),
      ),
    ),
  );
});
