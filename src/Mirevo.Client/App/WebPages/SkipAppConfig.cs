namespace Mirevo.Client.App;

/// <summary>Buttons that lead to community pages outside the game, by channel and language.</summary>
[AutoCreateSingleton]
public class SkipAppConfig : Singleton<SkipAppConfig>
{
    public List<CommunityRedirectionData> GetAppSkipDataByChannel(string channel)
    {
        if (HallConnector.TagPackageCheckSkip || CfgDataMgr.Instance.GetCommunityConfig() is not { } rows)
            return [];
        var type = ChannelType(channel);
        return rows.FindAll(row => row.OpenID && row.ChannelType == type && !AppUtil.IsPlaceholder(row.Url)
            && SpeaksTo(row, Localization.CurrentLanguageSimple));
    }

    public bool GetCurChannelIsShow() => GetAppSkipDataByChannel(AppUtil.GetBuildChannelId()).Count > 0;

    public void SkipCommunityApp(CommunityRedirectionData? data)
    {
        if (data == null)
            return;
        if (OrskParam.IsOrskChannel)
            AppUtil.OpenUrl(data.Url, 0);
        else
            Device.Open(data.Url);
    }

    static PackChannel ChannelType(string channel) => channel switch
    {
        "google" or "google_p1" or "samsung" => PackChannel.ChanGoogle,
        "global_ios" => PackChannel.ChanOverseaIos,
        "orsk" => PackChannel.ChanHalvex,
        "sv" or "sv_ios" or "uc" or "bilibili" or "xiaomi" or "tap" or "vivo" or "baidu" or "m4399" => PackChannel.InlandPhone,
        _ => PackChannel.ChannelTypeNull,
    };

    static bool SpeaksTo(CommunityRedirectionData row, string language) => row.Language == "" || row.Language.Split(';').Contains(language);
}
