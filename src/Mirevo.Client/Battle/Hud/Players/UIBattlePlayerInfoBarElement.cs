/*
 * Fills one row of the details window and keeps it up to date. Initialize sets what stays the
 * same, then pieces, health, level and gold, and subscribes last; UnInitialize undoes this so that
 * the row can take another player. Health, level and gold follow events even while the window is
 * closed. Pieces, the grey look and being out are handled in HookUpdate, only while the window is
 * shown.
 */
namespace Mirevo.Client.Battle;

/// <summary>Everything that can be known of a player, as a row in the window with the details.</summary>
public partial class UIBattlePlayerInfoBarElement : Component, IEventHandler<PlayerDataUpdateEvent>
{
    /// <summary>
    /// The second colour replaces the first for the own name when AchromatopsiaOn is set.
    /// </summary>
    static readonly Color _own = Palette.Of("#" + BattleNews.OwnColor), _ownTold = Palette.Of("#C39305");

    /// <summary>A click shows the player's board.</summary>
    public RectNode PlayerIconPoint;
    public Sprite Sprite_Hp_Green, Sprite_Hp_Blue, Sprite_Hp_Daltonism;
    public ScrollRoleText Text_Name;
    public Text Text_Rank, Image_HpValue, Text_Money, Text_Level;
    public Image Image_HP;
    public UIImageProgressTween ImageProgress_Progress;
    public Image Image_Country;
    public Node Rect_Country;

    public UINVoiceMicSpeaking micSpk;

    /// <summary>Silences the player.</summary>
    public Button BtnSpeak;
    public UIImageSwitch ImageSwitch_Speak;

    /// <summary>A phone or a computer.</summary>
    public UIImageSwitch ImageSwitch_Device;

    /// <summary>Hidden when the player is out, in favour of <see cref="Text_Fail"/>.</summary>
    public Node GroupPoint, ChessPoint;
    public Text Text_Fail;

    /// <summary>The player belongs to the own camp.</summary>
    public Image Image_Select;
    public GrayGraphics GrayScript;

    /// <summary>The place in the window that the bar goes to.</summary>
    [NotAuthored] public Node? BindPoint;

    UIHeadBoxItem? _playerIcon;
    /// <summary>
    /// Keeps HookUpdate from switching to the finished view again in each frame.
    /// </summary>
    bool _isFinish;
    Ends _ends;

    public ChessPlayerBridge? Player { get; private set; }

    public void Initialize(ChessPlayerBridge player)
    {
        Player = player;
        Install(player);
        TakeIcons();
        // Only marks the pieces as changed; they are drawn in the first HookUpdate with the window
        // open.
        FreshPlayerInfo();
        FreshHp();
        FreshLevel();
        FreshGold();
        micSpk.BindPlayer(player.Data.UserId);
        _ends.Add(BattleEventFilterMgr.Instance.FilterPlayerDataUpdate.Begin(this, BattleEventFilterType.All));
    }

    public void UnInitialize()
    {
        // Makes a second call, or one for a row that was never used, do nothing.
        if (Player is null)
            return;
        // The subscription ends before the player and the icons go, so no event meets a row that
        // is half taken apart.
        _ends.Run();
        Player = null;
        ReturnIcons();
        PlayerHeads.Return(ref _playerIcon);
    }

    /// <summary>Shows the player's board.</summary>
    public void OnEnterPlayerArea()
    {
        if (Player is { } player)
            UIBattlePlayerPanel.Instance.OnEnterPlayerArea(player);
    }

    /// <summary>The player is out.</summary>
    public void SetBattleFinishView(bool value)
    {
        _isFinish = value;
        GroupPoint.SetActive(!value);
        ChessPoint.SetActive(!value);
        Text_Fail.Node.SetActive(value);
    }

    public void OnProcess(ref PlayerDataUpdateEvent eventData)
    {
        // The subscription covers all players, so the native pointer decides whether the event is
        // for this row.
        if (Player is not { } player || eventData.PlayerPresenter.swigCPtr != player.playerCPPCore.swigCPtr)
            return;
        switch (eventData.DataType)
        {
            // These three only set the flag for FreshPieces, so a burst of changes stays cheap.
            case PlayerDataUpdateEvent.Type.BattleCardChange or PlayerDataUpdateEvent.Type.HandCardChange
                or PlayerDataUpdateEvent.Type.Identity:
                FreshPlayerInfo();
                break;
            case PlayerDataUpdateEvent.Type.Hp: FreshHp(); break;
            case PlayerDataUpdateEvent.Type.Level: FreshLevel(); break;
            case PlayerDataUpdateEvent.Type.Gold: FreshGold(); break;
        }
    }

    /// <summary>
    /// Added once for the life of the component. The handler reads Player when clicked, so it fits
    /// whoever has the row by then.
    /// </summary>
    protected override void HookWake() => BtnSpeak.OnClick.Add(OnClickSpeak);

    protected override void HookUpdate()
    {
        // With the window closed, no work is done here. Changed pieces stay marked and are drawn
        // when it opens.
        if (Player is not { } player || !UIBattlePlayerPanel.HasInstance || !UIBattlePlayerPanel.Instance.IsShowDesWindow)
            return;
        FreshPieces();
        GrayScript.SetGray(IsAway(player));
        if (!_isFinish && player.playerCPPCore.is_dead)
            SetBattleFinishView(true);
    }

    /// <summary>
    /// Computers have no connection to lose, and the own player is not greyed. Without a host
    /// player, nobody counts as away.
    /// </summary>
    static bool IsAway(ChessPlayerBridge player) =>
        BattleLogicHelper.HostPlayer is { } host && player != host && !player.playerCPPCore.online_status && !player.Data.IsComputer;

    void Install(ChessPlayerBridge player)
    {
        var (host, match, isTold) = (BattleLogicHelper.HostPlayer, BattleLogicHelper.CreateInfo!, GameSettings.Instance.AchromatopsiaOn);
        var isFriend = host is not null && player.CampId == host.CampId;
        // The row may still show that its previous player was out, and _isFinish has to be false
        // for HookUpdate to notice the next one.
        SetBattleFinishView(false);
        _playerIcon = PlayerHeads.Take(player, PlayerIconPoint);
        Text_Name.SetText(player.Data.UserName);
        Text_Name.Color = player != host ? Color.White : isTold ? _ownTold : _own;
        // Neither oneself nor a computer can be silenced.
        BtnSpeak.Node.SetActive(player != host && !player.Data.IsComputer);
        ShowMuted(CommonHelper.CheckPlayerInBlockList(player.Data.UserId));
        Text_Rank.Content = Localization.GetText(CupDataMgr.Instance.GetCupDataByScore(player.GetMmrByMode(match.PvpMode))?.Name);
        // Hidden only for computers in custom matches.
        Text_Rank.Node.SetActive(match.PvpMode != PVPMODE.Custom || !player.Data.IsComputer);
        Rect_Country.SetActive(Util.SetAreaIdentifySprite(Image_Country, player.Data.Country, player.Data.Province));
        // Colour goes by camp, so a team mate's bar looks like the own one; the setting for colour
        // vision changes only this friendly colour.
        Image_HP.Sprite = !isFriend ? Sprite_Hp_Blue : isTold ? Sprite_Hp_Daltonism : Sprite_Hp_Green;
        Image_Select.Node.SetActive(isFriend);
        ImageSwitch_Device.SetImage(player.Data.DeviceType == PLATFORMTYPE.Pc ? 1 : 0);
    }

    void FreshHp()
    {
        var hp = Player!.playerCPPCore.current_hp;
        // The full bar is the maximum of the mode, not the player's own max_hp. The cast keeps the
        // fraction: 30 of 120 gives 0.25.
        ImageProgress_Progress.FreshValue(hp / (float)BattleLogicHelper.ModeCfg.Common.Player.MaxHp);
        Image_HpValue.Content = Utility.ToCachedString(hp);
    }

    void FreshLevel() => Text_Level.Content = Localization.GetText("UIBattle_Info_10", [Player!.playerCPPCore.current_level]);

    void FreshGold() => Text_Money.Content = Utility.ToCachedString(Player!.playerCPPCore.current_gold);

    void OnClickSpeak()
    {
        var user = Player!.Data.UserId;
        // The state after the click, the opposite of what the block list says now. The list is
        // read afresh each time, so a change made elsewhere is respected.
        var isMuted = !CommonHelper.CheckPlayerInBlockList(user);
        CommonHelper.UpdateBlockList(user, isMuted);
        ShowMuted(isMuted);
    }

    void ShowMuted(bool isMuted) => ImageSwitch_Speak.SetImage(isMuted ? 1 : 0);
}
