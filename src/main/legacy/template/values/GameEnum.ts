/** Enumerations of the older template's action game on scrolling tile maps. Their misspelt names are kept. */

export enum ESkillEventType {
  /**
   * Without written values the members count from 0 in order. A member put in the middle, or
   * moved, changes the number of each one after it, which matters wherever the plain number is
   * kept instead of the name.
   */
  E_SET_ANIMONCE,
  E_SET_BULLET,
  E_SET_INVALID,
}

export enum WudiState {
  WDS_NullState,
  WDS_change,
  WDS_longChengxin,
  WDS_long_attack,
  WDS_long_ready_go,
  WDS_long_go,
}

export enum EnemyCallState {
  EnemyCallStateNone,
  EnemyCallStatePrepare,
  EnemyCallStateFly,
  EnemyCallStateFlyout,
}

export enum BossSkillEleType {
  BossSkillEleTypeMove,
  BossSkillEleTypeStay,
  BossSkillEleTypeSkill,
  BossSkillEleTypeSkillMove,
  BossSkillEleTypeCrash,
  BossSkillEleTypeFollowY,
  BossSkillEleTypeSetpos,
  BossSkillEleTypeSetColor,
  BossSkillEleTypeCallMonster,
  BossSkillEleTypeSpeak,
  BossSkillEleTypeMoveBezier,
  BossSkillEleTypeShowEffOnce,
  BossSkillEleTypeFlipX,
  BossSkillEleTypeShowName,
  BossSkillEleTypeDialog,
  BossSkillEleTypeMoveForward,
  BossSkillEleTypeJump,
  BossSkillEleTypeJumpDown,
  BossSkillEleTypeSetBox,
  /**
   * Not a kind but the number of kinds: counting from 0 makes it 19. Keep it last, and add new
   * kinds above it.
   */
  BossSkillEleTypeNum,
}

/**
 * Shares many endings with `BossSkillEleType` but not the numbers: `Skill` is 9 here and 2 there,
 * `Jump` 8 and 16. Convert by name, not by casting.
 */
export enum EnemyRoutineType {
  EnemyRoutineTypeMove,
  EnemyRoutineTypeHover,
  EnemyRoutineTypeStay,
  EnemyRoutineTypeStayMap,
  EnemyRoutineTypePlace,
  EnemyRoutineTypeCrash,
  EnemyRoutineTypeClearCrash,
  EnemyRoutineTypeDie,
  EnemyRoutineTypeJump,
  EnemyRoutineTypeSkill,
  EnemyRoutineTypeCrashExpl,
  EnemyRoutineTypeMoveForward,
  EnemyRoutineTypeSkillMove,
  EnemyRoutineTypeSetBox,
  EnemyRoutineTypeClearBox,
  EnemyRoutineTypeWarning,
  EnemyRoutineTypeFlip,
  EnemyRoutineTypeFollowY,
  EnemyRoutineTypeLaser,
  EnemyRoutineTypeAimMove,
  EnemyRoutineTypeJumpDown,
  /**
   * Stays last, so that its value, 21, equals the number of routine types above it.
   */
  EnemyRoutineType_Count,
}

export enum BossSkillCallMonsterActType {
  BossSkillCallMonsterActTypeMove,
  BossSkillCallMonsterActTypeMoveCurve,
  BossSkillCallMonsterActTypeMoveThrow,
}

/**
 * A third numbering for similar words: `Skill` is 1 here, unlike in both enums above.
 */
export enum BossRoutineUnitType {
  BossRoutineUnitTypeMove,
  BossRoutineUnitTypeSkill,
  BossRoutineUnitTypeDialog,
  BossRoutineUnitTypeDie,
}

export enum BossSkillUnitMoveType {
  BossSkillUnitMoveTypeMove,
  BossSkillUnitMoveTypeStay,
  BossSkillUnitMoveTypePlace,
}

export enum OldLoginStatus {
  /**
   * Starts at 1, so the last status is 7 and a 0 matches none of them.
   */
  CHECK_NETWORK_START = 1,
  CHECK_NETWORK_GOTO_LOGIN,
  CHECK_NETWORK_GETUSERINFO,
  CHECK_NETWORK_FAIELD,
  CHECK_NETWORK_LOGIN_SERVER,
  CHECK_NETWORK_GUEST_RESGISTER,
  CHECK_NETWORK_ROLE_EXIST,
}

/**
 * The value is 3 times the horizontal part plus the vertical part, with left, right, centre as 0,
 * 1, 2 and bottom, top, centre as 0, 1, 2. `CoordinateType_Right_Top` is 3 * 1 + 1 = 4. The centre
 * comes last in both, so the numbers do not run across the screen.
 */
export enum CoordinateType {
  CoordinateType_Left_Bottom,
  CoordinateType_Left_Top,
  CoordinateType_Left_Vcenter,
  CoordinateType_Right_Bottom,
  CoordinateType_Right_Top,
  CoordinateType_Right_Vcenter,
  CoordinateType_Hcenter_Bottom,
  CoordinateType_Hcenter_Top,
  CoordinateType_Hcenter_Vcenter,
}

export enum PPEventType {
  /**
   * The first event is 0, so a check for whether an event was given must not rely on truthiness.
   */
  Event_Wudi_Start,
  Event_Wudi_End,
  Event_AddCoin,
  Event_AddBox,
  Event_UpdateDis,
  Event_UpdateBonus,
  Event_UpdateHufu,
  Event_UpdateRuhua,
  Event_SetMaxRecord,
  Event_AddSavePlayer,
  Event_AddKilledEnemy,
  Event_AddKilledEliteEnemy,
  Event_EnemyDie,
  Event_EnemyCreate,
  Event_AddCard,
  Event_WushuangStart,
  Event_DownHorse,
  /**
   * The numbers do not follow the words' natural order: `Event_QTE_End` is 19 and
   * `Event_QTE_Enter` is 20. Do not compare these events by size.
   */
  Event_QTE_Wait,
  Event_QTE_Start,
  Event_QTE_End,
  Event_QTE_Enter,
  Event_QTE_Once,
  Event_Stage_Clear,
  Event_Stage_Succ,
  Event_QTE_Change_Strike,
  Event_Warn_Boss,
  Event_Warn_Enemy,
  Event_Change_FightingMode,
  Event_MoveAt_Jump,
  Event_Shake_Screen,
  Event_ShakeX_Screen,
  Event_Pause_Game,
  Event_Resume_Game,
  Event_Kill_Boss_CG_START,
  Event_Boss_ShowStart,
  Event_Boss_ShowEnd,
  Event_Boss_Die,
  Event_Blood_Show,
  Event_Show_ErrorMsg,
  Event_PlayersEscape,
  Event_BossUpgrade_Closeup_End,
  Event_Item_Closeup_Start,
  Event_Item_Closeup_End,
  /**
   * One of three separate pause and resume pairs: 31 and 32, 43 and 44, 81 and 82. A handler for
   * one pair's numbers does not match the others.
   */
  Event_PauseGameButUi,
  Event_ResumeGameButUi,
  Event_ShowDialogOnce,
  Event_PlayBGmusic,
  Event_AddCoin_Effect,
  Event_GetActSkillStone,
  Event_GetFlurryStone,
  Event_GetDragonBall,
  Event_Flurry_Start,
  Event_Flurry_End,
  Event_Fly_Start,
  Event_Fly_End,
  /**
   * Its end event is far down the list: the start is 55 and the end is 80. Other pairs, such as
   * `Event_Fly_Start` and `Event_Fly_End`, are neighbours, so an end cannot be had by adding 1 to
   * a start.
   */
  Event_Faceoff_ShakeScreen_Start,
  Event_TimeOver,
  Event_FlagsCreate,
  Event_InfiniteLevelTransition,
  Event_GodOfWarrior_CG_Start,
  Event_GodOfWarrior_Start,
  Event_GodOfWarrior_End,
  Event_HeroAttackByEnemy,
  Event_HeroAttackByTrap,
  Event_HeroJump,
  Event_HeroDoubleJump,
  Event_HeroDie,
  Event_HeroReleaseBulletOnce,
  Event_BossCreate,
  Event_Boss_KuangBao,
  Event_Pvp_GetPropBomb,
  Event_Pvp_GetPropSkill,
  Event_Pvp_GetPropDici,
  Event_Pvp_GetPropSprint,
  Event_Pvp_ReadyStart,
  Event_Pvp_ReadyFinish,
  Event_Pvp_StageClear,
  Event_Game_StopMapRoll,
  Event_Press_Gow,
  Event_Map_Cleaning,
  Event_Faceoff_ShakeScreen_End,
  Event_PauseGameButUiInXuZhangBoss,
  Event_ResumeGameButUiInXuZhangBoss,
  Event_Start_Game,
  Event_Game_Win,
  Event_Game_Fail,
  /**
   * The last event is 86. This enum has no counting member, so a loop over all events needs its
   * bound from elsewhere.
   */
  Event_Skill_CD_Over,
}

export enum KillBossCgType {
  KillBossCgType_DI_JIANG_JI_PO,
  KillBossCgType_DI_ZHEN_TU_PO,
  KillBossCgType_TIAO_ZHAN_JIE_SHU,
}

export enum LevelType {
  LevelType_None,
  LevelType_Normal,
  LevelType_Elite,
  /**
   * The capital Y belongs to the name, so code must spell it this way. Its value is 3.
   */
  LevelTYpe_MoWang,
  LevelType_Infinite,
  LevelType_Horse,
  LevelType_Ruhua,
  LevelType_PVP,
}

/**
 * Its numbers 0 to 14 match the first fifteen of `MapTmxGid`, member by member:
 * `MapObjectGid_DICI` and `MapTmxGid_Dici` are both 10. A change to one list breaks that match
 * unless the other follows.
 */
export enum MapObjectGid {
  MapObjectGid_NONE,
  MapObjectGid_CUBE,
  MapObjectGid_RTRI,
  MapObjectGid_LTRI,
  MapObjectGid_COIN,
  MapObjectGid_GEM,
  MapObjectGid_FLURRY,
  MapObjectGid_STONE,
  MapObjectGid_STUMB,
  MapObjectGid_SUPERSTONE,
  MapObjectGid_DICI,
  MapObjectGid_SUPERDICI,
  MapObjectGid_BIGCRYSTAL,
  MapObjectGid_MIDCRYSTAL,
  MapObjectGid_SMALLCRYSTAL,
}

export enum MapTmxGid {
  MapTmxGid_None,
  MapTmxGid_Cube,
  MapTmxGid_Right,
  MapTmxGid_Left,
  MapTmxGid_coin,
  MapTmxGid_gem,
  MapTmxGid_flurry,
  MapTmxGid_stone,
  MapTmxGid_stumb,
  MapTmxGid_SuperStone,
  MapTmxGid_Dici,
  MapTmxGid_SuperDici,
  MapTmxGid_BigCrystal,
  MapTmxGid_MidCrystal,
  MapTmxGid_SmallCrystal,
  MapTmxGid_Enemy,
  /**
   * From the enemy's 15 on, the starts lie 64 apart: 15, 79, 143, 207. The values between them
   * have no names here, so a number such as 80 gives undefined when looked up in the enum.
   */
  MapTmxGid_Boss = 79,
  MapTmxGid_Prop = 143,
  MapTmxGid_End = 207,
  /**
   * Counts on from the written 207 to 208, so `MapTmxGid_End` is not the highest value.
   */
  MapTmxGid_Horse,
}

export enum MapState {
  Map_State_None,
  Map_State_Fighting,
  Map_State_Wait,
  Map_State_GetCoin,
  Map_State_End,
}

export enum MapLandObjectType {
  LandObjectTypeEnemy,
  LandObjectTypeBoss,
  LandObjectTypeBossWarn,
  LandObjectTypeEnemyWarn,
  LandObjectTypeBox,
  LandObjectTypeActSkillStone,
  LandObjectTypePassSkillStone,
  /**
   * One past the last real type: the types are 0 to 6 and this is 7, so compare with less-than.
   */
  LandObjectTypeMax,
}

export enum CrystalState {
  CrystalState_None,
  CrystalState_Wait,
  CrystalState_Fly,
  CrystalState_Stay,
  CrystalState_Expl,
  CrystalState_End,
}

/**
 * The members stand in order of depth, from `GLZ_BGnd` at 1 to `GLZ_UI` at 9 and `GLZ_Guide` at
 * 10. A new layer belongs at its place in that order, and the ones after it move up by one.
 */
export enum GameLayerZOrder {
  GLZ_Begin,
  GLZ_BGnd,
  GLZ_BGTMX,
  GLZ_OBJTMX,
  GLZ_FIGHT_BG,
  GLZ_FIGHT,
  GLZ_FIGHT_FRONT,
  GLZ_FrontTMX,
  GLZ_Front,
  GLZ_UI,
  GLZ_Guide,
  /**
   * The value 11 includes `GLZ_Begin`, which leaves ten layers between the two marks.
   */
  GLZ_COUNT,
}

export enum PlayerGroupState {
  PGS_COMM,
  PGS_CHONGCI,
  PGS_WUDI,
  PGS_QTE_Start,
  PGS_QTE_Enter,
  PGS_QTE_Wait,
  PGS_Finish,
  PGS_RUSHOUT,
  PGS_Flurry,
  PGS_Faceoff,
}

export enum FighttingMode {
  FighttingMode_Land,
  FighttingMode_Air,
  FighttingMode_Water,
  /**
   * Has no underscore, unlike the modes above it. Its value is 3, the number of modes.
   */
  FighttingModeCount,
}

export enum PlayerControllMountState {
  PlayerControllMountState_Walk,
  PlayerControllMountState_Fly,
  PlayerControllMountState_Horse,
}

export enum LifeState {
  /**
   * Alive is 0, so a plain truth test on the state holds for the other two and fails for the
   * living.
   */
  LS_ALIVE,
  LS_DEAD,
  LS_RECYCLE,
}

export enum PassiveSkillType {
  PassiveSkillType_CureSelf,
  PassiveSkillType_CureWeak,
  PassiveSkillType_CureAll,
  PassiveSkillType_Parry,
  PassiveSkillType_Critical,
  PassiveSkillType_Encourage,
  PassiveSkillType_Thump,
  PassiveSkillType_Umbrella,
  PassiveSkillType_Num,
}

export enum PlayerSkillType {
  PlayerSkillType_Active = 1,
  PlayerSkillType_Passive,
}

/**
 * These do not line up with `PassiveSkillType`: `Encourage` is 5 there and 1 here, `Parry` 3 there
 * and 4 here. Going from a skill to its buff takes a mapping.
 */
export enum BuffType {
  BuffType_None,
  BuffType_BeEncourage,
  BuffType_BeCritical,
  BuffType_BeThump,
  BuffType_BeParry,
  BuffType_BeShield,
}

/**
 * Plain consecutive numbers, not to be mixed with `RoleType` below: the player is 1 here, but 1
 * there is `RT_Monster`.
 */
export enum enmRoleType {
  ROLE_TYPE_NULL,
  ROLE_TYPE_PLAYER,
  ROLE_TYPE_ENEMY,
  ROLE_TYPE_BOSS,
  ROLE_TYPE_CRYSTAL,
  ROLE_TYPE_DICI,
  ROLE_TYPE_MAPEFFECT,
  ROLE_TYPE_MAPTRIGGEREFFECT,
  ROLE_TYPE_STONE,
  ROLE_TYPE_STUMB,
  ROLE_TYPE_WUDILONG,
  ROLE_TYPE_PET,
}

/**
 * Apart from `RT_NONE`, each value is a single bit, so several roles fit in one number.
 * `RT_Monster | RT_Boss` is 1 + 16 = 17, and `17 & RT_Player` is 0.
 */
export enum RoleType {
  RT_NONE,
  RT_Monster,
  RT_Player,
  /**
   * The values are written out from here on, because counting on would give 3, which is
   * `RT_Monster` and `RT_Player` together.
   */
  RT_Obstruct = 4,
  RT_WudiLong = 8,
  RT_Boss = 16,
  RT_Other = 32,
  RT_Player_Shield = 64,
  RT_Enemy_Shield = 128,
  RT_Stone = 256,
  RT_CRYSTAL = 512,
  /**
   * The next free bit is 2048. A member added below without a value would become 1025, which
   * overlaps `RT_Monster`.
   */
  RT_Dici = 1024,
}

export enum RoleCamp {
  RC_NO,
  RC_PLAYER,
  RC_ENEMY,
}

export enum PropType {
  PropType_Null,
  PropType_Box,
  PropType_DragonBall,
  PropType_Coin,
  PropType_Qte,
  PropType_Player,
  PropType_Horse,
  PropType_Dragon,
  PropType_Npc,
  PropType_Gem,
  PropType_Metal,
  /**
   * This stone and the next two are 11, 12 and 13, which is 10 more than the `CareerType` of the
   * same word. Keep the order alike in both enums if anything counts on that.
   */
  PropType_GongSkillStone,
  PropType_FangSkillStone,
  PropType_FuSkillStone,
  PropType_ActSkillStone,
  PropType_AllSkillStone,
  PropType_FlurryStone,
  PropType_Weapon,
  PropType_HorseBall,
  PropType_FlyBall,
  /**
   * The value 20 counts `PropType_Null` too, so there are 19 real props, numbered 1 to 19.
   */
  PropType_Count,
}

export enum CareerType {
  CareerType_Gong = 1,
  CareerType_Fang,
  CareerType_Fu,
}

export enum SkillNewShieldType {
  /**
   * Ending by time is 0, so a field that defaults to 0 means this kind and not a missing one.
   */
  SkillNewShieldType_EndByTime,
  SkillNewShieldType_EndByLife,
}

export enum SkillNewBulletUnitType {
  SkillNewBulletUnitType_None,
  SkillNewBulletUnitType_Move,
  SkillNewBulletUnitType_Fly,
  SkillNewBulletUnitType_ArcFly,
  SkillNewBulletUnitType_Stay,
  SkillNewBulletUnitType_StayMap,
  SkillNewBulletUnitType_Follow,
  SkillNewBulletUnitType_Cure,
  SkillNewBulletUnitType_TerrMove,
  SkillNewBulletUnitType_AimMove,
  SkillNewBulletUnitType_HoverScreen,
  SkillNewBulletUnitType_Laser,
  SkillNewBulletUnitType_Freefall,
  SkillNewBulletUnitType_Die,
  /**
   * Its value is 14 with `SkillNewBulletUnitType_None` included; the real units are 1 to 13.
   */
  SkillNewBulletUnitType_Num,
}

export enum SkillNewComboType {
  SkillNewComboType_None,
  SkillNewComboType_RandomSerial,
  SkillNewComboType_RandomGrub,
  SkillNewComboType_AverageAngel,
  SkillNewComboType_RandomGrubPart,
}

export enum SkillNewFuncType {
  SkillNewFuncType_None,
  SkillNewFuncType_Bullet,
  SkillNewFuncType_AnimOnce,
  SkillNewFuncType_AnimLoop,
  SkillNewFuncType_StopAllAnim,
  SkillNewFuncType_Num,
}

export enum SkillNewCoordType {
  SkillNewCoordType_BaseOnRole,
  SkillNewCoordType_BaseOnScreen,
}

export enum CommonSkillTriggerType {
  CommomSkillTriggerType_ByNone,
  CommomSkillTriggerType_ByBall,
  CommomSkillTriggerType_ByHpPerLower,
  /**
   * The spelling of the prefix changes from this member on, while the numbering simply continues,
   * here with 3. A name built from a fixed prefix would miss part of the enum.
   */
  CommonSkillTriggerType_HitByEnemy,
  CommonSkillTriggerType_KillAnEnemy,
  CommonSkillTriggerType_SelfDeath,
  CommonSkillTriggerType_AnyHeroDeath,
  CommonSkillTriggerType_Jump,
  CommonSkillTriggerType_DoubleJump,
  CommonSkillTriggerType_HitByTrap,
  CommonSkillTriggerType_ReleaseBullet,
  CommonSkillTriggerType_AttackEnemy,
  /**
   * The value is 12. `CommomSkillTriggerType_ByNone` takes 0, so eleven actual triggers remain.
   */
  CommonSkillTriggerType_COUNT,
}

export enum CommonSkillOnsetType {
  CommomSkillOnsetType_AtOnce,
  CommomSkillOnsetType_Periodic,
  CommomSkillOnsetType_Delayed,
  CommomSkillOnsetType_Triggered,
  CommomSkillOnsetType_COUNT,
}

export enum CommonSkillPickerType {
  /**
   * Unlike the trigger types, this list has no empty member: 0 already picks
   * `CommomSkillPickerType_Self`.
   */
  CommomSkillPickerType_Self,
  CommomSkillPickerType_AllHero,
  CommomSkillPickerType_AllEnemy,
  CommomSkillPickerType_WeakestHero,
  CommomSkillPickerType_EnemyInRange,
  CommomSkillPickerType_Bullet,
  CommomSkillPickerType_Barrage,
  CommomSkillPickerType_NormalAttack,
  CommomSkillPickerType_HeroAtPos,
  CommomSkillPickerType_COUNT,
}

export enum CommonSkillResultType {
  CommomSkillResultType_CallShieldHp,
  CommomSkillResultType_CallShieldTimes,
  CommomSkillResultType_CallMirror,
  CommomSkillResultType_HpVal,
  CommomSkillResultType_HpPer,
  /**
   * This member has no `Val` partner, which shifts the pairs after it: `HpPer` is 4, but
   * `AtkPercent` is 9. Whether a number is odd or even therefore does not tell the two sorts
   * apart.
   */
  CommomSkillResultType_HpDamagePer,
  CommomSkillResultType_HpMaxValue,
  CommomSkillResultType_HpMaxPer,
  CommomSkillResultType_AtkVal,
  CommomSkillResultType_AtkPercent,
  CommomSkillResultType_ReduceAtkVal,
  CommomSkillResultType_ReduceAtkPer,
  CommomSkillResultType_ReduceDmgVal,
  CommomSkillResultType_ReduceDmgPer,
  CommomSkillResultType_AddDmgVal,
  CommomSkillResultType_AddDmgPer,
  CommomSkillResultType_CriRate,
  CommomSkillResultType_LifeSteal,
  CommomSkillResultType_MoveSpeed,
  CommomSkillResultType_AtkSpeed,
  CommomSkillResultType_ShareDmgPer,
  CommomSkillResultType_ReplaceBullet,
  CommomSkillResultType_AccelBullet,
  CommomSkillResultType_DecelBullet,
  CommomSkillResultType_BeStun,
  CommomSkillResultType_BeFreeze,
  CommomSkillResultType_BeCharm,
  CommomSkillResultType_BeShackle,
  CommomSkillResultType_Revive,
  CommomSkillResultType_BeSoul,
  CommomSkillResultType_Reborn,
  CommomSkillResultType_Invincible,
  /**
   * Ends the list at 32, the number of results above it. A new result goes before this line.
   */
  CommomSkillResultType_COUNT,
}

/**
 * Two words shared with `PlayerGroupState` but numbered one lower: `CT_CHONGCI` is 0 where
 * `PGS_CHONGCI` is 1, and `CT_WUDI` is 1 where `PGS_WUDI` is 2. A state cannot be passed on as a
 * crash type unchanged.
 */
export enum CrashType {
  CT_CHONGCI,
  CT_WUDI,
}
