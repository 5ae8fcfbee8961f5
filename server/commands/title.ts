/*
 * Raises the player's title and pays out the cornucopia, a daily gift of diamonds whose size
 * depends on the title. Claimed daily tasks fill `CornucopiaActive`; once full it can be emptied
 * for a reward once a day, and a new day sets it back to 0. Both parts use `privilegesOf`: an
 * upgrade stores its result, while the cornucopia works out its diamonds from it.
 */
import { CornucopiaRefusal, titleContracts } from '#main/net/contracts/title';
import { Item } from '#main/player/items/Item';
import { TitlePrivilege } from '#main/tables/hero/ExcelMPlayerTitleExcelData';
import { implement } from '#server/commands/command';
import { family } from '#server/family';
import { capTime } from '#server/player/capTime';
import { demandLevel } from '#server/player/guards';
import { grantFrames } from '#server/player/heads';
import { grant } from '#server/player/items';
import { powerOf } from '#server/player/power';
import { demand, ReplyCode } from '#server/Refusal';
import { numberOf, type StaticTables } from '#server/StaticTables';

const REWARDS = ['levelReward', 'playerLevelReward', 'powerReward'] as const;

/** Returns the privileges of all titles up to this one. */
const privilegesOf = (tables: StaticTables, title: number) =>
  tables
    .rows('PlayerTitle')
    .filter(({ _id }) => Number(_id) <= title)
    .map((row) => ({ type: numberOf(row.privilegeType), value: numberOf(row.privilegeValue) }));

const commands = implement(titleContracts, {
  global_upgradePlayerTitle: (_, call) => {
    const { player, tables } = call;
    const { global, level } = player.character;
    const next = tables.row('PlayerTitle', global.PlayerTitle + 1);
    demand(next, ReplyCode.AtHighest, 'The highest title is reached');
    demand(level >= numberOf(next.levelCondition), ReplyCode.Locked, 'The level is too low');
    demandLevel(call, numberOf(next.playerLevelCondition));
    demand(
      powerOf(player, tables) >= numberOf(next.powerCondition),
      ReplyCode.Locked,
      'The power is too low',
    );
    // All conditions are checked before this, so a refusal leaves the title alone. The privileges
    // are worked out after the raise, so that those of the new title are among them.
    global.PlayerTitle++;
    global.PlayerTitlePrivilege = privilegesOf(tables, global.PlayerTitle);
    grant(
      call,
      REWARDS.flatMap((column) => tables.stacks(next, column)),
    );
    // A title may come without a frame, and then the list is empty.
    const frames = next.frame ? [String(next.frame)] : [];
    return { PlayerTitlePrivilege: global.PlayerTitlePrivilege, ...grantFrames(player, call, frames) };
  },

  global_pickCornucopiaReward: (_, call) => {
    const { player, tables, clock } = call;
    const { global } = player.character;
    const isFull = global.CornucopiaActive >= tables.setting('Cornucopia_ActiveMax', 0);
    // `CornucopiaPicked` is the moment of the last claim, not a day. A claim at 23:59 lies before
    // the start of the next day, so a minute later the player may claim again.
    demand(global.CornucopiaPicked < clock.today, CornucopiaRefusal.claimed, 'It was claimed today');
    demand(isFull, CornucopiaRefusal.notFull, 'The cornucopia is not full');
    global.CornucopiaPicked = clock.now;
    // Titles add up: if two of them carry this privilege with values of 10 and 20, stacks of 10
    // and 20 diamonds are granted.
    const diamonds = privilegesOf(tables, global.PlayerTitle)
      .filter(({ type }) => type === TitlePrivilege.Cornucopia)
      .map(({ value }) => ({ id: Item.diamonds, count: value }));
    grant(call, diamonds);
  },
});

export default family({
  commands,
  blank: { character: { global: { PlayerTitle: 1, CornucopiaActive: 0, CornucopiaPicked: 0 } } },
  onDeed({ kind, amount }, { player, tables }) {
    if (kind !== 'dailyTaskClaimed') return;
    // With an amount of 20 and a unit of 5 this adds 100. The sum is not capped here, which is why
    // the claim asks for at least the maximum.
    player.character.global.CornucopiaActive += amount * tables.setting('Cornucopia_ActiveUnit', 0);
  },
  capTimes({ character }, { clock }) {
    // A claim time ahead of the clock would otherwise block the cornucopia until that day had
    // passed.
    capTime(character.global, 'CornucopiaPicked', clock.now);
  },
  newDay({ character }) {
    character.global.CornucopiaActive = 0;
  },
});
