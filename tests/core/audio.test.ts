/*
 * Checks the audio manager and the playing of sounds by id without a real sound device. A fake
 * output keeps a list of the voices now playing, and the tests read that list instead of
 * listening. Each test gets empty storage, a fresh manager on a node of the stage, and loaded
 * settings. Fades and endings need time, which the tests supply by stepping the stage by hand or
 * by waiting for a condition.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { AudioClip, assets } from '#engine/assets';
import { sound } from '#engine/audio/sound';
import { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import { storage } from '#engine/system';
import { AudioManager } from '#main/core/audio/AudioManager';
import { GlobalSoundCtrl, playBGM, playEffect } from '#main/core/audio/GlobalSoundCtrl';
import { Core } from '#main/core/Core';
import { DebugSwitch } from '#main/core/config/DebugSwitch';
import { ExcelMSound } from '#main/tables/settings/ExcelMSound';

let audio: AudioManager;
/** The sounds now playing: the music loop and short effects. */
let voices: { name: string; loop: boolean; volume: number }[];
let node: Node;

const clip = Object.assign(new AudioClip('sound', 'march'), { duration: 10 });

beforeEach(() => {
  storage.clear();
  voices = [];
  // Each call to play makes its own voice object. Stopping removes exactly that object, so two
  // equal effects stay apart, and a volume change writes into the object already listed.
  sound.output = {
    play: ({ name }, { loop, volume }) => {
      const voice = { name, loop, volume };
      voices.push(voice);
      return {
        stop: () => {
          voices = voices.filter((other) => other !== voice);
        },
        setVolume: (value) => {
          voice.volume = value;
        },
      };
    },
  };
  node = new Node();
  stage.root.addChild(node);
  audio = node.addComponent(AudioManager);
  Core.audio = audio;
  audio.load();
});

afterEach(() => {
  sound.output = null;
  node.destroy();
});

describe('the music', () => {
  it('falls silent with its switch, and comes back with the tune that was chosen since', () => {
    audio.playBgm(clip);
    stage.step(0.1);
    audio.switchMusic = false;
    // The music may take a few frames to go silent, so three steps of 0.1 s pass before the list
    // is checked.
    for (let i = 0; i < 3; i++) stage.step(0.1);
    expect(voices).toEqual([]);
    audio.playBgm(Object.assign(new AudioClip('sound', 'waltz'), { duration: 10 }));
    // A tune chosen while the switch is off makes no sound but is remembered. Switching on must
    // then start the waltz and not the march.
    expect(voices).toEqual([]);
    audio.switchMusic = true;
    expect(voices).toEqual([{ name: 'waltz', loop: true, volume: 1 }]);
  });

  it('tells once when it has stopped', async () => {
    const done = vi.fn();
    audio.setMusicComplete(done);
    audio.playBgm(clip);
    // Playback has to be under way before it is stopped, and progress above zero is the sign of
    // that.
    await vi.waitFor(() => expect(audio.progressMusic).toBeGreaterThan(0));
    stage.step(0.1);
    audio.stopMusic();
    stage.step(0.1);
    // A further step after the end would reveal a second call.
    stage.step(0.1);
    expect(done).toHaveBeenCalledOnce();
  });
});

describe('the settings', () => {
  it('are each player his own and survive a restart', () => {
    audio.volumeMusic = 0.5;
    audio.switchEffect = false;
    // Settings are stored for the current user. Saved under user 7, they must not show up when
    // another user loads, who gets the defaults 1 and true.
    Core.storage.setUser('7');
    audio.save();
    Core.storage.setUser('');
    // A new manager shares no memory with the first, so whatever it knows after load came from
    // storage.
    const next = new Node().addComponent(AudioManager);
    next.load();
    expect([next.volumeMusic, next.switchEffect]).toEqual([1, true]);
    Core.storage.setUser('7');
    next.load();
    expect([next.volumeMusic, next.volumeEffect, next.switchMusic, next.switchEffect]).toEqual([
      0.5,
      1,
      true,
      false,
    ]);
    Core.storage.setUser('');
  });

  // Text that can't be parsed gives all defaults, while a partial object keeps its 0.3 and gets
  // only the missing switch filled in.
  it.each([
    ['broken', '{', [1, true]],
    ['partial', '{"volume_music":0.3}', [0.3, true]],
  ])('that are %s are filled up with the defaults', (_, stored, values) => {
    Core.storage.set('game_audio', stored);
    audio.load();
    expect([audio.volumeMusic, audio.switchMusic]).toEqual(values);
  });

  it('keep what another version stored', () => {
    // The field "later" is unknown to the manager, yet it must survive a load followed by a save.
    Core.storage.set('game_audio', { volume_music: 0.5, later: 1 });
    audio.load();
    audio.save();
    expect(Core.storage.getJson('game_audio', null)).toMatchObject({ volume_music: 0.5, later: 1 });
  });
});

describe('sounds by id', () => {
  beforeEach(() => {
    // The counter belongs to GlobalSoundCtrl and not to the manager, so a new manager doesn't
    // reset it.
    GlobalSoundCtrl.effectAudioCount = 0;
    ExcelMSound.Inst.parsingJsonData([
      { _id: 'S1', filename: 'hit', type: '3' },
      { _id: 'BGM0', filename: 'march', type: '1' },
    ]);
    const content = { sounds: { hit: { sound: [], duration: 1 }, march: { sound: [], duration: 9 } } };
    assets.install({ sound: async () => ({ default: content }) });
  });

  it('play, but not more than six effects at once', async () => {
    playBGM('BGM0');
    for (let i = 0; i < 7; i++) playEffect('S1');
    // Seven voices are the music and six effects. The seventh effect is not heard, yet the counter
    // still reaches 7.
    await vi.waitFor(() => expect(voices).toHaveLength(7));
    expect(voices.filter(({ name }) => name === 'hit')).toHaveLength(6);
    expect(GlobalSoundCtrl.effectAudioCount).toBe(7);
  });

  it('are neither played nor counted while muted', () => {
    DebugSwitch.isMute = true;
    playBGM('BGM0');
    playEffect('S1');
    // Switched back before the check, so a failed expectation can't leave later tests muted.
    DebugSwitch.isMute = false;
    expect([voices, GlobalSoundCtrl.effectAudioCount]).toEqual([[], 0]);
  });
});
