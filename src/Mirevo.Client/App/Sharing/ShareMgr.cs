namespace Mirevo.Client.App;

/// <summary>Everything that players share goes through here: where it can go, the way there, what became of it, and the reward.</summary>
[AutoCreateSingleton]
public partial class ShareMgr : Singleton<ShareMgr>
{
    /// <summary>The share window is open.</summary>
    public static bool isOnShare;

    /// <summary>End of the match that a share of a win shows.</summary>
    public static DateTime PvpEndTime;

    static readonly Dictionary<string, PlatformType> byKey = Enum.GetValues<PlatformType>().ToDictionary(platform => $"{platform}".ToLowerInvariant());

    readonly List<PlatformType> _sharePlatforms = [];

    /// <summary>Number of the share, how it ended and where it went.</summary>
    public Action<int, ResponseState, PlatformType>? ShareBackDlg { get; set; }

    public override void Initialize()
    {
        HallConnector.Instance.Network.RegisterMsgCallback(this);
        PlatformBridge.Instance.ShareCallback += OnHostAnswer;
        InitData();
    }

    public override void Uninitialize()
    {
        PlatformBridge.Instance.ShareCallback -= OnHostAnswer;
        HallConnector.Instance.Network.UnregisterMsgCallback(this);
    }

    /// <summary>Those that the host offers. The publishing platform offers its own two messengers, by the login.</summary>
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
                if (byKey.TryGetValue(key.ToLowerInvariant(), out var platform))
                    _sharePlatforms.Add(platform);
        return _sharePlatforms;
    }

    void OnHostAnswer(string platform, int code)
    {
        if (!Enum.TryParse<PlatformType>(platform, out var type) || $"{type}" != platform)
            return;
        ShareBackDlg?.Invoke(0, code switch { 0 => ResponseState.Success, 1 => ResponseState.Cancel, _ => ResponseState.Fail }, type);
    }
}
