import { expect, it } from 'vitest';
import mainTasks from '#bundles/excel/tables/tasks/Maintask';
import kinds from '#bundles/excel/tables/tasks/Maintasktype';
import { LONGEST_ENGLISH } from '#game/activity/tasks/TaskInfoCmpt';
import { lang } from '#main/lang/Language';
import { ready } from '#main/lang/TextKey';

it('the English name of every main task is read in full in the city', () => {
  const names = new Map(kinds.rows.map(({ _id, TaskShortName }) => [Number(_id), TaskShortName.en]));
  const shown = mainTasks.rows.map(({ tasktype, number }) =>
    lang.format(ready(names.get(Number(tasktype))!), number),
  );
  expect([...new Set(shown)].filter((name) => name.length > LONGEST_ENGLISH)).toEqual([]);
});
