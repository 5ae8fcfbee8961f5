/*
 * Exercises the tree of counted red-dot items, the modules that fill it and the dots bound to it.
 * A module recomputes the count of an item, the item passes the change up to its parent, and a
 * bound dot is active while its item's count is above zero. dotOf supplies such a dot, and count
 * reads an item directly. The variable game holds the running city and has to be set by a
 * beforeEach or by the test itself before it is used.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { Node } from '#engine/Node';
import { storage } from '#engine/system';
import { markSeen } from '#game/city/common/seenFlags';
import { giftSeenKey, RPPassGiftModule } from '#game/redpoint/older/giftModules';
import { RPCastleModule, RPCastleSpell, RPSpellKey } from '#game/redpoint/older/RPCastleModule';
import { RPEquipModule } from '#game/redpoint/older/RPEquipModule';
import { RPOrderWarModule, RPShopModule, RPWishTreeModule } from '#game/redpoint/older/shopModules';
import { RPActivityModule, RPFundModule } from '#game/redpoint/older/tabbedModules';
import { EmRPCondition, EmRPModule, RedPointName } from '#game/redpoint/RedPointConst';
import { RedPointItem } from '#game/redpoint/RedPointItem';
import type { RedPointModule } from '#game/redpoint/RedPointModule';
import { RedPointModuleMgr } from '#game/redpoint/RedPointModuleMgr';
import { RedPointTree } from '#game/redpoint/RedPointTree';
import { Core } from '#main/core/Core';
import { C2S } from '#main/net/C2S';
import { HttpGetMails } from '#main/net/requests/HttpGetMails';
import { HttpOpenMail } from '#main/net/requests/HttpOpenMail';
import { Morv } from '#main/player/Morv';
import { SPlayer } from '#main/player/SPlayer';
import { sendMail } from '#server/player/mail';
import { enterCity, type Fight } from '#tests/battle/fight';
import { expectError } from '#tests/log';

let game: Fight;

/**
 * An unknown name gives undefined and not 0, so a check for 0 also proves that the item exists.
 */
const count = (name: string) => RedPointTree.Inst.getRedPointItem(name)?.count;

/** Returns the dot of a new button that shows this item. */
function dotOf(nodeName: string): Node {
  // The dot starts dark, so it can only become active through the binding. It hangs under the
  // button before the button is handed to addCommonBtn.
  const [button, dot] = [new Node('Button'), new Node('RedPoint')];
  dot.active = false;
  button.addChild(dot);
  Core.gui.ui.addChild(button);
  RedPointModuleMgr.Inst.addCommonBtn(button, nodeName);
  return dot;
}

describe('counting', () => {
  beforeEach(async () => {
    game = await enterCity();
  });

  it('passes up only the change that was applied', () => {
    const root = new RedPointItem('root');
    const [a, b] = [new RedPointItem('a', root), new RedPointItem('b', root)];
    a.updateCount(2);
    b.updateCount(1);
    // Counts stop at 0. Here a has 2 and the root 3, so of the -5 only -2 is passed up and the
    // root drops to 1; the next -1 changes nothing in either.
    a.updateCount(-5);
    a.updateCount(-1);
    expect([a.count, root.count]).toEqual([0, 1]);
  });

  it('finds the first item of a name, and gives each item one full check', () => {
    const [first, second] = [new RedPointItem('twin'), new RedPointItem('twin')];
    const checks = [first, second].map((item) => vi.spyOn(item, 'conditionCheck'));
    RedPointTree.Inst.refreshRedPointTree(0);
    RedPointTree.Inst.refreshRedPointTree(0);
    expect(RedPointTree.Inst.getRedPointItem('twin')).toBe(first);
    // The second refresh doesn't check the first twin again, and the second twin is never checked,
    // since its name leads to the first.
    expect(checks.map(({ mock }) => mock.calls.length)).toEqual([1, 0]);
  });

  it('a dot follows its item, and is let go with its screen even if it never showed', () => {
    const item = new RedPointItem('item');
    const [dot, gone] = [dotOf('item'), dotOf('item')];
    gone.parent!.destroy();
    item.updateCount(2);
    // The middle dot is made only now, after the update, and must take over the current count at
    // once. The destroyed one must stay untouched.
    expect([dot.active, dotOf('item').active, gone.active]).toEqual([true, true, false]);
    item.updateCount(-2);
    expect(dot.active).toBe(false);
  });
});

describe('mail', () => {
  beforeEach(async () => {
    game = await enterCity({
      build(player, world) {
        for (const title of ['One', 'Two']) sendMail(player, world, 'SYSTEM', { title });
      },
    });
  });

  it('is lit from a second login until the last mail is read', async () => {
    await game.reload();
    const dot = dotOf('MailRoot');
    // Loops over a copy, as opening a mail may change the list. The dot is checked before each
    // opening, so it has to hold out until the last mail.
    for (const { id } of [...SPlayer.Inst.hMails.mailList]) {
      expect(dot.active).toBe(true);
      C2S.c2h(HttpOpenMail.f([id]));
      game.run(0.2);
    }
    expect(dot.active).toBe(false);
  });

  it('goes out when the unread mails leave the mailbox', () => {
    SPlayer.Inst.hMails.updateData([]);
    Core.redPoint.getModule(EmRPModule.Mail)!.refreshRedPoint();
    expect(count('MailRoot')).toBe(0);
  });

  it('the game starts without a mail list that keeps failing, and lights the dot when it arrives', async () => {
    SPlayer.Inst.hMails.updateData([]);
    expectError(/mail_get_mails/);
    const login = game.reload();
    // The login is already under way but not yet awaited, so the losses are in place for its mail
    // requests; twenty in a row must not keep it from finishing.
    game.line.lose('mail_get_mails', ...Array(20).fill('request'));
    await login;
    game.run(5);
    expect(count('MailRoot')).toBe(0);
    // Called without kinds, this clears the losses that are left, so the request on the next line
    // gets through.
    game.line.lose('mail_get_mails');
    C2S.c2h(HttpGetMails.f());
    game.run(0.5);
    expect(count('MailRoot')).toBeGreaterThanOrEqual(2);
  });
});

describe('a new feature', () => {
  it.each([
    ['SweepRoot', RedPointName.Sweep],
    ['RankRoot', RedPointName.Rank],
    ['ChallengeRoot', RedPointName.Abyss],
  ])('lights %s until it is seen, and not again', async (root, feature) => {
    game = await enterCity({ level: 13 });
    const dot = dotOf(root);
    // Neither another feature being seen nor a refresh of the rank module may put this dot out.
    markSeen(RedPointName.Wall);
    Core.redPoint.getModule(EmRPModule.Rank)!.refreshRedPoint(EmRPCondition.Open);
    expect(dot.active).toBe(true);
    markSeen(feature);
    expect(dot.active).toBe(false);
    await game.reload();
    expect(count(root)).toBe(0);
  });

  it('stays dark while it is locked', async () => {
    game = await enterCity();
    expect(['SweepRoot', 'RankRoot', 'ChallengeRoot'].map(count)).toEqual([0, 0, 0]);
  });
});

describe('further families', () => {
  beforeEach(async () => {
    game = await enterCity({ player: 'advanced' });
  });

  function built<M extends RedPointModule>(module: M): M {
    module.buildNodeTree();
    RedPointTree.Inst.refreshRedPointTree(0);
    return module;
  }

  it('a cell of a tab goes out at its update', () => {
    built(new RPActivityModule()).refreshRedPoint('ActivityDaily', 2);
    expect(['RPFundPrefix_ActivityDaily_2', 'ActivityDaily', 'ActivityRoot'].map(count)).toEqual([0, 2, 8]);
    built(new RPFundModule()).refreshRedPoint('GrowFund_1', 1);
    expect(['RPFundPrefix_GrowFund_1_1', 'FundRoot'].map(count)).toEqual([0, 17]);
    built(new RPOrderWarModule()).refreshRedPoint('1');
    built(new RPWishTreeModule());
    expect(['OrderWarRoot', 'WishTreeRoot'].map(count)).toEqual([0, 4]);
  });

  it('a skill is lit once its upgrade is affordable, and goes out only with the skill', () => {
    const castle = built(new RPCastleModule());
    castle.refreshRedPoint(RPCastleSpell);
    expect(count(RPSpellKey(101))).toBe(1);
    // Losing the coins doesn't put the skill out: once lit, it stays so while the skill exists.
    SPlayer.Inst.updateProps({ items: { 10002: { id: '10002', count: 0 } } });
    castle.refreshRedPoint(RPCastleSpell);
    expect(count(RPSpellKey(101))).toBe(1);
    const data = vi.spyOn(Morv.skillSystem, 'getSkillDataById').mockReturnValue(undefined);
    castle.refreshRedPoint(RPCastleSpell);
    // Restored before the check, so that a failed expectation can't leave the mock behind for
    // other tests.
    data.mockRestore();
    expect(count(RPCastleSpell)).toBe(0);
  });

  it("the equipment's root stays the sum of its item", () => {
    built(new RPEquipModule()).refreshRedPoint(EmRPCondition.EquipMergerBtn);
    // Without this the next line would also hold for two items that are both 0 or both missing.
    expect(count('EquipPrefix_1')).toBeGreaterThan(0);
    expect(count('EquipRoot')).toBe(count('EquipPrefix_1'));
  });

  it('free boxes and gifts go out when they are taken or seen', () => {
    const shop = built(new RPShopModule());
    const gift = built(new RPPassGiftModule());
    expect(['ShopRoot', 'PassGiftRoot'].map(count)).toEqual([2, 1]);
    for (const adId of [1, 2, 3, 4, 19, 20, 21]) shop.refreshRedPoint(adId);
    // The flag has to be stored first, because the refresh goes by it.
    storage.setItem(giftSeenKey(EmRPModule.PassGift), '1');
    gift.refreshRedPoint(EmRPCondition.Open);
    expect(['ShopRoot', 'PassGiftRoot'].map(count)).toEqual([0, 0]);
  });
});
