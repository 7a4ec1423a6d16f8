namespace Mirevo.Client.Config;

/// <summary>Settings, voices and art that depend on the edition.</summary>
public partial class GlobalConfig
{
    const string RoleVoicePrefsKey = "__rolevoice_key__";

    static ChannelConfig? _curChannelCfg;

    /// <summary>
    /// Replacements by full path and by part of a path. Created on first use, because the edition doesn't change at run time.
    /// </summary>
    static Dictionary<string, string>? _regResDic, _regResDicName;

    /// <summary>The current edition's settings. The build's edition takes priority over the download channel.</summary>
    public ChannelConfig GetChannelConfig() => _curChannelCfg ??=
        GetChannelConfig(AppUtil.GetBuildChannelId()) ?? GetChannelConfig(HostFacts.DownloadChannel)
        ?? ChannelCfgs.FirstOrDefault() ?? new ChannelConfig();

    public ChannelConfig? GetChannelConfig(string channelId) => ChannelCfgs.Find(config => config.ChannelId == channelId);

    /// <summary>The edition that a downloaded package is marked as.</summary>
    public string GetRewriteChannelId()
    {
        var id = HostFacts.DownloadChannel;
        foreach (var rewrite in ChanneldRewriteInfos)
            if (rewrite.OriginChannelId == id)
                id = rewrite.WriteChannelId;
        return id;
    }

    /// <summary>Finds the hero voices available in this country and edition, and selects one.</summary>
    public void UpdateRoleVoiceNameAppend()
    {
        if (!AudioManager.HasInstance)
            return;
        var (audio, country, edition) = (AudioManager.Instance, HostFacts.Country.ToLowerInvariant(), GetChannelConfig().SupportVoices);
        var endings = new Dictionary<LanguageType, string>();
        foreach (var voice in RoleVoiceApps)
            endings[voice.language] = voice.App;
        audio.SetLanguageNameAppend(endings);
        audio.SetRoleVoiceAuthCountryData([.. RoleVoiceAuths]);
        var allowed = RoleVoiceAuths
            .Where(voice => IsFor(voice, country) && (edition == "" || edition.Contains(voice.Key)))
            .Select(voice => voice.Key).ToList();
        audio.UpdateRoleVoice(allowed, ChooseVoice(allowed, Prefs.GetText(RoleVoicePrefsKey)));
    }

    /// <summary>The region's version of an asset.</summary>
    public string GetRegRes(string? path)
    {
        if (string.IsNullOrEmpty(path))
            return path ?? "";
        if (_regResDic == null || _regResDicName == null)
        {
            var channel = HostFacts.DownloadChannel;
            _regResDic = TableOf(RegResCfgs);
            _regResDicName =
                TableOf(ChannelIdResCfgs.Where(config => config.ChannelId == channel).SelectMany(config => config.regionalResources));
        }
        if (!GetChannelConfig().TagResSwitch)
            return path;
        if (_regResDic.TryGetValue(path, out var whole))
            return whole;
        foreach (var (part, replacement) in _regResDicName)
            if (path.Contains(part))
                return path.Replace(part, replacement);
        return path;
    }

    /// <summary>The region's version of a model, given as "folder:name".</summary>
    public string ProcessRoleTemplatesPath(string? path)
    {
        path = GetRegRes(path);
        var slash = path.LastIndexOf('/');
        return path.Contains(':') || slash < 0 || slash == path.Length - 1 ? path : $"{path[..slash]}:{path[(slash + 1)..]}";
    }

    /// <summary>Forgets the edition. For tests that change it.</summary>
    internal static void ForgetChannel() => (_curChannelCfg, _regResDic, _regResDicName) = (null, null, null);

    static bool IsFor(RoleVoiceAuthCountry voice, string country) =>
        voice.CountryCodes.Trim().ToLowerInvariant() is var codes && (codes == "" || codes.Split(',').Contains(country));

    /// <summary>The chosen voice, or else the one that matches the texts, the device, or simply the first.</summary>
    string ChooseVoice(List<string> allowed, string chosen)
    {
        if (chosen != "" && allowed.Contains(chosen))
            return chosen;
        foreach (var language in (ReadOnlySpan<LanguageType>)[Localization.CurrentLanguageType, SystemLanguage.Current])
            if (RoleVoiceApps.Find(config => config.language == language) is { } voice && allowed.Contains(voice.DefVoiceKey))
                return voice.DefVoiceKey;
        return allowed.FirstOrDefault() ?? chosen;
    }

    static Dictionary<string, string> TableOf(IEnumerable<RegionalResourcesCfg> pairs)
    {
        var table = new Dictionary<string, string>();
        foreach (var pair in pairs)
            if (pair.Normal.Trim() is { Length: > 0 } normal)
                table[normal] = pair.Harmonious.Trim();
        return table;
    }
}
