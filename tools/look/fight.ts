import { seed } from '#engine/random';
import { stage } from '#engine/Stage';
import { Combat } from '#game/battle/Combat';
import { SkinSkillBtnView } from '#game/battle_ui/skills/SkinSkillBtnView';
import { addTrigger } from '#game/gm/gemTriggers';
import { GuideSwitch } from '#game/guide/GuideSwitch';
import { gemTrigger } from '#game/rules/triggers/sources';
import { Core } from '#main/core/Core';
import { PostQueue } from '#main/net/http/PostQueue';
import { SPlayer } from '#main/player/SPlayer';
import { ExcelMMonster } from '#main/tables/monsters/ExcelMMonster';
import { Constants } from '#main/tables/settings/Constants';
import { UIID } from '#main/ui/UIID';
import { AutoPlayer } from '../battle/AutoPlayer';
import { FakeClock } from '../battle/FakeClock';
import { hasBegun, holdWaves, type Mode, requestBattle, takeCards } from '../battle/staging';
import { enterCity, waitFor } from './game';

const FRAME = 1 / 60;
/** Effects are simulated only while they are drawn, so the last frames before a screenshot are. */
const DRAWN_FRAMES = 90;
const LONGEST_WAIT = 600;

/** The `name=value` arguments of `npm run look -- fight`, which docs/adding-things.md explains. */
export type FightSettings = Partial<
  Record<
    | 'mode'
    | 'level'
    | 'at'
    | 'seed'
    | 'player'
    | 'guides'
    | 'skills'
    | 'cards'
    | 'gems'
    | 'wall'
    | 'wallSkin'
    | 'skins'
    | 'monsters'
    | 'hp'
    | 'stop'
    | 'end'
    | 'name',
    string
  >
>;

const numbers = (list = '') => list.split(',').filter(Boolean).map(Number);

const clock = new FakeClock();
const player = new AutoPlayer();
let played = 0;

/** Logs in, starts the battle and freezes it on its first frame. */
export async function begin(settings: FightSettings): Promise<void> {
  GuideSwitch.guidesEnabled = settings.guides === 'on';
  await enterCity(settings.player);
  SPlayer.Inst.hWall.gm(...numbers(settings.wall).flatMap((skill) => [skill, 1]));
  if (settings.wallSkin) wearWallSkin(`wallskin${settings.wallSkin}`);
  if (settings.skins) equipSkinSkills(settings.skins);
  seed(Number(settings.seed ?? 1));
  requestBattle((settings.mode ?? 'campaign') as Mode, Number(settings.level ?? 3));
  const freeze = () => {
    if (!played && hasBegun()) stage.pause();
  };
  stage.addSystem('contacts', freeze);
  await waitFor(() => stage.paused);
  played = FRAME;
  takeCards(numbers(`${settings.skills ?? ''},${settings.cards ?? ''}`));
  for (const id of numbers(settings.gems)) addTrigger(gemTrigger(String(id), Constants.MaxGemstoneQuality));
  if (settings.monsters) sendOnly(settings.monsters, Number(settings.hp ?? 1e5));
}

function wearWallSkin(id: string): void {
  const { hWall } = SPlayer.Inst;
  hWall.updateSkinList({ [id]: { id, level: 5 } });
  hWall.updateUseWallSkinId(id);
}

/** "1001@2,1003" gives the hero both outfit skills, and uses the first after two seconds. */
function equipSkinSkills(list: string): void {
  const { hSkin } = SPlayer.Inst;
  const skills = list.split(',').map((entry) => entry.split('@'));
  const slots = skills.map(([skillId], i) => [i + 1, { skillId }]);
  hSkin.useSkillData = { [hSkin.planId]: Object.fromEntries(slots) };
  stage.addSystem('contacts', () => {
    for (const [i, [, second]] of skills.sort().entries()) {
      if (played >= Number(second))
        Combat.skinSkillBtns?.children[i].getComponent(SkinSkillBtnView)?.ctrl.useSkill();
    }
  });
}

/** Plays on to this second of the battle, then to the screen or the end that is asked for, and freezes it. */
export async function playTo(second: number, { stop, end }: FightSettings): Promise<void> {
  const restoreClock = clock.install();
  stage.resume();
  stage.root.opacity = 0;
  while (played < second - DRAWN_FRAMES * FRAME) await step(player);
  const isStopped = () => !!stop && !!Core.gui.root.find(stop)?.isLive;
  while (stop && !isStopped() && played < second + LONGEST_WAIT) await step(player, isStopped);
  stage.root.opacity = 255;
  if (stop) for (let i = 0; i < DRAWN_FRAMES; i++) await step();
  while (played < second) await step(player);
  restoreClock();
  if (end) await finish(end === 'win' ? 'GameSuccess' : 'GameFailed');
  stage.pause();
}

async function step(auto?: AutoPlayer, isStopped?: () => boolean): Promise<void> {
  clock.advance(FRAME);
  stage.step(FRAME);
  played += FRAME;
  // Lets the frame's asset loads finish.
  for (let turn = 0; turn < 4; turn++) await Promise.resolve();
  if (!isStopped?.()) auto?.play();
  if (PostQueue.postQueue.length) await awaitReplies();
}

/** The fake clock would time a post out long before the server can answer it. */
async function awaitReplies(): Promise<void> {
  stage.pause();
  while (PostQueue.postQueue.length) await new Promise(requestAnimationFrame);
  stage.resume();
}

async function finish(event: 'GameSuccess' | 'GameFailed'): Promise<void> {
  Core.message.dispatchEvent(event);
  await waitFor(() => Combat.model.serverResponse ?? Core.gui.has(UIID.CombatEndDialog));
  const until = stage.time + 2.5;
  await waitFor(() => stage.time > until);
}

/** "101x8,201" sends eight of monster 101 and one of 201, in place of the level's waves. */
function sendOnly(list: string, hp: number): void {
  holdWaves();
  for (const entry of list.split(',')) {
    const [id, count = 1] = entry.split('x').map(Number);
    const row = ExcelMMonster.Inst.getDataByListIdAndMap(id, 1);
    if (!row) throw new Error(`There is no monster ${id}`);
    for (let i = 0; i < count; i++) Combat.enemySystem.addEnemyType02(hp, 10, row);
  }
}
