/*
 * Holds the game's introduction and legal texts in Chinese and English and exports each as one
 * finished string. The language is chosen once, when the module loads, so a later change of
 * language does not alter them.
 */
import { languageCode } from '#main/lang/languageCode';

/**
 * Only the exact code 'en' selects English; every other value gets the Chinese text.
 */
const inLanguage = (chinese: string, english: string) => (languageCode === 'en' ? english : chinese);

/**
 * The line break inside each template is part of the text, so indenting the second line would show
 * up as spaces.
 */
export const introduction = inLanguage(
  `怪物从山谷涌来，你的法师站在城头。抽取卡牌、组合技能，守住城墙的每一寸。
适合 8 岁以上玩家。请注意休息，合理安排游戏时间。`,
  `Monsters pour out of the valley, and your mage stands on the wall. Pick cards, combine spells, and hold every stone of it.
For players aged 8 and up. Take breaks, and look after your eyes.`,
);

export const userAgreement = inLanguage(
  `本游戏在您自己的设备和您选择的服务器上运行。请友善对待其他玩家，不要使用会影响他人的程序。`,
  `The game runs on your own device and on the server that you choose. Be kind to other players, and use no program that spoils the game for them.`,
);

/**
 * Names the same stored data as childrensPrivacy, so change both, in both languages, whenever what
 * the server keeps changes.
 */
export const privacyTerms = inLanguage(
  `服务器保存您的账号名、角色名和游戏进度，以便您下次继续。这些数据只保存在服务器的数据文件夹中，不会发送到别处。`,
  `The server keeps your account name, your character's name and your progress, so that you can go on next time. This data stays in the server's data folder and is sent nowhere else.`,
);

export const childrensPrivacy = inLanguage(
  `未满 14 周岁的玩家，请在父母或其他监护人的陪同下阅读本协议，并在征得同意后再开始游戏。服务器只保存账号名、角色名和游戏进度，不收集其他信息。监护人可以随时要求查看或删除这些数据。`,
  `If you are under 14, read this together with a parent or guardian, and play with their consent. The server keeps an account name, a character's name and the progress, and nothing else. A guardian may ask to see this data or have it deleted at any time.`,
);
