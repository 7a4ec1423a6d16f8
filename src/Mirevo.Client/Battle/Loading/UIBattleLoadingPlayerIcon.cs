namespace Mirevo.Client.Battle;

/// <summary>One player on the loading screen.</summary>
public class UIBattleLoadingPlayerIcon : Component
{
    const float FillTime = .1f;

    public Image Border, Progress, Portrait, CountryIcon, DeviceType;
    [Optional] public Image? passPortIcon;
    public ScrollRoleText NameText;
    public Text ProgressText;

    /// <summary>How it appears.</summary>
    public Vector3 InitScale = Vector3.One, TargetScale = Vector3.One;
    public float Duration;
    public Curve Curve = new();

    /// <summary>By colour of the camp. The first one is for those without.</summary>
    public Sprite[] BorderSprites = [];

    Tween _tween, _scaling;
    uint _progress;

    /// <summary>Null before <see cref="Init"/>.</summary>
    public Battle2PlayerData? PlayerData { get; private set; }

    /// <summary>Nothing of an icon comes later.</summary>
    public bool IsReady => true;

    /// <summary>In percent.</summary>
    public uint ProgressValue
    {
        get => _progress;
        set
        {
            if (_progress == value)
                return; // told in every frame, and the bar would never arrive
            _progress = value;
            ProgressText.Content = value < 100 ? $"{value}%" : Localization.GetText("Hall_Ready"); // and waits for the others
            _tween.Kill();
            if (value < 100)
                _tween = Tween.Fill(Progress, value / 100f, FillTime);
            else
                Progress.FillAmount = 1; // the match may begin in the next frame, which can take long
        }
    }

    public void Init(Battle2PlayerData data, BattleCreateInfo info, uint progress)
    {
        PlayerData = data;
        NameText.SetText(data.UserName);
        if (info.IsWatch ? data.UserId.Length > 0 && data.UserId == SelfPlayerInfo.WatchUserId : SelfPlayerInfo.IsSelf(data.UserId))
            NameText.Color = UIBattleLoading.Instance.Green;
        ShowPass(info);
        Progress.FillAmount = 0;
        ProgressValue = progress;
        DeviceType.SetSpriteDynamic(PlayerDeviceSprite.GetSpriteName(data.DeviceType));
        var isTeam = CfgDataMgr.Instance.GetModeCampPlayerCount(UIBattleLoading.ModeOf(info), info.MeleeRule) > 1;
        if (GetBorderSpriteByColor(isTeam ? (int)GlobalConfig.Instance.GetTeamCampColor(data.CampId) : 0) is { } border)
            Border.Sprite = border;
        Portrait.SetSpriteDynamic(GoodsData.GetGoodsData(data.HeadIconId, ITEMTYPE.HeadPic)?.GetSpriteName(eSpriteSizeType.Null));
        Util.SetAreaIdentifySprite(CountryIcon, data.Country, data.Province);
    }

    public Sprite? GetBorderSpriteByColor(int color) =>
        color > 0 && color < BorderSprites.Length ? BorderSprites[color] : BorderSprites.FirstOrDefault();

    public void PlayAnim(Vector3 initScale, Vector3 targetScale, float duration, Curve curve)
    {
        Node.LocalScale = initScale;
        _scaling.Kill();
        _scaling = Tween.Scale(Node, targetScale, duration).SetEase(curve);
    }

    protected override void HookDestroy()
    {
        _tween.Kill();
        _scaling.Kill();
    }

    /// <summary>Names of players with a pass look different. Players of offline matches are unknown.</summary>
    void ShowPass(BattleCreateInfo info)
    {
        var player = info.IsOfflineModel ? null : PlayerInfoManager.Instance.GetPlayerInfo(PlayerData!.UserId, true);
        passPortIcon?.Node.SetActive(player != null);
        player?.SetNamePassPortInfo(passPortIcon, NameText, -1, NameText.FontStyle);
    }
}
