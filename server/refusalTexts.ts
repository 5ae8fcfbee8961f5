/*
 * Pairs each registered command with a fixed list of reply codes and gives every pair a bilingual
 * text row. The commands are read on each call, and the wording depends on the code alone.
 */
import { commands } from '#server/commands/index';
import { ReplyCode } from '#server/Refusal';

const texts: readonly (readonly [code: number, cn: string, en: string])[] = [
  [ReplyCode.NotEnough, '材料不足', 'Not enough materials'],
  [ReplyCode.NotOwned, '尚未拥有', 'You do not own this yet'],
  [ReplyCode.Locked, '尚未解锁', 'Not unlocked yet'],
  [ReplyCode.UsedUp, '次数已用完', 'No attempts left'],
  [ReplyCode.AtHighest, '已达到上限', 'The highest level is reached'],
  [ReplyCode.InUse, '正在使用中', 'This is in use'],
  [ReplyCode.NotPossible, '现在无法操作', 'This is not possible now'],
  [ReplyCode.Broken, '服务器出错，请稍后再试', 'The server failed. Please try again later'],
];

/** What clients show for refused commands: table texts found by the command and the code. */
export function refusalTexts() {
  // Two commands would give 16 rows, eight codes each. A code without an entry above gets no row.
  return [...commands.keys()].flatMap((command) =>
    texts.map(([code, cn, en]) => ({ id: `${command}:${code}`, cn, tw: '', en, isUpdate: 0 })),
  );
}
