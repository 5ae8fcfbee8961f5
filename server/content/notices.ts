/*
 * Holds the notices as constant data, in Chinese with an English version beside it.
 */
import type { Notice } from '#main/net/http/Notice';

/**
 * `Date.parse` gives milliseconds and reads a date without a time as midnight UTC: '2026-01-01'
 * becomes 1767225600. A malformed date would give NaN.
 */
const seconds = (date: string) => Date.parse(date) / 1000;

export const notices: readonly Notice[] = [
  {
    id: 1,
    title: '欢迎守城',
    text: `法师，你终于来了！

怪物正从山谷涌向城墙。你的技能会自动瞄准，而胜负取决于你的选择：每次升级，从三张卡牌中挑一张，组合出属于你的流派。

战斗之余，别忘了强化装备、镶嵌宝石、加固城墙。进度保存在服务器上，用同一个账号即可继续。

城在，人在。祝你好运！`,
    english: {
      title: 'Welcome',
      text: `Mage, you are here at last!

Monsters are pouring out of the valley towards the wall. Your spells aim themselves, so your choices decide the battle: at each level, pick one of three cards and make a build of your own.

Between battles, enhance your gear, set gems and strengthen the wall. Your progress is saved on the server: come back with the same account name.

Hold the wall, and good luck!`,
    },
    time: seconds('2026-01-01'),
    expiredTime: seconds('2100-01-01'),
    isQuiet: true,
  },
];
