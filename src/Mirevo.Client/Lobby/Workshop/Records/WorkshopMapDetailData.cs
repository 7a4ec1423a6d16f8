namespace Mirevo.Client.Lobby;

/// <summary>What a map's own page shows.</summary>
public class WorkshopMapDetailData
{
    /// <summary>A text that was never fetched.</summary>
    public const string Missing = "null";

    const string IntroKey = "MapIntroContentStr", LogKey = "MapUpdateLogStr";

    public int Id;
    public WorkshopMapBaseData BaseData = new();
    public long CreateTime;
    public long UpdateTime;
    public long OnlineTime;
    public bool IsDeleted;
    public string IntroContentStrUrl = "";
    public string[] IntroUrlList = [];
    public string LoadingImgUrl = "";
    public string UpdateLogStrUrl = "";
    public AuthorInfo AuthorData = new();
    public int GoodNum;
    public int BadNum;

    /// <summary>The description. Remembered by this device, so it can be read at once next time.</summary>
    public string LocalizationIntroContentStr { get => Read(IntroKey); set => Prefs.SetText(IntroKey + Id, value); }

    /// <inheritdoc cref="LocalizationIntroContentStr"/>
    public string LocalizationUpdateLogStr { get => Read(LogKey); set => Prefs.SetText(LogKey + Id, value); }

    string Read(string key)
    {
        var text = Prefs.GetText(key + Id, Missing);
        return BaseData.LangType == MapLangugeType.Default ? text : Localization.GetText(text);
    }
}
