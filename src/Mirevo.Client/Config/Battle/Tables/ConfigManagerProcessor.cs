namespace Mirevo.Client.Config;

/// <summary>Loads the battle tables: the rules' own from the battle core's store, those about looks and texts from files.</summary>
public static class ConfigManagerProcessor
{
    const string StorePath = "Config/battleConfig/MVGameLib.bin";
    const string ModePath = "Config/battleConfig/{0}.json";

    static readonly List<IConfigManager> _configManagers = [];
    static bool _isLoadedCfg;

    /// <summary>The battle data in the battle core, which many of its functions ask for.</summary>
    public static int s_ResourceHandle { get; private set; }

    /// <summary>Does nothing for tables that are already loaded. The tables stay empty if a file is damaged, which is reported.</summary>
    public static void LoadAllConfig()
    {
        if (_isLoadedCfg)
            return;
        try
        {
            LoadAllConfig(ServerDataConfigMgr.Instance.GetTableConfigContent(StorePath)
                ?? throw new FileNotFoundException($"The battle data {StorePath} are missing. Install the game again."));
            _isLoadedCfg = true;
        }
        catch (Exception exception)
        {
            ReleaseAllConfig();
            Log.Error($"Can't load the battle tables, so no match can begin: {exception.Message}");
            LogHandler.Instance.AddException(exception);
        }
    }

    /// <param name="store">The file of the battle core.</param>
    public static void LoadAllConfig(byte[] store)
    {
        _configManagers.AddRange([new BattleCharacterConfigManager(), new BattleChessInfoConfigManager(),
            new BattleEffectInfoConfigManager(), new BattleEquipmentProper(), new BuffConfigManager(), new EquipmentConfigManager(),
            new SkillConfigManager(), new SkillLocalizationConfigManager(), new SkillObjectConfigManager()]);
        LoadStore(store);
        LoadFiles();
        foreach (var manager in _configManagers)
            manager.OnPostProcess();
        foreach (var name in BattleConfig.Instance.MirevoModeCustom.Select(mode => mode.jsonName).Distinct())
            if (!string.IsNullOrWhiteSpace(name))
                LoadBattleModeConfig(name);
    }

    /// <summary>Frees the tables. The next match loads them again.</summary>
    public static void ReleaseAllConfig()
    {
        foreach (var manager in _configManagers)
            manager.Dispose();
        _configManagers.Clear();
        BattleChessCardResManager.DestroyInstance(); // its pieces were made of these rows
        BattleModeConfigManager.Dispose();
        _isLoadedCfg = false;
    }

    public static void LoadBattleModeConfig(string key) => BattleModeConfigManager.LoadMode(string.Format(ModePath, key));

    static void LoadStore(byte[] store)
    {
        using (var buffer = BattleCPPHelper.CreateByteBuff(store))
            if (!MVConfigModule.LoadGameConfigFromByteModule(buffer))
                throw new InvalidDataException($"The battle data {StorePath} are damaged. Install the game again.");
        s_ResourceHandle = MVConfigModule.LoadGameData();
        for (var left = MVConfigModule.BeginGameConfigSectionIterator(); left > 0; left--)
            if (MVConfigModule.ANextSectionIterator() is { Length: > 0 } section)
                Load(section);
    }

    /// <summary>The first digit of a section tells its table.</summary>
    static void Load(string ids)
    {
        IConfigManager? manager = ids[0] switch
        {
            '1' => BattleCharacterConfigManager.instance,
            '2' or '4' => BuffConfigManager.instance,
            '3' => SkillConfigManager.instance,
            '5' => SkillObjectConfigManager.instance,
            '6' or '7' => EquipmentConfigManager.instance,
            _ => null,
        };
        if (manager is null)
            Log.Error($"配置解析错误：没有该类型 {ids[0]}");
        else
            manager.Load(int.Parse(ids));
    }

    static void LoadFiles()
    {
        var rows = BattleConfigHelper.ReadBattleCSVConfigs();
        for (var i = 0; i < rows.Length; i++)
        {
            var config = BattleConfigHelper.Configs[i];
            _configManagers.First(manager => manager.GetType() == config.tableType).PushReflectionValues(config.idName, rows[i]);
        }
    }
}
