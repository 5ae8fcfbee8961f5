import type { PlayerGuide } from '#game/guide/PlayerGuide';
import type { CodeTextKey } from '#main/lang/TextKey';

type Shown = `show${string}` | `noteText${string}` | 'textType' | 'delay';

export interface Step extends Partial<Pick<PlayerGuide, keyof PlayerGuide & Shown>> {
  /** A layout's anchor starts disabled, and code enables it when its time has come. */
  waits?: true;
}

const hand: Step = { showGesture: true };
const spotlight: Step = { showGesture: true, showMask: true };
const says = (noteText01: CodeTextKey): Step => ({ showTextPrompt: true, noteText01 });
const points = (text: CodeTextKey): Step => ({ ...spotlight, ...says(text) });
/** Leaves the player free to tap something else. */
const advises = (text: CodeTextKey): Step => ({ ...hand, ...says(text) });
const tells = (...noteTexts: CodeTextKey[]): Step => ({ showTextPrompt2: true, noteTexts });
const waits = true;

/** What each step of each guide shows. Layouts and screens only say where its anchor is. */
export const guideScript = {
  1001: [{ ...points('guide_next_level'), waits }],
  1002: [{ showMonsterNote: true, noteText01: 'guide_monster_note', delay: 2 }],
  1003: [advises('guide_skill_card_note')],
  1004: [points('guide_equip_slot'), spotlight],
  1005: [points('guide_skill_book'), spotlight],

  2001: [hand],
  2002: [{ ...points('guide_level_box'), waits }],
  2003: [hand],
  2004: [{ ...points('guide_castle'), waits }],
  2005: [points('guide_equipment')],
  2006: [hand],
  2007: [hand],
  2008: [hand],
  2009: [hand],

  3001: [tells('guide_dialog_3001_1', 'guide_dialog_3001_2')],
  3002: [tells('guide_dialog_3002_1', 'guide_dialog_3002_2')],
  // The start of the battle would end a guide that is already showing.
  3003: [{ ...tells('guide_dialog_3003_1'), delay: 1 }],
  3004: [tells('guide_dialog_3004_1')],
  3005: [tells('guide_dialog_3005_1')],
  3006: [hand],
  3007: [hand],
  3008: [hand],
  3009: [hand],
  3010: [advises('guide_new_skill')],

  4001: [
    { ...points('castle_factory_guide_1'), waits },
    spotlight,
    points('castle_factory_guide_2'),
    spotlight,
    points('castle_factory_guide_3'),
  ],
  40021: [says('gemstone_guide_1')],
  4002: [{ ...spotlight, waits }, spotlight, points('box_guide_tenth'), spotlight, spotlight],
  4003: [
    { ...points('gemstone_guide_2'), waits },
    spotlight,
    spotlight,
    says('gemstone_guide_3'),
    points('gemstone_guide_4'),
  ],

  5001: [
    { ...tells('wallguide_1', 'wallguide_2', 'wallguide_3'), textType: 'x', showMask: true, waits },
    { ...points('wallguide_2'), waits },
  ],
  5002: [{ ...hand, delay: 1 }],
  5003: [{ ...spotlight, waits }],
  5004: [{ ...spotlight, waits }],
  5005: [{ ...hand, waits }],
  5006: [hand],
  5007: [hand],
} satisfies Record<number, Step[]>;

export type GuideId = `${keyof typeof guideScript}`;

/** Returns the fields of a step's anchor on a node, and whether the anchor waits to be enabled. */
export function scriptOf(guideId: string, step: number | string): Step {
  return (guideScript as Record<string, Step[]>)[guideId]?.[Number(step) - 1] ?? spotlight;
}
