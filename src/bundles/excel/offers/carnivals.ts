/*
 * Turns carnival definitions into flat rows for the check-in gifts and the tasks, and defines two
 * carnivals in that form. Days have no number in the data: the row builders derive them, and the
 * row ids, from array positions, so reordering entries renumbers them.
 */
import { type Goods, gives } from '#bundles/excel/things/goods';

/**
 * The value is the target that the row builder puts into taskCondition.
 */
type Task = readonly [kind: number, value: number, reward: Goods];

/** A week of check-ins, tasks and points under one theme. */
export interface Carnival {
  /** Free and paid gift of each day. */
  signs: readonly (readonly [free: Goods, senior: Goods])[];
  /** The tasks of each day. */
  days: readonly (readonly Task[])[];
  /** Rewards by point total. */
  totals: Readonly<Record<number, Goods>>;
}

export const signRows = (signs: Carnival['signs']) =>
  signs.map(([free, senior], i) => ({
    _id: i + 1,
    freeRewards: gives(free),
    seniorRewards: gives(senior),
    fillCheck: 50,
  }));

/**
 * Ids hold the day in the hundreds and the task's place below: the second task of day 3 gets 100 *
 * 3 + 1 + 1 = 302. They stay unique up to 99 tasks a day.
 */
export const taskRows = ({ days }: Carnival) =>
  days.flatMap((tasks, day) =>
    tasks.map(([taskType, value, reward], i) => ({
      _id: 100 * (day + 1) + i + 1,
      taskDay: day + 1,
      taskType,
      taskCondition: { value },
      rewards: gives(reward),
      activity: 10,
    })),
  );

/**
 * Targets grow with the day, so the first task asks for 2 on day 1 and 14 on day 7. Three tasks on
 * seven days at 10 activity make 210, just above the highest total.
 */
export const gemCarnival: Carnival = {
  signs: [
    [{ gemKeys: 1 }, { fineGemKeys: 1 }],
    [{ washing: 5 }, { washingBags: 5 }],
    [{ gemKeys: 2 }, { fineGemKeys: 2 }],
    [{ washing: 10 }, { washingBags: 10 }],
    [{ gemKeys: 3 }, { fineGemKeys: 3 }],
    [{ gems: 2 }, { purpleGems: 1 }],
    [{ fineGemKeys: 1 }, { orangeGems: 1 }],
  ],
  days: [1, 2, 3, 4, 5, 6, 7].map((day) => [
    [712, 2 * day, { gemKeys: 1 }],
    [3, day, { washing: 3 }],
    [719, 2 * day, { diamonds: 20 }],
  ]),
  totals: {
    50: { gemKeys: 3 },
    100: { fineGemKeys: 1 },
    150: { purpleGems: 1 },
    200: { orangeGems: 1 },
  },
};

export const heroCarnival: Carnival = {
  signs: [
    [{ gemKeys: 1 }, { fineGemKeys: 1 }],
    [{ coins: 5000 }, { diamonds: 100 }],
    [{ gemKeys: 2 }, { fineGemKeys: 2 }],
    [{ coins: 8000 }, { diamonds: 150 }],
    [{ gemKeys: 3 }, { fineGemKeys: 3 }],
    [{ stamina: 30 }, { diamonds: 200 }],
    [{ fineGemKeys: 1 }, { fineGemKeys: 5 }],
  ],
  days: [1, 2, 3, 4, 5, 6, 7].map((day) => [
    [2, 3 * day, { gemKeys: 1 }],
    [709, 3 * day, { coins: 2000 }],
    [9, day, { diamonds: 20 }],
  ]),
  totals: {
    50: { gemKeys: 3 },
    100: { fineGemKeys: 1 },
    150: { fineGemKeys: 2 },
    200: { fineGemKeys: 5 },
  },
};
