namespace Mirevo.Client.Config;

/// <summary>Settings of all matches, mostly about looks. Amounts with a long are in <see cref="FixedMath"/>.</summary>
[AutoCreateSingleton]
[ResourceConfig("Config/global/BattleConfig.bin", useBundle: false)]
public class BattleConfig : ResMetaSingleton<BattleConfig>
{
    public string GroupEquipmentRes;
    public Vector2d InheritEquipSrcPos = new(-10 * FixedMath.One, 10 * FixedMath.One);
    [FixedNumber] public long InheritEquipTargetRange = 3 * FixedMath.One;
    public uint GridEntityResId = 1;

    /// <summary>Players with as many matches need no explanations.</summary>
    public int CloseGuideCompetitionCnt = 15;

    public int SameCommandMaxRepeatCount = 1, ShopRepeatFreshMaxRound = 3, PlayerMatchReapeatLimit = 1;
    public PlayEffectConfig WinComobBreakRes;

    /// <summary>Milliseconds.</summary>
    public int AttackPlayerBulletMoveTime = 500;

    public string AttackPlayerSFRes, AttackPlayerBulletRes;
    public PlayEffectConfig PlayerBeAttackRes, PlayerLvlupRes, ChessmanLvlupRes, ChessplayerTiredDecHpRes,
        HpStealRes, ChessPlayerClicpMoveRes, ChessPlayerEntryRes, ChessPlayerDepartureRes;
    public Vector2d SelfChessPlayerPosition = new(4_700_000, -4_700_000), EnemyChessPlayerPosition = new(-4_700_000, 4_700_000);
    public Vector2d[] SwitchAreaPlayerPositions = [];

    /// <summary>Where avatars may go: lower and upper corner.</summary>
    public Vector3[] PlayerMoveLimitArea = [new(-5, 0, -5), new(5, 0, 5)];

    /// <summary>Avatars grow with each win of a streak.</summary>
    [FixedNumber] public long ChessPlayerDefaultScale = FixedMath.One, ChessPlayerIncScale = FixedMath.One / 20;
    public int ChessPlayerIncScaleCnt = 10;
    [FixedNumber] public long ChessPlayerMoveSpeed = FixedMath.One * 3 / 2;
    public BattleScreenEffectConfig ScreenEffectCfg = new();
    public string ChessmanEnterStageRes, ChessmanLandRes;

    /// <summary>From this distance on, pieces jump.</summary>
    [FixedNumber] public long JumpDistThresh = 2 * FixedMath.One;

    public ChessmanAnimConfig ChessmanAnimCfg;
    public PlayEffectConfig EffEggUpgradeEffect, EffEggCanUpgradeEffect;
    public float ShopActorScale = 1;
    public float[] HandActorScales = [1.4f, 1.5f, 1.6f], BookActorScales = [1.4f, 1.5f, 1.6f];
    public SpecialChessmanInfo[] SpecialChessmanInfos = [];
    public EquipRecommend EquipRecommend = new();
    public AIGameBattleAuxiliaryConfig AiGameBattleAuxiliaryCfg = new();
    public BattleSettingItemsConfig BattleSettingItemsCfg = new();
    public MirevoModeCfg[] MirevoModeCustom = [];
    public SpecialSkill2Icon[] _SpecialSkills = [];

    /// <summary>Sprites of skills that have one of their own.</summary>
    public Dictionary<uint, string> SpecialSkillsMap { get; } = [];

    protected override void OnReload()
    {
        SpecialSkillsMap.Clear();
        foreach (var skill in _SpecialSkills)
            SpecialSkillsMap[skill.skillId] = skill.skillName;
    }
}
