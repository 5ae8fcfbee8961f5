/*
 * Guards tables of constants against lost, doubled or renumbered entries, mostly by counting names
 * and sampling a few values. The remaining tests check the configuration object, whose version,
 * address and download window are worked out from settings assigned at run time. Those settings
 * are static and shared, so each test that assigns them also registers their reset. No stage or
 * clock is simulated here; the download test works from the real time.
 */
import { expect, it, onTestFinished } from 'vitest';
import { GlobalData as LiveData } from '#main/core/config/GlobalData';
import { DLSInit } from '#main/legacy/template/values/DLSInit';
import * as DLSInit2 from '#main/legacy/template/values/DLSInit2';
import * as GameEnum from '#main/legacy/template/values/GameEnum';
import { GlobalConfig } from '#main/legacy/template/values/GlobalConfig';
import { GlobalData } from '#main/legacy/template/values/GlobalData';
import * as jump_id from '#main/legacy/template/values/jump_id';
import { LayerName } from '#main/legacy/template/values/LayerName';
import * as layer_order from '#main/legacy/template/values/layer_order';
import { EffectPath } from '#main/legacy/template/values/NewEffect';

/**
 * A numeric enumeration also maps each number back to its name. For { A: 0, 0: 'A' } only A is
 * kept, so a member counts once.
 */
const namesIn = (list: object) => Object.keys(list).filter((name) => Number.isNaN(Number(name)));

it('the enumerations are complete and number their members', () => {
  expect(namesIn(GameEnum)).toHaveLength(41);
  expect(Object.values(GameEnum).flatMap(namesIn)).toHaveLength(426);
  // Samples low and high values, because one member inserted in the middle would shift those
  // numbered after it. The keys 0 and 3 read the mapping from number to name.
  expect(GameEnum).toMatchObject({
    PPEventType: { Event_Wudi_Start: 0, Event_Skill_CD_Over: 86 },
    OldLoginStatus: { CHECK_NETWORK_START: 1, CHECK_NETWORK_ROLE_EXIST: 7 },
    RoleType: { RT_CRYSTAL: 512, RT_Dici: 1024 },
    MapTmxGid: { MapTmxGid_Enemy: 15, MapTmxGid_Boss: 79, MapTmxGid_Horse: 208 },
    CommonSkillTriggerType: {
      0: 'CommomSkillTriggerType_ByNone',
      3: 'CommonSkillTriggerType_HitByEnemy',
    },
  });
});

it('the screen tables are complete', () => {
  const ids = Object.values(jump_id);
  expect(ids).toHaveLength(79);
  // The ids are unique but not contiguous: 79 of them are spread between 1 and 123.
  expect([new Set(ids).size, Math.min(...ids), Math.max(...ids)]).toEqual([79, 1, 123]);
  expect(Object.keys(layer_order)).toHaveLength(18);
  const names = Object.entries(LayerName);
  expect(new Set(Object.values(LayerName)).size).toBe(197);
  expect(names.filter(([key, name]) => key !== name)).toHaveLength(19);
  expect(Object.keys(EffectPath)).toHaveLength(17);
});

it('the two forms of the constants differ in five names', () => {
  const [one, two] = [Object.keys(DLSInit), Object.keys(DLSInit2)];
  expect(one.filter((name) => !two.includes(name))).toEqual([
    '_item_type_yuanbao',
    '_item_id_yuanbao_ten',
    '_item_id_yuanbao_one',
  ]);
  expect(two.filter((name) => !one.includes(name)).sort()).toEqual(['CMD_PACKAGENAME', 'hero_type']);
  // Each form owns its own object, so a change made through one is not seen through the other.
  expect(DLSInit.g_dictRed).not.toBe(DLSInit2.g_dictRed);
  expect(DLSInit).toMatchObject({
    max_elite_chapter_num: 1021,
    monthly_card_ordinary_dicount: 18,
    buy_back_type_dandao: 5,
    ACTIVITY_TYPE_LOGIN_FUND_5: 80,
  });
});

it('the older values extend the live ones', () => {
  // Identity matters here, not equality: the older module hands out the live object itself, so a
  // write through either name reaches both.
  expect(GlobalData).toBe(LiveData);
  expect([GlobalData.myTeam, GlobalData.BG_WIDTH]).toEqual([[0], 1920]);
});

it('names its version by the newest release it knows', () => {
  // Registered before the first assignment, so that the reset also happens when an expectation
  // fails.
  onTestFinished(() => void Object.assign(GlobalConfig, { systemconfig: undefined, hot_config: undefined }));
  expect([GlobalConfig.Version, GlobalConfig.CDN_URL]).toEqual(['10188.135.10187', '']);
  GlobalConfig.systemconfig = { version: '7', CDN_URL: 'a' };
  expect([GlobalConfig.Version, GlobalConfig.CDN_URL]).toEqual(['7', 'a']);
  GlobalConfig.hot_config = { version: '9', CDN_URL: 'b' };
  // With both configs present the version joins the two, 7 and 9 into 7.0.9, while the address
  // comes from the hot config alone.
  expect([GlobalConfig.Version, GlobalConfig.CDN_URL]).toEqual(['7.0.9', 'b']);
});

// Offsets are in seconds from now. Only the middle case has its download time behind it and its
// opening still ahead. Margins of a minute keep the moment of the check from mattering.
it.each([
  ['before the download', 60, 120, false],
  ['before the opening', -60, 60, true],
  ['afterwards', -120, -60, false],
])('can be downloaded before its server opens: %s', (_case, preload, open, expected) => {
  onTestFinished(() => void (GlobalConfig.hot_config = undefined));
  const now = Date.now() / 1000;
  GlobalConfig.hot_config = { version: '9', preloadTime: now + preload, openServerTime: now + open };
  expect(GlobalConfig.IsInPreRegister()).toBe(expected);
});
