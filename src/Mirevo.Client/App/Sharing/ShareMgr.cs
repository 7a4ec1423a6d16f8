namespace Mirevo.Client.App;

/// <summary>Sharing: where something can be shared to, sending it, the result and the reward.</summary>
[AutoCreateSingleton]
public partial class ShareMgr : Singleton<ShareMgr>
{
    /// <summary>A picture is being made or shared.</summary>
    public static bool isOnShare;

    /// <summary>When the shared match ended.</summary>
    public static DateTime PvpEndTime;

    /// <summary>The number of that match.</summary>
    public static ulong SharedMatch { get; set; }

    static readonly Dictionary<string, PlatformType> _byKey = Enum.GetValues<PlatformType>()
        .ToDictionary(platform => $"{platform}".ToLowerInvariant());

    readonly List<PlatformType> _sharePlatforms = [];

    /// <summary>A picture was shared. Tasks and events count it.</summary>
    public readonly Signal<eShareCommonType> Shared = new();

    /// <summary>What the server has given for it.</summary>
    public static readonly Signal<Award> Earned = new();

    /// <summary>The player has got that.</summary>
    public readonly Signal<DailyShareType> Rewarded = new();

    /// <summary>The screen is about to be captured. What doesn't belong in the picture closes.</summary>
    public readonly Signal CaptureDlg = new();

    /// <summary>The player has come back from the app that took the picture.</summary>
    public readonly Signal ReturnedDlg = new();

    /// <summary>How it went, and where it was shared to.</summary>
    public readonly Signal<ResponseState, PlatformType> ShareBackDlg = new();

    public override void Initialize() => When(PlatformBridge.Instance.ShareCallback, OnHostAnswer);

    /// <summary>The places that the host offers. On the publishing platform, those of the messenger used to log in.</summary>
    public List<PlatformType> GetSharePlatforms(eShareType st)
    {
        if (OrskParam.IsOrskChannel)
        {
            _sharePlatforms.Clear();
            _sharePlatforms.AddRange((CHANELTYPE)PlatformBridge.Instance.CurrentChannelId switch
            {
                CHANELTYPE.Cr => [PlatformType.Chirra, PlatformType.ChirraMoments],
                CHANELTYPE.Parlo => [PlatformType.Parlo, PlatformType.Corzo],
                _ => Array.Empty<PlatformType>(),
            });
        }
        else if (_sharePlatforms.Count == 0)
            foreach (var key in (AppUtil.GetSharePlatforms() ?? "").Split(','))
                if (_byKey.TryGetValue(key.ToLowerInvariant(), out var platform))
                    _sharePlatforms.Add(platform);
        return _sharePlatforms;
    }

    /// <summary>Tells the player how it went.</summary>
    public static void Tell(ResponseState state) =>
        UIPopupTips.ShowLocalized(state switch { ResponseState.Success => "Share_0", ResponseState.Cancel => "Share_2", _ => "Share_1" });

    void OnHostAnswer(string platform, int code)
    {
        if (!Enum.TryParse<PlatformType>(platform, out var type) || $"{type}" != platform)
            return;
        ShareBackDlg.Invoke(code switch { 0 => ResponseState.Success, 1 => ResponseState.Cancel, _ => ResponseState.Fail }, type);
    }
}
