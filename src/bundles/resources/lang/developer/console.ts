/*
 * Supplies labels, input hints and result messages for grants, guild values, abyss runs and
 * batches of accounts. The object is checked against TextPairs yet keeps its literal keys, and the
 * declaration at the end derives the key type from them, so object and type can't drift apart. The
 * English of console_batchFailed opens with a comma to continue a sentence: after
 * console_batchDone with 8, a value of 2 reads "Granted to 8, failed: 2".
 */
import type { TextPairs } from '#main/lang/TextPairs';

/** The developers' console in the wish tree's screen. */
export const texts = {
  console_open: ['GM', 'GM'],
  console_title: ['GM指令', 'GM Console'],
  console_run: ['执行', 'Run'],
  console_item: ['增加道具', 'Item and count'],
  console_piece: ['创建装备', 'Piece of equipment'],
  console_pieceLines: ['创建装备，指定两条属性', 'The same with two attributes'],
  console_gem: ['创建宝石：部位，品质', 'Gem, with its slot and quality'],
  console_clearPieces: ['清空未穿戴的装备', 'Deletes all unused equipment'],
  console_clearGems: ['清空未镶嵌的宝石', 'Deletes all unused gems'],
  console_wishPoints: ['增加宝箱的许愿值', "Points for a box's wish bottle"],
  console_pass: ['通过下一关', 'Wins the next level'],
  console_guildExp: ['增加公会经验', 'Guild experience'],
  console_guildCoins: ['增加公会币', 'Guild coins'],
  console_guildActivity: ['增加公会活跃度', 'Guild activity'],
  console_stored: ['设置恢复体力数量', 'Stored stamina supplies'],
  console_missed: ['设置追回购买体力数量', 'Missed stamina purchases'],
  console_wallSkills: ['本地城墙技能：编号，等级', 'Wall skills and levels, not saved'],
  console_abyssAffixes: ['下次深渊的三个词缀', 'Affixes of the next abyss run'],
  console_abyssMonsters: ['下次深渊的三种怪物', 'Monsters of the next abyss run'],
  console_grantOwn: ['本账号全部赠送并通关', 'Everything, and levels 1 to 70'],
  console_grantEach: ['逐个账号全部赠送并通关', 'The same for each account'],
  console_noItem: ['没有该道具', 'There is no such item'],
  console_noGem: ['无此宝石', 'There is no such gem'],
  console_amassFailed: ['设置恢复体力数量失败', "The stored stamina couldn't be set"],
  console_recoveryFailed: ['设置追回购买体力数量失败', "The missed purchases couldn't be set"],
  console_patience: ['稍安勿躁...', 'One moment...'],
  console_saving: ['GM完毕，请等待5秒再下线或重登', 'All sent. Wait 5 seconds before you log out.'],
  console_saved: ['完毕', 'Done'],
  console_busy: ['批量bianerge执行中', 'The last run is still under way'],
  console_noAccounts: ['请输入账号列表', 'Enter a list of accounts'],
  console_batch: ['批量bianerge开始：{val}个账号', 'Granting to {val} accounts'],
  console_batchLogin: ['批量bianerge：登录{val}', 'Logging in {val}'],
  console_batchDone: ['批量bianerge完成：成功{val}', 'Granted to {val}'],
  console_batchFailed: ['，失败：{val}', ', failed: {val}'],
} satisfies TextPairs;

/**
 * Extends an interface that belongs to another module. The import and export in this file make
 * that possible: in a plain script the same words would declare a new module.
 */
declare module '#main/lang/TextKey' {
  interface TextKeys {
    console: keyof typeof texts;
  }
}
