namespace Mirevo.Client.Config;

/// <summary>Settings of the whole game. These are defaults; the packaged file can override them.</summary>
[AutoCreateSingleton]
[ResourceConfig("Config/global/GlobalConfig.bin", useBundle: false)]
public partial class GlobalConfig : ResMetaSingleton<GlobalConfig>
{
    public DevicePerformanceConfig AndroidMemoryConfig = new();
    public DevicePerformanceConfig IosMemoryConfig = new();
    public NetworkConfigInfo NetworkConfig = new();
    public SkillDesc2Config SkillDesc2Config = new();
    public ChatMsgConfig ChatMsgCfg = new();
    /// <summary>Names of music.</summary>
    public List<string> HallBgm = [];
    public List<string> BattleBgm = [];
    public List<string> MatchingBgm = [];
    public AudioClipsConfig AudioClipsCfg = new();
    public List<Color> QualityColors = [.. new Color[5]];
    public List<Color> BottomColors = [.. new Color[2]];
    /// <summary>Hex colours for text tags, one for each of <see cref="QualityColors"/>.</summary>
    public List<string> QualityColorsStr = ["", "", "", "", ""];
    public List<Color> QualityColorsBag = [.. new Color[6]];
    public List<Color> QualityColorsBagTxt = [.. new Color[6]];
    public List<ChannelConfig> ChannelCfgs = [];
    public List<RoleVoiceAppendConfig> RoleVoiceApps = [];
    public bool UnlockPicBook = true;
    public OrskMarqueeConfig OrskMarquee = new();
    public WeMatchActivityConfig WeMatchActivityConfig = new();
    /// <summary>Seconds that each failed login adds to the wait before the next.</summary>
    public int ReloginAddUp = 1;
    public List<RoleVoiceAuthCountry> RoleVoiceAuths = [];
    /// <summary>With higher values, difficult line-ups are recommended more often.</summary>
    public int RecommendArgs = 4;
    /// <summary>Modes whose line-ups the picture book offers.</summary>
    public List<PVPMODE> LineUpModeCfg = [];
    /// <summary>Up to this level, recommended line-ups open automatically.</summary>
    public int RecommendDefaultOpenLevel = 5;
    public bool IsRecommendDefaultPopWnd = true;
    public List<ChannelIdRewriteInfo> ChanneldRewriteInfos = [];
    /// <summary>One entry per team size, starting with a single player.</summary>
    public List<ModelPos> modelPos = [];
    public List<Vector3> modelAccessPos = [];
    /// <summary>Editions that the publisher's platform counts as foreign ones.</summary>
    public List<string> HxExChannelIds =
    [
        "10017385", "10003392", "10003401", "10003402", "10003898", "10004231", "10022592", "10003405", "10003407", "10003904",
        "10014911", "10003906", "10003406", "10003412", "10003807", "10003894", "10003901", "10012938", "10011917", "10014727",
        "10025530", "10022591", "10018084", "10018351", "10025553", "10029304", "10032223", "10033159", "10033428", "10005182",
    ];
    public List<string> CommonAtalas = [];
    /// <summary>Melee rules whose matches don't appear in the history.</summary>
    public List<uint> ListMeleeRule = [];
    public List<ModeClassConfig> ModeConfig = [];
    public string PhoneNumberRegex = @"^(\+86)?1[0-9]{10}$";
    public List<SortConfig> dicItemSort = [];

    // In seconds. "ReqItvl" is the time between two requests, "DirtyItvl" how long an answer stays valid.
    public float PlayerStatusReqItvl = 3;
    public float PlayerStatusDirtyItvl = 15;
    public float PlayerBaseInfoReqItvl = 3;
    public float PlayerBaseInfoDirtyItvl = 600;
    public float PlayerTournamentReqItvl = 3;
    public float PlayerTournamentDirtyItvl = 600;
    public float PlayerDetailInfoItvl = 600;

    public SpectatorConfig Spectator = new();
    /// <summary>Seconds before a player is suggested as a friend again.</summary>
    public long AddParloInterval = 10;
    public List<LuckyBagConfig> LuckyBag = [];
    public List<URLInfo> URLCfgs = [];
    /// <summary>Seconds between updates of a followed player.</summary>
    public float SpectatorFollowItvl = 5;
    public List<RoomScaleCfg> RoomScaleCfgs = [];
    /// <summary>Regional art, replaced by full path.</summary>
    public List<RegionalResourcesCfg> RegResCfgs = [];
    public List<ChannelIdResourcesCfg> ChannelIdResCfgs = [];
    public List<Website> Websites = [];
    public List<QRUrl> QRUrls = [];
    /// <summary>Downloads at the same time.</summary>
    public int FileDownloadAndroidCnt = 10;
    public int FileDownloadIosCnt = 10;
    public int FileDownloadBattleCnt = 10;
    /// <summary>Animations that figures play in the lobby, if available.</summary>
    public List<string> ModelObjectAin = [];
    /// <summary>First animation of a hero in the picture book.</summary>
    public string ChessLod1InitAnim = "born";
    public BattlePassportCfg BattlePassport = new();
    /// <summary>Devices whose names contain one of these always render in full resolution.</summary>
    public List<string> ScreenScaleBlackList = [];
    public int ScreenScaleMinApiLevel = 23;
    /// <summary>Allows the server to replace tables.</summary>
    public bool TagServerCfgOpened = true;
    /// <summary>Modes that are never offered.</summary>
    public List<BlockPVPMODE> LiteBlockModes = [];
    /// <summary>Modes that are hidden while switched off.</summary>
    public List<BlockPVPMODE> BlockModes = [];
    public WorkshopConfig WorkshopDataConfig = new();

    /// <summary>What the advertisers hear after a player's first, fifth … match.</summary>
    public List<MatchCountEvent> MatchCountEvents = [];
    public HolidaysConfigInfo Holidays = new();

    readonly HashSet<string> _hxExChannels = [];

    /// <summary>Whether the program was downloaded from a foreign channel of the publisher's platform.</summary>
    public bool IsHalvexExChannel() => _hxExChannels.Contains(HostFacts.DownloadChannel);

    public DevicePerformanceConfig GetDevicePerformanceConfig() => AndroidMemoryConfig;

    /// <summary>The last entry whose memory requirement the device meets.</summary>
    public MemoryConfig GetCheckConfigByMemSize(List<MemoryConfig> configs, int memSizeM) =>
        configs.FindLast(config => config.MaxMemSize <= memSizeM) ?? configs.FirstOrDefault() ?? new MemoryConfig();

    /// <param name="quality">From 1.</param>
    public Color GetQualityColor(int quality) => QualityColors[Math.Clamp(quality - 1, 0, QualityColors.Count - 1)];

    /// <param name="quality">From 0.</param>
    public Color GetQualityColorBagTxt(int quality) => QualityColorsBagTxt[Math.Clamp(quality, 0, QualityColorsBagTxt.Count - 1)];

    /// <summary>Hex colour for a text tag.</summary>
    /// <param name="quality">From 1.</param>
    public string GetQualityColorStr(int quality) => QualityColorsStr[Math.Clamp(quality - 1, 0, QualityColorsStr.Count - 1)];

    public ETeamCampColor GetTeamCampColor(uint camp) => (ETeamCampColor)camp;

    public LuckyBagConfig? GetLuckyBagConfig(int scene) => LuckyBag.Find(bag => bag.scene == scene);

    public string GetURLConfig(string name, string defaultUrl) => URLCfgs.Find(link => link.name == name)?.url ?? defaultUrl;

    public string GetQRURLConfig(string name, string defaultUrl) => QRUrls.Find(code => code.name == name)?.url ?? defaultUrl;

    /// <param name="param">"tab" or "Adtag".</param>
    public string GetWebsite(string name, string param, string defaultValue)
    {
        var site = Websites.Find(site => site.name == name);
        return param switch
        {
            "tab" => site?.tab,
            "Adtag" => site?.Adtag,
            _ => null,
        } ?? defaultValue;
    }

    public bool IsContainsMode(PVPMODE mode) => BlockModes.Contains((BlockPVPMODE)mode);

    public bool IsContainsLiteMode(PVPMODE mode) => LiteBlockModes.Contains((BlockPVPMODE)mode);

    /// <summary>Sort position of an item type in the mall. Types without one come last.</summary>
    public int GetSortByType(ITEMTYPE type) => dicItemSort.FindLast(config => config.type == type)?.sort ?? 99;

    public bool CheckShowHistroyByMeleeRule(PVPMODE mode, uint rule) => mode != PVPMODE.Melee || !ListMeleeRule.Contains(rule);

    public int GetNormalDownloadWorkerCnt() => Math.Clamp(FileDownloadAndroidCnt, 1, 50);

    public int GetBattleDownloadWorkerCnt() => Math.Clamp(FileDownloadBattleCnt, 1, 50);

    protected override void OnReload()
    {
        if (AudioManager.HasInstance)
            AudioManager.Instance.AudioClipsCfg = AudioClipsCfg;
        _hxExChannels.Clear();
        _hxExChannels.UnionWith(HxExChannelIds);
        TcpNetwork.MaxRecvMsgCntPerFrame = NetworkConfig.MaxRecvMsgCntPerFrame;
    }
}
