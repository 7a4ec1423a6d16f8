namespace Mirevo.Client.Battle;

/// <summary>A player of the match in the list at the side: health, level, gold, and how the last fights went.</summary>
[ResourceConfig("UI/Templates/Battle/Common/Templates/UIBattlePlayerElement")]
public partial class UIBattlePlayerElement : Component, IEventHandler<UpgradeDataEvent>, IEventHandler<PlayerDataUpdateEvent>,
    IEventHandler<PhaseChangeEvent>
{
    /// <summary>Length of the bar at full health.</summary>
    const float HpMaxLenth = 72;

    const float HpPace = 5, StillLength = .25f;

    /// <summary>The own name, others, and the own one for those who can't tell the first two apart.</summary>
    public Color[] PlayerNameColors = [];

    public RectNode IconPoint;
    public ScrollRoleText Text_Name;
    [Optional] public Image? passPortIcon;
    public Text Text_HP, Text_Level, Text_Money;
    public Node LevelPoint, MoneyPoint;

    /// <summary>Beans that the player has spent.</summary>
    public Node Fobbles;
    public Image FB_Ttq_Img;
    public Text FB_Ttq_Text;

    /// <summary>The player is out.</summary>
    public Text Text_Fail;

    /// <summary>Own camp, others, and the own one for those who can't tell the first two apart.</summary>
    public UIImageSwitch ImageSwitch_Hp;

    /// <summary>This player's board is shown.</summary>
    public Image Image_Select;

    /// <summary>The player fights: at home or away.</summary>
    public UIImageSwitch ImageSwitch_HeadTip;

    /// <summary>Lost, won, drawn.</summary>
    public UIImageSwitch ImageSwitch_ResultTip;
    public GrayGraphics HeadGrayGraphics;

    /// <summary>A phone, a computer, or unknown. The details show the device; here is no room for it.</summary>
    public UIImageSwitch ImageSwitch_Device;

    /// <summary>Where one clicks to see the player's board.</summary>
    public RectNode Rect_Watch;

    /// <summary>For the tutorial, which points there.</summary>
    public UIGuideTipConfig GuideButton_Switch;

    /// <summary>The row gives under the finger. The list presses it, because not every press counts.</summary>
    public ButtonClickScale ClickScale_Self;

    /// <summary>Everything but the head.</summary>
    public Node Wide;

    /// <summary>The health while the list is folded.</summary>
    public Text Text_FoldedHp;

    /// <summary>Keeps the portrait's frame from looking like one more digit.</summary>
    public Node FoldedHp;

    /// <summary>The place in the list that the row goes to.</summary>
    [NotAuthored] public Node? BindPoint;

    UIHeadBoxItem? _playerIcon;

    /// <summary>
    /// The health after the fight of a round: what is lost from then on, the late round has cost. A slow client may miss that moment.
    /// </summary>
    (int Round, int Hp) _afterFight;

    bool _isGiveUp, _isOut;

    /// <summary>As it is shown. Null before that.</summary>
    bool? _isFight;

    /// <summary>The row can get another player.</summary>
    Ends _ends;

    /// <summary>Null for a row that isn't in use.</summary>
    public ChessPlayerBridge? Player { get; private set; }

    public bool IsFight
    {
        get => _isFight == true;
        set
        {
            if (_isFight == value)
                return;
            _isFight = value;
            ImageSwitch_HeadTip.Node.SetActive(value);
            if (value)
                ImageSwitch_HeadTip.SetImage(BattleLogicHelper.CreateInfo is { IsWatch: false } && !Player!.playerCPPCore.isCurrentHome
                    ? 1 : 0);
        }
    }

    /// <summary>Leaves only the head with the health.</summary>
    public void SetFolded(bool isFolded)
    {
        Wide.SetActive(!isFolded);
        LevelPoint.SetActive(!isFolded && !_isOut);
        FoldedHp.SetActive(isFolded && !_isOut);
    }

    public void Initialize(ChessPlayerBridge playerData)
    {
        (Player, _isGiveUp, _isFinished, _isOut, _isFight) = (playerData, false, playerData.playerCPPCore.is_dead, false, null);
        Install();
        ShowOut(false);
        SetFolded(false);
        TakeEffects();
        FreshRoundResultCombo();
        var (round, results) = (BattleLogicHelper.Context.currentRound, playerData.playerCPPCore.battle_results);
        if (round > 0 && results.Count == round) // for who comes back when this fight is over
            OnPlayerBattleResultShow(results[round - 1]);
        FreshView();
        HideWords();
        micTips.BindPlayer(playerData.Data.UserId);
        Fobbles.SetActive(FobblesHelper.FobblesModeEnable);
        ShowBeans(playerData);
        var events = BattleEventFilterMgr.Instance;
        _ends.Add(events.FilterUpgradeAttribute.Begin(this, BattleEventFilterType.All));
        _ends.Add(events.FilterPlayerDataUpdate.Begin(this, BattleEventFilterType.All));
        _ends.Add(events.FilterPhaseChange.Begin(this, BattleEventFilterType.All));
        _ends.Add(ChatMgr.Instance.BattleChatMsgDlg.Begin(OnAcceptChatInfo));
        _ends.Add(ChatMgr.Instance.BattleCampChatMsgDlg.Begin(OnAcceptChatInfo));
    }

    public void UnInitialize()
    {
        if (Player is null)
            return;
        _ends.Run();
        Player = null;
        PlayerHeads.Return(ref _playerIcon);
        ReturnEffects();
        ShowOut(false);
    }

    /// <summary>Everything that stays the same during the match.</summary>
    public void Install()
    {
        var (player, isOwn) = (Player!, Player == BattleLogicHelper.HostPlayer);
        ImageSwitch_ResultTip.Node.SetActive(false);
        HeadGrayGraphics.SetGray(false);
        _playerIcon = PlayerHeads.Take(player, IconPoint);
        var isTold = GameSettings.Instance.AchromatopsiaOn;
        Text_Name.SetText(player.Data.UserName);
        Text_Name.Color = PlayerNameColors[!isOwn ? 1 : isTold ? 2 : 0];
        var isFriend = BattleLogicHelper.CreateInfo?.Mode == BattleMode.MirevoTeam
            ? BattleLogicHelper.HostPlayer is { } host && host.CampId == player.CampId
            : isOwn;
        ImageSwitch_Hp.SetImage(!isFriend ? 1 : isTold ? 2 : 0);
        ShowPass(player);
        ImageSwitch_Device.SetImage(player.Data.DeviceType switch { < PLATFORMTYPE.Pc => 0, PLATFORMTYPE.Pc => 1, _ => 2 });
        _afterFight = default;
        ImageSwitch_Hp.RectTrans.SetSize(Axis.Horizontal, LengthOf(player.playerCPPCore));
    }

    /// <summary>Everything that may have changed since the last frame.</summary>
    public void FreshView()
    {
        var player = Player!;
        var state = player.playerCPPCore;
        Image_Select.Node.SetActive(player == BattleLogicHelper.LockPlayer);
        var hp = Utility.ToCachedString(state.current_hp);
        (Text_HP.Content, Text_FoldedHp.Content) = (hp, hp);
        Text_Money.Content = Utility.ToCachedString(state.current_gold);
        Text_Level.Content = Utility.ToCachedString(state.current_level);
        IsFight = !state.is_dead && player.IsFighting;
        if (BattleLogicHelper.Context.currentPhase == ERoundPhase.RP_BUILD_FORMATION)
            ImageSwitch_ResultTip.Node.SetActive(false);
        MoveHp(LengthOf(state));
        HeadGrayGraphics.SetGray(player != BattleLogicHelper.HostPlayer && !state.online_status && !player.Data.IsComputer);
        if (player.IsOut && !_isOut)
            ShowOut(true);
    }

    /// <summary>The player's fight of this round is over.</summary>
    public void OnPlayerBattleResultShow(SingleBattleResult result)
    {
        FreshRoundResultCombo();
        ImageSwitch_ResultTip.SetImage(result.isWinner ? 1 : result.isDraw ? 2 : 0);
        ImageSwitch_ResultTip.Node.SetActive(!_isOut); // the pieces of who has given up may fight on
    }

    protected override void HookUpdate()
    {
        if (Player is not null && BattleLogicHelper.Context.swigCPtr != 0)
            FreshView();
    }

    static float LengthOf(PlayerPresentation state) =>
        state.is_dead ? 0 : HpMaxLenth * Math.Clamp(state.current_hp / (float)Math.Max(1, state.max_hp), 0, 1);

    void MoveHp(float length)
    {
        var bar = ImageSwitch_Hp.RectTrans;
        var present = bar.Size.X;
        if (present != length)
            bar.SetSize(Axis.Horizontal,
                MathF.Abs(present - length) < StillLength ? length : float.Lerp(present, length, Math.Min(1, Time.Delta * HpPace)));
    }

    /// <summary>Who is out stays so until the match ends.</summary>
    void ShowOut(bool isOut)
    {
        _isOut = isOut;
        Text_Fail.Node.SetActive(isOut);
        foreach (var own in (ReadOnlySpan<Node>)[Text_HP.Node, LevelPoint, MoneyPoint])
            own.SetActive(!isOut);
        if (!isOut)
            return;
        FoldedHp.SetActive(false);
        ImageSwitch_ResultTip.Node.SetActive(false);
        ClearCombo();
    }

    /// <summary>Names of players with a pass look different. Players of offline matches are unknown.</summary>
    void ShowPass(ChessPlayerBridge player)
    {
        var info = BattleLogicHelper.CreateInfo is { IsOfflineModel: false }
            ? PlayerInfoManager.Instance.GetPlayerInfo(player.Data.UserId) : null;
        passPortIcon?.Node.SetActive(info != null);
        info?.SetNamePassPortInfo(passPortIcon, Text_Name, -1, FontStyle.Bold);
    }
}
