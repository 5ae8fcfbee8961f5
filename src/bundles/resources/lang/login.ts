/*
 * Supplies the wording for signing in, choosing a server, downloading updates and reporting a lost
 * connection, and publishes the keys as `login`. Unlike the tables in `features`, this one is
 * imported by name in `index.ts` and becomes part of `earlyTexts`, because these texts are needed
 * before the rest has been added. A key moved from here into `features` would arrive only with
 * `lateTexts`, too late for the login screen.
 */
import type { TextPairs } from '#main/lang/TextPairs';

/** Logging in, updates and the connection. */
export const texts = {
  error401: [
    '你的账号在其他设备登录，你已下线。',
    'Your account is logged in on another device. You are logged out.',
  ],
  error403: ['服务器维护中', 'Server under maintenance...'],
  error409: ['网络通讯错误', 'Network communication error'],
  errorRecordDamaged: [
    '此账号的存档已损坏，请联系服务器管理者',
    'The saved game of this account is damaged. Please tell whoever runs the server.',
  ],
  errorServerFull: ['本服人数已满，不再接受新玩家', 'This server is full and takes no new players.'],
  errorLogin: ['连接超时，请重新登录', 'Connection timeout. Please try to log in again.'],
  serverStop: ['开服时间：{time}', 'Server opens at: {time}'],
  connectLong: ['正在尝试重新连接聊天服务器', 'Attempting to reconnect to chat server'],
  connectTips: ['网络已断开，正在重新连接…', 'Connection lost. Reconnecting...'],
  logintip3: [
    '修复将清除已缓存的资源，重启后游戏会热更新到最新版本，修复过程中游戏可能会关闭。是否修复？',
    'Repairing clears the cached resources. After the restart the game updates to the newest version, and it may close during the repair. Repair now?',
  ],
  logintip4: [
    '将清除游戏在本地的缓存数据，是否清除？',
    "The game's local cache data will be cleared. Clear it now?",
  ],
  hotUpdateTip: ['有新的资源更新,{value}M,点击更新', 'New resources updated, {value}M, click to update.'],
  updateReload: ['重新下载资源...', 'Redownloading resources...'],
  updateLoading: ['正在下载更新...', 'Downloading the update...'],
  updateFaild: ['资源下载失败', 'Resource download failed.'],
  updateTitle: ['发现新版本', 'New version'],
  updateNow: ['更新', 'Update'],
  updateRetry: ['重试', 'Retry'],
  updateExit: ['退出游戏', 'Quit'],
  fcmTips: ['防沉迷提示', 'Playtime Notice'],
  game_title: ['守城', 'Wall Guard'],
  login_notice: ['公告', 'Notices'],
  login_start: ['开始游戏', 'Start'],
  login_entering: ['进入游戏...', 'Entering the game...'],
  login_account: ['登录账号（不公开）', 'Login name, shown to nobody'],
  login_change: ['换区 ›', 'Change ›'],
  login_repair: ['清除缓存', 'Clear cache'],
  login_servers: ['选择服务器', 'Servers'],
  login_all_servers: ['全部服务器', 'All servers'],
  login_my_servers: ['我的服务器', 'My servers'],
  server_maintenance: ['维护中', 'Maintenance'],
  server_open: ['正常开放', 'Open'],
  server_recommended: ['推荐', 'Recommended'],
  login_agree: ['我已详细阅读并同意', 'I have read and agree to'],
  login_agreement: ['用户协议', 'User Agreement'],
  login_privacy: ['隐私保护指南', 'Privacy Policy'],
  login_children: ['儿童隐私协议', "Children's Privacy"],
  login_record: ['备案信息 ›', 'Filing record ›'],
  login_age: ['本游戏适合 8 周岁及以上玩家，未成年人请在监护人陪同下使用。', 'For players aged 8 and up.'],
  notice_none: ['暂无公告', 'No news today'],
  health_title: ['《健康游戏忠告》', 'Play healthily'],
  health_advice: [
    '抵制不良游戏，拒绝盗版游戏。\n注意自我保护，谨防受骗上当。\n适度游戏益脑，沉迷游戏伤身。\n合理安排时间，享受健康生活。',
    'Refuse bad and pirated games.\nProtect yourself, and beware of fraud.\nA little play is good for the mind; too much is not.\nPlan your time, and enjoy a healthy life.',
  ],
  login_advice: [
    '抵制不良游戏，拒绝盗版游戏。注意自我保护，谨防受骗上当。\n适度游戏益脑，沉迷游戏伤身。合理安排时间，享受健康生活。',
    'Play fair and stay safe. A little play is good for the mind; too much harms your health.',
  ],
} satisfies TextPairs;

/**
 * Placeholder names vary within this table, and the caller must use the one in the text:
 * `serverStop` expects `{time}` and `hotUpdateTip` expects `{value}`. The latter writes the unit
 * itself, so 12 becomes "12M".
 */
declare module '#main/lang/TextKey' {
  interface TextKeys {
    /**
     * `health_advice` and `login_advice` carry the same Chinese advice in different layouts, four
     * lines against two, so a change to the advice belongs in both. In English the second is a
     * shortened single line. `logintip3` and `logintip4` differ in substance: the first also warns
     * of a restart and an update, the second speaks only of clearing local data.
     */
    login: keyof typeof texts;
  }
}
