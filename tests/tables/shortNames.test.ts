/*
 * Fills the short names of the main tasks with their numbers and checks that they fit the strip in
 * the city, English by its count of characters, Chinese by its measured width.
 */
import { expect, it } from 'vitest';
import mainTasks from '#bundles/excel/tables/tasks/Maintask';
import kinds from '#bundles/excel/tables/tasks/Maintasktype';
import { textMetrics } from '#engine/widgets/textMetrics';
import { CHINESE, LONGEST_ENGLISH } from '#game/activity/tasks/TaskInfoCmpt';
import { lang } from '#main/lang/Language';
import { ready } from '#main/lang/TextKey';

/** The names of all main tasks, as the strip in the city shows them. */
function namesIn(language: 'cn' | 'en'): string[] {
  // Both sides go through Number, so that a type given as text still finds its name.
  const names = new Map(kinds.rows.map(({ _id, TaskShortName }) => [Number(_id), TaskShortName[language]]));
  const shown = mainTasks.rows.map(({ tasktype, number }) =>
    lang.format(ready(names.get(Number(tasktype))!), number),
  );
  // Tasks with the same type and number give the same text, which is kept once.
  return [...new Set(shown)];
}

it('the English name of every main task is read in full in the city', () => {
  expect(namesIn('en').filter((name) => name.length > LONGEST_ENGLISH)).toEqual([]);
});

it('the Chinese name of every main task has room on the one line of its strip', () => {
  const style = { fontSize: 34 };
  expect(namesIn('cn').filter((name) => textMetrics.width(name, style) > CHINESE.textWidth)).toEqual([]);
});
