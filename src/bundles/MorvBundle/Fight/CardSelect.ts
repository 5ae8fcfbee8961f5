import { CARD } from '#bundles/battle/cards/cardPictures';
import {
  cardArt,
  cardList,
  cardScreen,
  starBurst,
  titleRibbon,
  turningRays,
} from '#bundles/battle/cards/pieces';
import { guideAnchor } from '#bundles/kit/guideAnchor';
import { bare } from '#bundles/kit/Layout';
import { PICK_GUIDES } from '#game/battle/cards/select/CCardSelectView';
import type { GuideId } from '#game/guide/guideScript';

const CARDS_Y = 110;
const SLOT = { w: 128, h: 128 };

export default bare((ui) => {
  const skillSlot = (n: number) =>
    ui.sprite(
      cardArt('socket'),
      { name: `Skill0${n}`, ...SLOT, x: (n - 3) * 152 },
      ui.sprite('', { name: 'Icon', ...SLOT }),
      ui.text('', { name: 'Count', look: 'title', fontSize: 44, x: 44, y: -46, overflow: 'none' }),
    );
  // The tutorial always points at the middle card.
  const anchor = (name: string, guideId: GuideId, active: boolean) =>
    ui.node({ name, ...CARD, y: CARDS_Y, active, with: [guideAnchor(guideId)] });

  return cardScreen(
    ui,
    ui.node(
      { name: 'Heading', y: 650 },
      turningRays(ui, 1000, { opacity: 170 }),
      titleRibbon(ui, 'cardPickTitle'),
    ),
    ui.button(
      'cardRefresh',
      { name: 'BtnRefresh', tone: 'blue', w: 400, h: 124, y: -430, size: 54 },
      ui.sprite('kit/icon/ad', { name: 'AD', w: 92, h: 92, x: -186, y: 36, angle: 12 }),
      ui.text('', { name: 'RemainCount', look: 'light', fontSize: 36, w: 700, y: -108 }),
    ),
    ui.sprite(
      'kit/panel/dark',
      { name: 'SkillList', w: 800, h: 184, y: -740 },
      ...[1, 2, 3, 4, 5].map(skillSlot),
    ),
    cardList(ui, CARDS_Y),
    starBurst(ui, CARDS_Y),
    anchor('GuideAnchor', '1003', true),
    ...PICK_GUIDES.map((guideId, i) => anchor(`Guide0${i + 1}`, guideId, false)),
  );
});
