/** Identifies a debuff, and is its row in the table "SkillDebuff". Code names them by `Debuff`. */
export enum EmDebuffType {
  /** No debuff. */
  Invalid = 0,
  /** Explosion where a shot hits. */
  Debuff301 = 301,
  /** Fiery explosion around an enemy. */
  Debuff302 = 302,
  /** Electric burst around an enemy. */
  Debuff303 = 303,
  /** Thunder around a struck enemy. */
  Debuff304 = 304,
  /** Lightning that leaps to another enemy. */
  Debuff305 = 305,
  /** Charged ground that slows. */
  Debuff306 = 306,
  /** Blow at the target. */
  Debuff308 = 308,
  /** Arcane explosion around an enemy. */
  Debuff309 = 309,
  /** Casts arcane missiles at the target. */
  Debuff310 = 310,
  /** Blow at everything in a small circle. */
  Debuff311 = 311,
  /** Trap that strikes the first enemy in it. */
  Debuff312 = 312,
  /** Casts a great tornado at the target. */
  Debuff314 = 314,
  /** Vacuum burst around a point. */
  Debuff317 = 317,
  /** Freeze that ignores immunity. It is added as a `Debuff410`. */
  Debuff320 = 320,
  /** Weakness: the target deals less damage. */
  Debuff332 = 332,
  /** Burning. */
  Debuff401 = 401,
  /** Knock-back. */
  Debuff402 = 402,
  /** Death mark: the target explodes when it dies. */
  Debuff403 = 403,
  /** Frostbite, which stacks. */
  Debuff404 = 404,
  /** Paralysis. */
  Debuff405 = 405,
  /** Slow. */
  Debuff406 = 406,
  /** Stun. */
  Debuff407 = 407,
  /** The target takes more damage. */
  Debuff408 = 408,
  /** Brittle: the target takes more damage from the skill while frozen. */
  Debuff409 = 409,
  /** Freeze. */
  Debuff410 = 410,
  /** Decay: the target loses 1% of its full health each second. */
  Debuff412 = 412,
  /** Burning ground. */
  Debuff413 = 413,
  /** One pull towards a point. */
  Debuff414 = 414,
  /** Lasting pull, or a mark that makes burns hurt more. */
  Debuff415 = 415,
  /** Frost damage over time. */
  Debuff416 = 416,
  /** Singularity that pulls enemies in and hurts them. */
  Debuff422 = 422,

  // The debuffs below have no behaviour, and adding one does nothing

  Debuff307 = 307,
  Debuff313 = 313,
  Debuff315 = 315,
  Debuff316 = 316,
  Debuff318 = 318,
  Debuff319 = 319,
  Debuff321 = 321,
  Debuff322 = 322,
  Debuff323 = 323,
  Debuff324 = 324,
  Debuff325 = 325,
  Debuff326 = 326,
  Debuff327 = 327,
  Debuff328 = 328,
  Debuff329 = 329,
  Debuff330 = 330,
  Debuff411 = 411,
  Debuff418 = 418,
  Debuff419 = 419,
  Debuff420 = 420,
  Debuff421 = 421,
}
