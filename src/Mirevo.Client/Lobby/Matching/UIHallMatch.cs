namespace Mirevo.Client.Lobby;

/// <summary>Asks whether the player is ready for the match that was found. Whoever doesn't answer in time declines.</summary>
[ResourceConfig("UI/Templates/Hall/Match/UIHallMatch")]
public class UIHallMatch : UIMenu<UIHallMatch>
{
    const float ShakeTime = 1, ShakeWay = 5;
    const int ShakeSwings = 20;

    public Text textPvpType, textComfiem, textPvpTime, textOk;
    public GrayGraphics BtnOk;
    public Image Fill;
    public Node Content, frame;
    public UIHallMatchSeat Seat;

    readonly List<UIHallMatchSeat> _seats = [];
    CMatch? _match;
    double _end;
    int _shownTime;

    static uint Seconds => Math.Max(1, CfgDataMgr.Instance.CommonCfgInfo?.PvpConfirmMaxTime ?? 1);

    public void Confirm()
    {
        if (_match is { isStart: false })
            _match.OnReqPVPConfirm(true);
    }

    protected override void OnInitialize()
    {
        Seat.Node.SetActive(false);
        When(CMatch.ConfirmAction, InitUI);
        When(CMatch.MatchAction, UpdateButtonState);
    }

    protected override void OnVisable()
    {
        _match = ActivityManager.Instance.GetFromAT(ActivityType.Match) as CMatch;
        (_end, _shownTime) = (Time.Real + Seconds, -1);
        InitUI();
        UpdateButtonState();
        if (GameSettings.Instance.MatchScreenShakeClickOn)
            Tween.Shake(frame, ShakeTime, new Vector3(ShakeWay, ShakeWay, 0), ShakeSwings);
    }

    /// <summary>The clock stands still once everybody has agreed.</summary>
    protected override void HookUpdate()
    {
        if (_match == null || _match.GetStartCount() >= _match.listPlayerConfirm.Count)
            return;
        var left = (float)Math.Max(0, _end - Time.Real);
        Fill.FillAmount = left / Seconds;
        var seconds = (int)MathF.Ceiling(left);
        if (seconds == _shownTime)
            return;
        _shownTime = seconds;
        textPvpTime.Content = Localization.GetText("Match_Wait", seconds);
    }

    void InitUI()
    {
        if (_match is not { listPlayerConfirm: [var first, ..] players })
            return;
        textPvpType.Content = Localization.GetText($"Mode_Type_{(int)first.mode}");
        var isHidden = CfgDataMgr.Instance.GetModeDataCfgInfo(first.mode) is { HidePlayerInfo: true };
        _seats.ShowFor(players, Seat, Content, (seat, player) => seat.Show(player, _match.IsStartByIndex(player.index), isHidden));
        textComfiem.Content = Localization.GetText("Punishment_4", Math.Min(_match.GetStartCount(), players.Count), players.Count);
    }

    void UpdateButtonState()
    {
        var isReady = _match is { isStart: true };
        BtnOk.SetGray(isReady);
        textOk.Content = Localization.GetText(isReady ? "Match_7" : "Team_43");
    }
}
