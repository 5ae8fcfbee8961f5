import { DebugSwitch } from '#main/core/config/DebugSwitch';

type Digit = '0' | '1' | '2' | '3' | '4' | '5' | '6' | '7' | '8' | '9';
type FlagName = `BitFlag${'0' | '1' | '2' | '3'}${Digit}`;

const BitFlags: readonly number[] = Array.from({ length: 32 }, (_, bit) => 2 ** bit);
const named = BitFlags.map((flag, bit) => [`BitFlag${String(bit + 1).padStart(2, '0')}`, flag]);

/** Bit flags `BitFlag01` (1) to `BitFlag32` (2 to the 31st). */
export const BitUtil = {
  ...(Object.fromEntries(named) as Readonly<Record<FlagName, number>>),
  BitFlags,

  /** Operands are treated as signed 32-bit integers, so `BitFlag32` never tests as set. */
  checkBitFlag(value: number, flag: number): boolean {
    if (DebugSwitch.isDebugging) {
      console.log('[BitUtil>checkBitFlag]>>', `0B${value.toString(2)}`, `0B${flag.toString(2)}`);
    }
    return (value & flag) === flag;
  },
};
