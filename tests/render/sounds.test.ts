/*
 * Checks the game's sounds without playing them: first that each configured id leads to a file
 * with a duration, then that the battle sounds, synthesised into plain arrays, have a fitting
 * loudness and loop smoothly. The level helpers work on the samples that samplesOf returns.
 */
import { afterAll, describe, expect, it, vi } from 'vitest';
import { staticData } from '#bundles/excel/staticData';
import { battleSounds } from '#bundles/sound/battle';
import sound from '#bundles/sound/index';
import { synthesise } from '#engine/render/synthesise';
import { EmSoundConfig } from '#main/core/audio/EmSoundConfig';
import { ExcelMSound } from '#main/tables/settings/ExcelMSound';

it('every sound that the game names can be heard', () => {
  ExcelMSound.Inst.parsingJsonData(Object.values(staticData().MusicSound));
  const silent = Object.keys(EmSoundConfig).filter((id) => {
    const file = ExcelMSound.Inst.getSoundById(id)?.filename ?? '';
    return !sound.sounds![file]?.duration;
  });
  expect(silent).toEqual([]);
});

describe('battle sounds', () => {
  const RATE = 44_100;
  vi.stubGlobal(
    'AudioContext',
    class {
      state = 'closed';
    },
  );
  afterAll(() => vi.unstubAllGlobals());

  async function samplesOf(id: string): Promise<Float32Array> {
    // Only createBuffer is provided, and every channel of a buffer gives the same array.
    const createBuffer = (_channels: number, length: number) => {
      const samples = new Float32Array(length);
      return { getChannelData: () => samples };
    };
    return (await synthesise(battleSounds[id], { createBuffer } as unknown as AudioContext)).getChannelData(
      0,
    );
  }

  const level = (samples: Float32Array) =>
    Math.sqrt(samples.reduce((sum, x) => sum + x * x, 0) / samples.length);

  /** The level of the loudest tenth of a second, in decibels, without the bass that a phone can't play. */
  function levelOnPhone(samples: Float32Array): number {
    // Smoothing factor of a one-pole low-pass at 400 Hz, about 0.057; subtracting the running bass
    // leaves the higher tones.
    const follow = (2 * Math.PI * 400) / RATE;
    let bass = 0;
    const heard = samples.map((x) => x - (bass += follow * (x - bass)));
    let loudest = 0;
    // Windows of 4,410 samples start every 2,205, so a short burst isn't split between two of
    // them.
    for (let at = 0; at < heard.length; at += RATE / 20)
      loudest = Math.max(loudest, level(heard.subarray(at, at + RATE / 10)));
    return 20 * Math.log10(loudest);
  }

  it.each(Object.keys(battleSounds))(
    '%s is heard on a phone, and neither clips nor drowns the others',
    async (id) => {
      const samples = await samplesOf(id);
      expect(samples.every((x) => Math.abs(x) < 1)).toBe(true);
      // As amplitude, -31 dB is about 0.028 and -16 dB about 0.158.
      expect(levelOnPhone(samples)).toBeGreaterThan(-31);
      expect(levelOnPhone(samples)).toBeLessThan(-16);
    },
  );

  it.each(['S3', 'S4', 'S5', 'S14', 'S35'])('%s loops without a gap', async (id) => {
    const samples = await samplesOf(id);
    // Joins the last 900 samples to the first 900, about 20 ms each, as they meet when the sound
    // repeats.
    const seam = Float32Array.of(...samples.subarray(-900), ...samples.subarray(0, 900));
    expect(level(seam)).toBeGreaterThan(0.6 * level(samples));
  });
});
